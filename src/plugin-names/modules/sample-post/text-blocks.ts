/**
 * Stored markup for the text blocks that open the sample post: 14 blocks, of which 10 stand at the
 * top, 3 are list items and 1 is the paragraph in the quote. Tag, classes and JSON have to agree:
 * `"level":4` goes with `h4`, while the heading without JSON is an `h2`. White space within `pre`
 * is content, so indenting the code sample or closing up the double spaces changes the post, and
 * `&gt;` must stay escaped. The text has no line break at either end, unlike `otherBlocks`. The
 * test wants it back character for character.
 */
export const textBlocks = `<!-- qz:heading -->
<h2 class="qz-block-heading" id="what-text-can-be">What text can be</h2>
<!-- /qz:heading -->

<!-- qz:paragraph -->
<p>Words can be <strong>bold</strong>, <em>italic</em> or <s>struck out</s>, stand <sup>above</sup> or <sub>below</sub> the line, and <a href="https://corvana.example/" target="_blank" rel="noreferrer noopener">lead somewhere else</a>.</p>
<!-- /qz:paragraph -->

<!-- qz:heading {"textAlign":"center","level":4,"className":"has-pale-pink-background-color","style":{"typography":{"lineHeight":"1.2"}}} -->
<h4 class="qz-block-heading has-text-align-center has-pale-pink-background-color" style="line-height:1.2">A smaller heading</h4>
<!-- /qz:heading -->

<!-- qz:list -->
<ul><!-- qz:list-item -->
<li>Bread</li>
<!-- /qz:list-item -->

<!-- qz:list-item -->
<li>Salt</li>
<!-- /qz:list-item -->

<!-- qz:list-item -->
<li>Tide table</li>
<!-- /qz:list-item --></ul>
<!-- /qz:list -->

<!-- qz:quote {"align":"left","className":"is-style-large"} -->
<blockquote class="qz-block-quote has-text-align-left is-style-large"><!-- qz:paragraph -->
<p>Whoever walks out at low water should know when it ends, and be back an hour before.</p>
<!-- /qz:paragraph --><cite>From <a href="https://corvana.example/walks">a guide</a></cite></blockquote>
<!-- /qz:quote -->

<!-- qz:pullquote -->
<figure class="qz-block-pullquote"><blockquote><p>The sea keeps its own time, and the clock on the quay is only polite.</p><cite>A harbour master</cite></blockquote></figure>
<!-- /qz:pullquote -->

<!-- qz:paragraph {"dropCap":true,"className":"first second has-pale-pink-background-color","fontSize":"large"} -->
<p class="has-drop-cap first second has-pale-pink-background-color has-large-font-size">Long texts may begin with a large letter. It helps the eye to find the place where a story starts, and it looks like an old book. Use it once in a text, not more. Bring a lamp. Tell somebody where you go. Good shoes help more than good weather.</p>
<!-- /qz:paragraph -->

<!-- qz:preformatted -->
<pre class="qz-block-preformatted">High water  <em>06:12</em><br>Low water   12:25</pre>
<!-- /qz:preformatted -->

<!-- qz:code -->
<pre class="qz-block-code"><code>for (const wave of waves) {
  count(wave);
  if (wave.height &gt; 3) warn(wave);
}</code></pre>
<!-- /qz:code -->

<!-- qz:verse {"textAlign":"center"} -->
<pre class="qz-block-verse has-text-align-center">The wind went round,<br>the boats came in,<br>and nobody asked where they had been.</pre>
<!-- /qz:verse -->`;
