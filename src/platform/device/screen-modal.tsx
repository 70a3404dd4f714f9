import { Modal, type ModalProps } from 'react-native';

/** The kit's `Modal` over the whole screen. Without the orientations an iPhone would turn upright for it. */
export const ScreenModal = (props: ModalProps) => (
  <Modal
    supportedOrientations={['portrait', 'portrait-upside-down', 'landscape']}
    transparent
    visible
    {...props}
  />
);
