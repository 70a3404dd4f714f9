import type { SliderProps } from '@react-native-community/slider';
import slider from '@react-native-community/slider';

/** Built pages get the package's whole module here, served sources the slider itself. */
const PlainSlider = (slider as { default?: typeof slider }).default ?? slider;

const thumb = { boxShadow: '0 1px 4px #0006' };

/** With the thumb of an iPhone, where no colour is asked for. */
export const Slider = ({ thumbTintColor = '#fff', ...props }: SliderProps) => (
  <PlainSlider {...props} {...{ thumbStyle: thumb }} thumbTintColor={thumbTintColor} />
);
