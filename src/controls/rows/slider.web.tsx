import type { SliderProps } from '@react-native-community/slider';
import slider from '@react-native-community/slider';
import { isRTL } from '@/platform';
import { useColors } from '@/platform/device';

/** Built pages get the package's whole module here, served sources the slider itself. */
const PlainSlider = (slider as { default?: typeof slider }).default ?? slider;

/** With the thumb of an iPhone, where no colour is asked for. */
export function Slider(props: SliderProps) {
  const { thumb, thumbShadow } = useColors();
  const shadow = { thumbStyle: { boxShadow: `0 1px 4px ${thumbShadow}` } };
  return (
    <PlainSlider
      {...props}
      {...shadow}
      // It is drawn from where the language begins; without this, a finger counts from the left.
      inverted={isRTL()}
      thumbTintColor={props.thumbTintColor ?? thumb}
    />
  );
}
