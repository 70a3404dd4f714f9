import { toStyleText } from '@/styles/sheet';

/** A style element; nothing in the text can end it. */
export const StyleSheet = ({ css }: { readonly css: string }) => <style>{toStyleText(css)}</style>;
