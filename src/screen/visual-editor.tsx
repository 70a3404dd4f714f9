import { View } from 'react-native';
import { BlockList, useEditorWrapperStyles } from '@/canvas';
import { __ } from '@/platform';
import { usePreferredColorScheme } from '@/platform/device';
import { expandedHeight, toolbarHeight } from './header-toolbar';
import { PostTitle, type TitleField } from './post-title';

interface VisualEditorProps {
  /** Gets the title field when it has appeared. */
  readonly setTitleRef?: (title: TitleField) => void;
}

const focusedBorderColors = { light: '#0087be', dark: '#5198d9' };
const border = {
  borderWidth: 1,
  borderStyle: 'solid',
  borderRadius: 4,
  marginHorizontal: 4,
} as const;

/** The title, as wide as the text of the post. */
function VisualEditorTitle({ setTitleRef }: VisualEditorProps) {
  const [wrapperStyles] = useEditorWrapperStyles();
  return (
    <View style={wrapperStyles}>
      <PostTitle
        borderStyle={border}
        focusedBorderColor={focusedBorderColors[usePreferredColorScheme()]}
        innerRef={setTitleRef}
        placeholder={__('Add title')}
      />
    </View>
  );
}

/** The post as it will look; its title scrolls with the blocks. */
export const VisualEditor = ({ setTitleRef }: VisualEditorProps) => (
  <BlockList
    // While no block is selected, the toolbar reaches up a little further.
    bottomInset={expandedHeight - toolbarHeight}
    header={<VisualEditorTitle setTitleRef={setTitleRef} />}
    style={{ marginBottom: toolbarHeight }}
  />
);
