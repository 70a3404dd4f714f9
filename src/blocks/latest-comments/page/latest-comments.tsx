/*
 * Shows the block in the canvas with its settings. Each control gets the block's props and the
 * name of the attribute that it changes, and the changed attributes then go to the server-side
 * view, which shows the list.
 */
import type { EditProps } from '@/canvas';
import { useBlockProps } from '@/page';
import { __ } from '@/platform';
import { AttributeRange, AttributeToggle, SettingsPanel } from '../../page/attribute-settings';
import { ServerSideRenderView } from '../../page/server-side-render';
import type { LatestCommentsAttributes } from '..';

/** In the site's language, not in the person's. */
const asForReaders = { _locale: 'site' };

/** The latest comments, as the site lists them. */
export function LatestCommentsEdit(props: EditProps<LatestCommentsAttributes>) {
  const { attributes } = props;
  // The element around has the space already.
  const { spacing, ...style } = attributes.style ?? {};
  // The attributes go out whole except for the style, which is replaced by the copy without
  // spacing; otherwise the space would be there twice. A block without a style sends an empty
  // object.
  return (
    <div {...useBlockProps()}>
      <SettingsPanel>
        <AttributeToggle {...props} label={__('Display avatar')} name="displayAvatar" />
        <AttributeToggle {...props} label={__('Display date')} name="displayDate" />
        <AttributeToggle {...props} label={__('Display excerpt')} name="displayExcerpt" />
        <AttributeRange
          {...props}
          label={__('Number of comments')}
          max={100}
          min={1}
          name="commentsToShow"
        />
      </SettingsPanel>
      <ServerSideRenderView
        attributes={{ ...attributes, style }}
        block="core/latest-comments"
        urlQueryArgs={asForReaders}
      />
    </div>
  );
}
