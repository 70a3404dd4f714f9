export {
  fromShownSelection as fromNativeSelection,
  toShownSelection as toNativeSelection,
} from './shown-selection';
