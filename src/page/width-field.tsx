import { glyphs, Icon } from '@/icons';
import { Flex, UnitControl, type UnitControlProps } from '@/page/controls';
import { __ } from '@/platform';

const getLooks = () => ({
  contentSize: { label: __('Content'), icon: glyphs.positionCenter },
  wideSize: { label: __('Wide'), icon: glyphs.stretchWide },
});

/** A width that a layout has, by its name there. */
export type LayoutWidth = keyof ReturnType<typeof getLooks>;

interface WidthFieldProps extends Pick<UnitControlProps, 'value' | 'onChange' | 'units'> {
  readonly name: LayoutWidth;
  /** The class of the whole; that of the field begins with it. */
  readonly className?: string;
}

/** How wide the content of a page or a container gets, or what is wider than that. */
export function WidthField({ name, className, ...field }: WidthFieldProps) {
  const { label, icon } = getLooks()[name];
  return (
    <Flex align="end" className={className}>
      <UnitControl
        {...field}
        className={className && `${className}-input`}
        inputWidth="80px"
        label={label}
      />
      <Icon color="currentColor" icon={icon} style={{ marginBottom: 10 }} />
    </Flex>
  );
}
