export const mediaBlocks = `<!-- qz:image -->
<figure class="qz-block-image"><img alt=""/></figure>
<!-- /qz:image -->

<!-- qz:image -->
<figure class="qz-block-image"><img src="https://corvana.example/media/harbour.jpg" alt=""/><figcaption class="qz-element-caption">The harbour in the morning</figcaption></figure>
<!-- /qz:image -->

<!-- qz:video {"id":22} -->
<figure class="qz-block-video"><video controls src="https://corvana.example/media/tide.mp4"></video><figcaption class="qz-element-caption">Six hours in 10 seconds. Leave the dog at home when the seals are there. Tell somebody where you go. The last bus leaves at six. The kiosk sells tea and, on Sundays, cake. Look back from time to time: the way home looks different. Good shoes help more than good weather.</figcaption></figure>
<!-- /qz:video -->

<!-- qz:file /-->

<!-- qz:file {"id":23,"href":"https://corvana.example/media/tides.pdf"} -->
<div class="qz-block-file"><a href="https://corvana.example/media/tides.pdf">Tide table</a><a href="https://corvana.example/media/tides.pdf" class="qz-block-file__button qz-element-button" download>Download</a></div>
<!-- /qz:file -->

<!-- qz:audio /-->

<!-- qz:audio {"id":21} -->
<figure class="qz-block-audio"><audio controls src="https://corvana.example/media/waves.mp3"></audio></figure>
<!-- /qz:audio -->

<!-- qz:gallery {"columns":8,"linkTo":"none","className":"alignfull"} -->
<figure class="qz-block-gallery has-nested-images columns-8 is-cropped alignfull"><!-- qz:image {"sizeSlug":"large","linkDestination":"none"} -->
<figure class="qz-block-image size-large"><img src="https://corvana.example/media/harbour.jpg" alt=""/><figcaption class="qz-element-caption">The harbour before the first boats go out</figcaption></figure>
<!-- /qz:image -->

<!-- qz:image {"sizeSlug":"large","linkDestination":"none"} -->
<figure class="qz-block-image size-large"><img src="https://corvana.example/media/lighthouse.jpg" alt=""/><figcaption class="qz-element-caption">The lighthouse, painted every fifth summer</figcaption></figure>
<!-- /qz:image -->

<!-- qz:image {"sizeSlug":"large","linkDestination":"none"} -->
<figure class="qz-block-image size-large"><img src="https://corvana.example/media/cliffs.jpg" alt=""/><figcaption class="qz-element-caption">The cliffs from the upper path</figcaption></figure>
<!-- /qz:image -->

<!-- qz:image {"sizeSlug":"large","linkDestination":"none"} -->
<figure class="qz-block-image size-large"><img src="https://corvana.example/media/dunes.jpg" alt=""/><figcaption class="qz-element-caption">The dunes after a night of wind</figcaption></figure>
<!-- /qz:image -->

<!-- qz:image {"sizeSlug":"large","linkDestination":"none"} -->
<figure class="qz-block-image size-large"><img src="https://corvana.example/media/gulls.jpg" alt=""/><figcaption class="qz-element-caption">Gulls, waiting for the market to close</figcaption></figure>
<!-- /qz:image -->

<!-- qz:image {"sizeSlug":"large","linkDestination":"none"} -->
<figure class="qz-block-image size-large"><img src="https://corvana.example/media/fog.jpg" alt=""/><figcaption class="qz-element-caption">Fog, which came and stayed</figcaption></figure>
<!-- /qz:image -->

<!-- qz:image {"sizeSlug":"large","linkDestination":"none"} -->
<figure class="qz-block-image size-large"><img src="https://corvana.example/media/sails.jpg" alt=""/><figcaption class="qz-element-caption">Sails off the point on a Sunday</figcaption></figure>
<!-- /qz:image -->

<!-- qz:image {"sizeSlug":"large","linkDestination":"none"} -->
<figure class="qz-block-image size-large"><img src="https://corvana.example/media/path.jpg" alt=""/><figcaption class="qz-element-caption">The path behind the church</figcaption></figure>
<!-- /qz:image -->

<!-- qz:image {"sizeSlug":"large","linkDestination":"none"} -->
<figure class="qz-block-image size-large"><img src="https://corvana.example/media/soup.jpg" alt=""/><figcaption class="qz-element-caption">Soup for foggy afternoons</figcaption></figure>
<!-- /qz:image -->

<!-- qz:image {"sizeSlug":"large","linkDestination":"none"} -->
<figure class="qz-block-image size-large"><img src="https://corvana.example/media/bread.jpg" alt=""/><figcaption class="qz-element-caption">Bread from the bakery on the quay</figcaption></figure>
<!-- /qz:image -->

<!-- qz:image {"sizeSlug":"large","linkDestination":"none"} -->
<figure class="qz-block-image size-large"><img src="https://corvana.example/media/pool.jpg" alt=""/><figcaption class="qz-element-caption">A tide pool with two starfish</figcaption></figure>
<!-- /qz:image -->

<!-- qz:image {"sizeSlug":"large","linkDestination":"none"} -->
<figure class="qz-block-image size-large"><img src="https://corvana.example/media/nets.jpg" alt=""/><figcaption class="qz-element-caption">Nets, drying on the wall</figcaption></figure>
<!-- /qz:image -->

<!-- qz:image {"sizeSlug":"large","linkDestination":"none"} -->
<figure class="qz-block-image size-large"><img src="https://corvana.example/media/ropes.jpg" alt=""/><figcaption class="qz-element-caption">Ropes of every colour</figcaption></figure>
<!-- /qz:image -->

<!-- qz:image {"sizeSlug":"large","linkDestination":"none"} -->
<figure class="qz-block-image size-large"><img src="https://corvana.example/media/stones.jpg" alt=""/><figcaption class="qz-element-caption">Stones that the sea has made round</figcaption></figure>
<!-- /qz:image -->

<!-- qz:image {"sizeSlug":"large","linkDestination":"none"} -->
<figure class="qz-block-image size-large"><img src="https://corvana.example/media/shells.jpg" alt=""/><figcaption class="qz-element-caption">Shells, counted and left there</figcaption></figure>
<!-- /qz:image -->

<!-- qz:image {"sizeSlug":"large","linkDestination":"none"} -->
<figure class="qz-block-image size-large"><img src="https://corvana.example/media/waves.jpg" alt=""/><figcaption class="qz-element-caption">Waves at the end of the pier</figcaption></figure>
<!-- /qz:image --></figure>
<!-- /qz:gallery -->

<!-- qz:media-text {"isStackedOnMobile":false,"className":"is-wide"} -->
<div class="qz-block-media-text is-wide"><figure class="qz-block-media-text__media"></figure><div class="qz-block-media-text__content"><!-- qz:paragraph -->
<p></p>
<!-- /qz:paragraph --></div></div>
<!-- /qz:media-text -->

<!-- qz:cover {"url":"https://corvana.example/media/cliffs.jpg","id":24,"dimRatio":40,"overlayColor":"black","focalPoint":{"x":0.5,"y":0.25},"minHeight":320} -->
<div class="qz-block-cover" style="min-height:320px"><span aria-hidden="true" class="qz-block-cover__background has-black-background-color has-background-dim-40 has-background-dim"></span><img class="qz-block-cover__image-background qz-image-24" alt="" src="https://corvana.example/media/cliffs.jpg" style="object-position:50% 25%" data-object-fit="cover" data-object-position="50% 25%"/><div class="qz-block-cover__inner-container"><!-- qz:paragraph {"align":"center","placeholder":"Write title…"} -->
<p class="has-text-align-center"></p>
<!-- /qz:paragraph --></div></div>
<!-- /qz:cover -->
`;
