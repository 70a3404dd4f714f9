import { type SubmitEvent, useState } from 'react';
import { BlockControls, type EditProps } from '@/canvas';
import { glyphs } from '@/icons';
import { useBlockProps } from '@/page';
import { Button, Flex, Placeholder, TextControl } from '@/page/controls';
import { __, prependHTTP } from '@/platform';
import { AttributeRange, AttributeToggle, SettingsPanel } from '../../page/attribute-settings';
import { ServerSideRenderView } from '../../page/server-side-render';
import type { RssAttributes } from '..';

/** What a feed has to tell, as the site lists it. */
export function RssEdit(props: EditProps<RssAttributes>) {
  const { attributes, setAttributes } = props;
  const { feedURL, blockLayout, displayExcerpt } = attributes;
  const [isAddressEdited, setAddressEdited] = useState(!feedURL);
  const element = useBlockProps();
  if (isAddressEdited)
    return (
      <div {...element}>
        <FeedAddress
          onChange={(next) => setAttributes({ feedURL: next })}
          onSubmit={() => {
            setAttributes({ feedURL: prependHTTP(feedURL) });
            setAddressEdited(false);
          }}
          value={feedURL}
        />
      </div>
    );
  const toLayout = (layout: string) => ({
    isActive: blockLayout === layout,
    onClick: () => setAttributes({ blockLayout: layout }),
  });
  return (
    <div {...element}>
      <BlockControls
        controls={[
          {
            icon: glyphs.edit,
            title: __('Edit RSS URL'),
            onClick: () => setAddressEdited(true),
          },
          { icon: glyphs.list, title: __('List view'), ...toLayout('list') },
          { icon: glyphs.grid, title: __('Grid view'), ...toLayout('grid') },
        ]}
      />
      <SettingsPanel>
        <AttributeRange
          {...props}
          label={__('Number of items')}
          max={20}
          min={1}
          name="itemsToShow"
        />
        <AttributeToggle {...props} label={__('Display author')} name="displayAuthor" />
        <AttributeToggle {...props} label={__('Display date')} name="displayDate" />
        <AttributeToggle {...props} label={__('Display excerpt')} name="displayExcerpt" />
        {displayExcerpt && (
          <AttributeRange
            {...props}
            label={__('Max number of words in excerpt')}
            max={100}
            min={10}
            name="excerptLength"
          />
        )}
        {blockLayout === 'grid' && (
          <AttributeRange {...props} label={__('Columns')} max={6} min={2} name="columns" />
        )}
      </SettingsPanel>
      <ServerSideRenderView attributes={attributes} block="core/rss" />
    </div>
  );
}

interface FeedAddressProps {
  readonly value: string;
  readonly onChange: (value: string) => void;
  readonly onSubmit: () => void;
}

function FeedAddress({ value, onChange, onSubmit }: FeedAddressProps) {
  function submit(event: SubmitEvent) {
    event.preventDefault();
    if (value) onSubmit();
  }
  return (
    <Placeholder icon={glyphs.rss} label="RSS">
      <form className="qz-block-rss__placeholder-form" onSubmit={submit}>
        <Flex wrap="wrap">
          <TextControl
            className="page-block qz-block-rss__placeholder-input"
            hideLabelFromVision
            inputMode="url"
            label={__('Enter URL here…')}
            onChange={onChange}
            placeholder={__('Enter URL here…')}
            value={value}
          />
          <Button type="submit" variant="primary">
            {__('Use URL')}
          </Button>
        </Flex>
      </form>
    </Placeholder>
  );
}
