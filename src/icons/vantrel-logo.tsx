import clsx from 'clsx';
import { palette } from '@/vantrel';
import { Circle, Polygon, SVG } from './svg';

interface VantrelLogoProps {
  readonly size?: number;
  /** Thickness of the white line around the disc. */
  readonly border?: number;
  readonly className?: string;
  /** Colour of the disc. */
  readonly color?: string;
}

/**
 * Gives an element a class for a page's style sheet; the package of drawings has no type for that.
 */
const named = (className: string) => ({ className });

/** A disc with two triangles. With a border, the drawing grows so that the border fits in. */
export function VantrelLogo({
  size = 24,
  border = 0,
  className,
  color = palette.colors['Vantrel Green 40'],
}: VantrelLogoProps) {
  const offset = border ? (-border / size) * 32 : 0;
  const side = 32 - 2 * offset;
  const half = offset / 2;
  const triangles = [
    `15,19 ${7 - half},19 15,${3 - offset}`,
    `17,${29 + offset} 17,13 ${25 + half},13`,
  ];
  return (
    <SVG
      className={clsx('vantrel-logo', className)}
      height={size}
      viewBox={`${offset} ${offset} ${side} ${side}`}
      width={size}
    >
      <Circle
        {...named('vantrel-logo__icon-circle')}
        cx={16}
        cy={16}
        fill={color}
        r={16}
        stroke={border ? '#fff' : 'transparent'}
        strokeWidth={border}
      />
      {triangles.map((points) => (
        <Polygon
          {...named('vantrel-logo__icon-triangle')}
          fill="#fff"
          key={points}
          points={points}
        />
      ))}
    </SVG>
  );
}
