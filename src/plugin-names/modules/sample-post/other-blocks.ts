/**
 * Stored markup for the blocks that close the sample post, appended last to
 * `initialHtmlFolianter`. A pair of HTML comments bounds a block, with its attributes as JSON in
 * the opening one; `latest-posts` and `rss` end in `/-->` and store no HTML. The classes repeat
 * the attributes: `{"align":"left","fontSize":"small"}` stands beside `has-text-align-left
 * has-small-font-size`, so change both together. The test expects 22 blocks with the nested ones
 * (9 at the top, 3 in the group, 8 in the columns, 2 buttons) and the same text when written back,
 * so even the blank lines between blocks count.
 */
export const otherBlocks = `
<!-- qz:nextpage -->
<!--nextpage-->
<!-- /qz:nextpage -->

<!-- qz:more -->
<!--more-->
<!-- /qz:more -->

<!-- qz:spacer -->
<div style="height:100px" aria-hidden="true" class="qz-block-spacer"></div>
<!-- /qz:spacer -->

<!-- qz:group -->
<div id="together" class="qz-block-group"><!-- qz:paragraph -->
<p>These paragraphs stand in a group: it can be moved, copied and coloured as one, and it takes its blocks along wherever it goes.</p>
<!-- /qz:paragraph -->

<!-- qz:paragraph -->
<p>Whoever follows a link to its anchor lands here, at the top of the group.</p>
<!-- /qz:paragraph -->

<!-- qz:paragraph -->
<p>A group may hold any blocks, other groups among them, and so on as deep as anybody likes.</p>
<!-- /qz:paragraph --></div>
<!-- /qz:group -->

<!-- qz:columns {"className":"gallery"} -->
<div class="qz-block-columns gallery"><!-- qz:column -->
<div class="qz-block-column"><!-- qz:paragraph {"align":"left"} -->
<p class="has-text-align-left">Ebb</p>
<!-- /qz:paragraph -->

<!-- qz:paragraph {"align":"left"} -->
<p class="has-text-align-left">For six hours the water goes, and the sand shows what lay under it.</p>
<!-- /qz:paragraph -->

<!-- qz:paragraph {"align":"left","fontSize":"small"} -->
<p class="has-text-align-left has-small-font-size"><a href="https://corvana.example/ebb">More</a></p>
<!-- /qz:paragraph --></div>
<!-- /qz:column -->

<!-- qz:column -->
<div class="qz-block-column"><!-- qz:paragraph {"align":"left"} -->
<p class="has-text-align-left">Flood</p>
<!-- /qz:paragraph -->

<!-- qz:paragraph {"align":"left"} -->
<p class="has-text-align-left">Then it comes back, at first slowly, and fills the channels before the flats. Wear boots. Look back from time to time: the way home looks different. Children see more than anybody else.</p>
<!-- /qz:paragraph -->

<!-- qz:paragraph {"align":"left","fontSize":"small"} -->
<p class="has-text-align-left has-small-font-size"><a href="https://corvana.example/flood">More</a></p>
<!-- /qz:paragraph --></div>
<!-- /qz:column --></div>
<!-- /qz:columns -->

<!-- qz:latest-posts {"displayPostContent":true,"displayPostDate":true} /-->

<!-- qz:buttons -->
<div class="qz-block-buttons"><!-- qz:button -->
<div class="qz-block-button"><a class="qz-block-button__link qz-element-button">Ask</a></div>
<!-- /qz:button -->

<!-- qz:button {"gradient":"vivid-cyan-blue-to-vivid-purple"} -->
<div class="qz-block-button"><a class="qz-block-button__link has-vivid-cyan-blue-to-vivid-purple-gradient-background has-background qz-element-button">Book</a></div>
<!-- /qz:button --></div>
<!-- /qz:buttons -->

<!-- qz:shortcode -->
[embed]https://corvana.example/film[/embed]
<!-- /qz:shortcode -->

<!-- qz:rss {"feedURL":"https://corvana.example/feed"} /-->
`;
