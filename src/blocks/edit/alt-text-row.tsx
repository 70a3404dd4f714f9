/*
 * Offers a text field for a picture's alternative text, with a note on when to leave it empty and
 * a link to a guide.
 */
import { Text } from 'react-native';
import { BottomSheetTextControl, FooterMessageLink } from '@/controls';
import { glyphs } from '@/icons';
import { __ } from '@/platform';

const tutorial = 'https://www.w3.org/WAI/tutorials/images/decision-tree/';

interface AltTextRowProps {
  /**
   * Given to the field as its initial value, with edits reported through the callback below.
   */
  readonly value?: string;
  readonly onChange: (text: string) => void;
}

/** A row to describe a picture for people who don't see it. */
export const AltTextRow = ({ value, onChange }: AltTextRowProps) => (
  <BottomSheetTextControl
    footerNote={
      <Text>
        {__('Describe the purpose of the image. Leave empty if decorative.')}{' '}
        <FooterMessageLink href={tutorial} value={__('What is alt text?')} />
      </Text>
    }
    icon={glyphs.textColor}
    initialValue={value}
    label={__('Alt Text')}
    onChange={onChange}
    placeholder={__('Add alt text')}
  />
);
