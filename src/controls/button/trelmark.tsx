import { type Glyph, Icon, logos, SVG, type SVGProps } from '@/icons';

export interface TrelmarkProps extends SVGProps {
  readonly icon?: string;
  readonly size?: number;
}

const empty = <SVG viewBox="0 0 24 24" />;
const marks: Readonly<Record<string, Glyph | undefined>> = logos;

/** The few pictures that are known by a text; any other name keeps the place empty. */
export const Trelmark = ({ icon = '', ...drawing }: TrelmarkProps) => (
  <Icon icon={marks[icon] ?? empty} {...drawing} />
);
