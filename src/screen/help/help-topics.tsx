import type { ComponentType } from 'react';
import { View } from 'react-native';
import type { IconSource } from '@/controls';
import { glyphs, HelpPicture } from '@/icons';
import { __ } from '@/platform';
import {
  HelpDetailBodyText,
  HelpDetailSectionHeadingText,
  HelpInset,
  HelpTopicTitle,
} from './help-texts';

const IntroHelpScreen = () => (
  <>
    <HelpPicture name="blockLayoutCollage" />
    <HelpInset>
      <HelpTopicTitle text={__('Welcome to the world of blocks')} />
      <HelpDetailBodyText
        text={__(
          'Blocks are pieces of content that you can insert, rearrange, and style without needing to know how to code. Each text, picture and list of your post is one.',
        )}
      />
      <HelpDetailSectionHeadingText text={__('Rich text editing')} />
      <HelpDetailBodyText
        text={__(
          'Formatting tools are always at hand while you write: make words bold, add a link, or align a paragraph.',
        )}
      />
      <View style={{ marginBottom: 16 }}>
        <HelpPicture
          label={__(
            'The text formatting controls are in the toolbar above the keyboard while you edit a text block.',
          )}
          name="richText"
        />
      </View>
      <HelpDetailSectionHeadingText text={__('Embed media')} />
      <HelpDetailBodyText
        text={__('Make your post stand out with images, GIFs, videos, and embedded media.')}
      />
      <View style={{ marginBottom: 16 }}>
        <HelpPicture name="embedMedia" />
      </View>
      <HelpDetailSectionHeadingText text={__('Build layouts')} />
      <HelpDetailBodyText
        text={__(
          'Arrange your content in columns, add call-to-action buttons, and lay text over images.',
        )}
      />
      <View style={{ marginBottom: 16 }}>
        <HelpPicture name="buildLayouts" />
      </View>
      <HelpDetailBodyText text={__('Give it a try: add a few blocks to your post or page!')} />
    </HelpInset>
  </>
);

const AddBlocksHelpScreen = () => (
  <>
    <HelpPicture name="add" />
    <HelpInset>
      <HelpDetailBodyText
        text={__('Add a new block at any time with the + in the toolbar at the bottom left.')}
      />
      <HelpDetailBodyText
        text={__(
          'Or type a forward slash and the name of the block in an empty line, such as /image or /heading.',
        )}
      />
    </HelpInset>
  </>
);

const MoveBlocksHelpScreen = () => (
  <>
    <HelpPicture name="dragAndDrop" />
    <HelpInset>
      <HelpDetailSectionHeadingText badge={__('NEW')} text={__('Drag & drop')} />
      <HelpDetailBodyText
        text={__(
          'Press and hold a block, drag it to its new place, and let go. The line shows where it will stand.',
        )}
      />
    </HelpInset>
    <HelpPicture name="move" />
    <HelpInset>
      <HelpDetailSectionHeadingText text={__('Arrow buttons')} />
      <HelpDetailBodyText
        text={__('Select a block and move it with the arrows at its bottom left.')}
      />
    </HelpInset>
  </>
);

const RemoveBlocksHelpScreen = () => (
  <>
    <HelpPicture name="options" />
    <HelpInset>
      <HelpDetailBodyText
        text={__(
          'Select the block, tap the three dots at its bottom right, and choose to remove it.',
        )}
      />
    </HelpInset>
  </>
);

const CustomizeBlocksHelpScreen = () => (
  <>
    <HelpPicture name="settings" />
    <HelpInset>
      <HelpDetailBodyText
        text={__(
          'The settings of the selected block are in the toolbar at the bottom of the screen.',
        )}
      />
      <HelpDetailBodyText
        text={__('Some blocks have more: tap the settings icon at the bottom right of the block.')}
      />
    </HelpInset>
  </>
);

export interface HelpTopic {
  readonly label: string;
  /** The name of its screen. */
  readonly slug: string;
  readonly icon: IconSource;
  readonly Content: ComponentType;
}

/** In the language of the editor, which isn't known yet when this file loads. */
export const getHelpTopics = (): readonly HelpTopic[] => [
  {
    label: __('What is a block?'),
    slug: 'what-is-a-block',
    icon: glyphs.helpFilled,
    Content: IntroHelpScreen,
  },
  {
    label: __('Add blocks'),
    slug: 'add-blocks',
    icon: glyphs.plusCircleFilled,
    Content: AddBlocksHelpScreen,
  },
  {
    label: __('Move blocks'),
    slug: 'move-blocks',
    icon: glyphs.moveBlocksIcon,
    Content: MoveBlocksHelpScreen,
  },
  {
    label: __('Remove blocks'),
    slug: 'remove-blocks',
    icon: glyphs.trash,
    Content: RemoveBlocksHelpScreen,
  },
  {
    label: __('Customize blocks'),
    slug: 'customize-blocks',
    icon: glyphs.cog,
    Content: CustomizeBlocksHelpScreen,
  },
];
