/*
 * Draws the settings of the list of posts and writes each change straight into the block's
 * attributes. It keeps no state: the attributes decide what is checked and also which further
 * controls appear. The categories come from the block's edit component.
 */
import { BlockAlignmentControl, type EditProps } from '@/canvas';
import { PanelBody, QueryControls, RangeControl, type Term, ToggleControl } from '@/controls';
import { InspectorControls } from '@/panels';
import { __ } from '@/platform';
import type { LatestPostsAttributes } from '..';

/** In words. */
export const MIN_EXCERPT_LENGTH = 10;
/**
 * These bounds limit the control only. The attribute's default of 55 lies between them, but its
 * schema states no limits, so a stored length may lie outside.
 */
export const MAX_EXCERPT_LENGTH = 100;

/**
 * Taken from the attribute's enum, so it is left, center, right or undefined. The alignment
 * control's value is cast to it, which holds as long as the controls offered there match the enum.
 */
type Side = LatestPostsAttributes['featuredImageAlign'];

/**
 * Asks for no more of the edit props than reading and changing attributes.
 */
interface SettingsProps
  extends Pick<EditProps<LatestPostsAttributes>, 'attributes' | 'setAttributes'> {
  /**
   * May be empty, as it is until the site has answered.
   */
  readonly categories: readonly Term[];
}

/** Settings for which posts the list shows, and what of each. */
export function LatestPostsSettings({ attributes, setAttributes, categories }: SettingsProps) {
  const { displayPostContent, displayFeaturedImage } = attributes;
  // Any other word counts as the full post: the toggle is then off and the length is hidden.
  const isExcerpt = attributes.displayPostContentRadio === 'excerpt';
  // A control that depends on another is left out while that one is off, but its attribute keeps
  // its value. With an excerpt length of 30, turning the post content off and on again brings back
  // 30. The length needs two things, shown content and the excerpt form.
  return (
    <InspectorControls>
      <PanelBody title={__('Post content')}>
        <ToggleControl
          checked={displayPostContent}
          label={__('Show post content')}
          onChange={(isOn) => setAttributes({ displayPostContent: isOn })}
        />
        {displayPostContent && (
          <ToggleControl
            checked={isExcerpt}
            label={__('Only show excerpt')}
            onChange={(isOn) =>
              setAttributes({ displayPostContentRadio: isOn ? 'excerpt' : 'full_post' })
            }
          />
        )}
        {displayPostContent && isExcerpt && (
          <RangeControl
            label={__('Excerpt length (words)')}
            max={MAX_EXCERPT_LENGTH}
            min={MIN_EXCERPT_LENGTH}
            onChange={(excerptLength) => setAttributes({ excerptLength })}
            value={attributes.excerptLength}
          />
        )}
      </PanelBody>
      <PanelBody title={__('Post meta')}>
        <ToggleControl
          checked={attributes.displayPostDate}
          label={__('Display post date')}
          onChange={(isOn) => setAttributes({ displayPostDate: isOn })}
        />
      </PanelBody>
      <PanelBody title={__('Featured image')}>
        <ToggleControl
          checked={displayFeaturedImage}
          label={__('Display featured image')}
          onChange={(isOn) => setAttributes({ displayFeaturedImage: isOn })}
        />
        {displayFeaturedImage && (
          <>
            <BlockAlignmentControl
              controls={['left', 'center', 'right']}
              isBottomSheetControl
              onChange={(side) => setAttributes({ featuredImageAlign: side as Side })}
              value={attributes.featuredImageAlign}
            />
            <ToggleControl
              checked={attributes.addLinkToFeaturedImage}
              label={__('Add link to featured image')}
              onChange={(isOn) => setAttributes({ addLinkToFeaturedImage: isOn })}
              separatorType="topFullWidth"
            />
          </>
        )}
      </PanelBody>
      <PanelBody title={__('Sorting and filtering')}>
        <QueryControls
          categoriesList={categories}
          numberOfItems={attributes.postsToShow}
          onNumberOfItemsChange={(postsToShow) => setAttributes({ postsToShow })}
          onOrderByChange={(orderBy) => setAttributes({ orderBy })}
          onOrderChange={(order) => setAttributes({ order })}
          order={attributes.order}
          orderBy={attributes.orderBy}
        />
      </PanelBody>
    </InspectorControls>
  );
}
