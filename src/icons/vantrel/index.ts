export { VantrelLogo } from '@/icons/vantrel-logo';
export {
  ConversationIcon,
  DescriptIcon,
  DialogueIcon,
  DonationsIcon,
  LoomIcon,
  SmartFrameIcon,
  TranscriptIcon,
  TranscriptSpeakerIcon,
} from './block-icons';
export {
  CloudIcon,
  ControlBackFiveIcon,
  ControlForwardFiveIcon,
  flashIcon,
  formatUppercase,
  MailIcon,
  NewsletterIcon,
  PlayIcon,
  PluginIcon,
  ReelcasterIcon,
} from './control-glyphs';
export { GooglePhotosIcon, GooglePhotosLogo } from './google-photos';
export { MediaLibraryIcon, PexelsIcon, VistafoldIcon } from './media-sources';
export { socialIconStyles } from './social-icon-styles';
