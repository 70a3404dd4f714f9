import { memo } from 'react';
import { BlockControls, type EditProps } from '@/canvas';
import { DropdownMenu } from '@/controls';
import { Path, SVG, type SVGProps } from '@/icons';
import { __, sprintf } from '@/platform';
import type { HeadingAttributes } from '../saved-form';

type HeadingLevelProps = Pick<HeadingAttributes, 'level'> &
  Pick<EditProps<HeadingAttributes>, 'setAttributes'>;

/** In the toolbar. A letter doesn't draw it again. */
export const HeadingLevelDropdown = memo(({ level, setAttributes }: HeadingLevelProps) => (
  <BlockControls group="block">
    <DropdownMenu
      controls={[1, 2, 3, 4, 5, 6].map((other) => ({
        title: sprintf(__('Heading %d'), other),
        icon: <HeadingLevelIcon level={other} />,
        isActive: other === level,
        onClick: () => setAttributes({ level: other }),
      }))}
      icon={<HeadingLevelIcon level={level} />}
      label={__('Change heading level')}
    />
  </BlockControls>
));

const letter = 'M2 5h1.8v4.1h4.4V5H10v11H8.2v-5.2H3.8V16H2z';

/** The digits from 1 to 6. */
const digits = [
  'M12.76 7.65L14.85 6L16.4 6L16.4 16L15 16L15 7.4L15.34 7.4L13.63 8.74Z',
  'M12.2 8.5L12.2 8.3A2.7 2.7 0 0 1 14.9 5.6L14.7 5.6A2.9 2.9 0 0 1 17.6 8.5L17.6 10.46A1.9 1.9 0 0 1 17.15 11.68L14.70 14.6L17.6 14.6L17.6 16L11.69 16L16.08 10.78A0.5 0.5 0 0 0 16.2 10.46L16.2 8.5A1.5 1.5 0 0 0 14.7 7L14.9 7A1.3 1.3 0 0 0 13.6 8.3L13.6 8.5Z',
  'M12.2 8.2L12.2 8.1A2.5 2.5 0 0 1 14.7 5.6L14.9 5.6A2.7 2.7 0 0 1 17.6 8.3L17.6 8.7A2.7 2.7 0 0 1 14.9 11.4L14.3 11.4L14.3 10L14.9 10A1.3 1.3 0 0 0 16.2 8.7L16.2 8.3A1.3 1.3 0 0 0 14.9 7L14.7 7A1.1 1.1 0 0 0 13.6 8.1L13.6 8.2ZM14.3 10L14.7 10A2.9 2.9 0 0 1 17.6 12.9L17.6 13.1A2.9 2.9 0 0 1 14.7 16L14.7 16A2.5 2.5 0 0 1 12.2 13.5L12.2 13.4L13.6 13.4L13.6 13.5A1.1 1.1 0 0 0 14.7 14.6L14.7 14.6A1.5 1.5 0 0 0 16.2 13.1L16.2 12.9A1.5 1.5 0 0 0 14.7 11.4L14.3 11.4Z',
  'M15.3 16L15.3 7L15.96 7L13.94 11.9L17.8 11.9L17.8 13.3L11.85 13.3L15.03 5.6L16.7 5.6L16.7 16Z',
  'M17.3 7L13.8 7L13.8 9.3L14.5 9.3A3.1 3.1 0 0 1 17.6 12.4L17.6 12.9A3.1 3.1 0 0 1 14.5 16L14.7 16A2.5 2.5 0 0 1 12.2 13.5L12.2 13.4L13.6 13.4L13.6 13.5A1.1 1.1 0 0 0 14.7 14.6L14.5 14.6A1.7 1.7 0 0 0 16.2 12.9L16.2 12.4A1.7 1.7 0 0 0 14.5 10.7L12.4 10.7L12.4 5.6L17.3 5.6Z',
  'M12.2 12A2.7 2.7 0 0 1 14.9 9.3L14.9 9.3A2.7 2.7 0 0 1 17.6 12L17.6 13.3A2.7 2.7 0 0 1 14.9 16L14.9 16A2.7 2.7 0 0 1 12.2 13.3ZM13.6 13.3A1.3 1.3 0 0 0 14.9 14.6L14.9 14.6A1.3 1.3 0 0 0 16.2 13.3L16.2 12A1.3 1.3 0 0 0 14.9 10.7L14.9 10.7A1.3 1.3 0 0 0 13.6 12ZM12.2 13.3L12.2 8.7A3.1 3.1 0 0 1 15.3 5.6L15.2 5.6A2.4 2.4 0 0 1 17.6 8L17.6 8.1L16.2 8.1L16.2 8A1 1 0 0 0 15.2 7L15.3 7A1.7 1.7 0 0 0 13.6 8.7L13.6 13.3Z',
];

interface HeadingLevelIconProps extends SVGProps {
  readonly level: number;
}

/** A capital H with the level beside it. */
function HeadingLevelIcon({ level, ...drawing }: HeadingLevelIconProps) {
  const digit = digits[level - 1];
  return digit ? (
    <SVG {...drawing} height="24" viewBox="0 0 20 20" width="24">
      <Path d={letter + digit} />
    </SVG>
  ) : null;
}
