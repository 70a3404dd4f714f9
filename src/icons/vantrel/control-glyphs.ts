import { cloneElement } from 'react';
import { glyphs } from '@/icons';
import { arc, bar, box, draw, line, lineOf, loop, post, shape } from '@/icons/pen';
import { onSquare } from './on-square';

const five = lineOf(
  1.5,
  [14.25, 10.5],
  [10.75, 10.5],
  [10.5, 12.75],
  [14.25, 12.75, 1.75],
  [14.25, 16.25, 1.75],
  [10, 16.25],
);

const withSize = { width: 24, height: 24 };

/** A tall and a short T. */
export const formatUppercase = draw(
  bar(3, 6, 10),
  post(7.25, 6, 12),
  bar(14, 10.5, 7),
  post(16.75, 10.5, 7.5),
);
export const ControlForwardFiveIcon = draw(
  arc(12, 13, 7.25, -20, 270),
  line([10, 2.5], [13.25, 5.75], [10, 9]),
  five,
);
export const ControlBackFiveIcon = draw(
  arc(12, 13, 7.25, -90, 200),
  line([14, 2.5], [10.75, 5.75], [14, 9]),
  five,
);
export const flashIcon = onSquare(
  draw(shape([13.75, 3], [5.5, 13.5], [11, 13.5], [10.25, 21], [18.5, 10.5], [13, 10.5])),
);
export const ReelcasterIcon = cloneElement(glyphs.ReelcasterIcon, { fill: '#000000' });
export const PlayIcon = cloneElement(draw(shape([7, 4, 1], [19, 12, 1], [7, 20, 1])), {
  fill: 'white',
});
export const PluginIcon = glyphs.plugins;
export const MailIcon = cloneElement(glyphs.MailIcon, withSize);
/** A mailbox with its flag up. */
export const NewsletterIcon = cloneElement(
  draw(
    loop([3.75, 17.25], [3.75, 8.75, 3.5], [20.25, 8.75, 3.5], [20.25, 17.25]),
    line([10.75, 17], [10.75, 8.75, 3.5], [7.25, 8.75]),
    post(14.5, 4, 8),
    box(14.5, 4, 4, 2.5),
    post(11.25, 17, 4),
  ),
  withSize,
);
export const CloudIcon = cloneElement(
  draw(
    loop(
      [3.75, 18.25, 3.5],
      [3.75, 11.25, 3.5],
      [7.25, 11.25],
      [7.25, 5.75, 4.75],
      [16.75, 5.75, 4.75],
      [16.75, 11.25],
      [20.25, 11.25, 3.5],
      [20.25, 18.25, 3.5],
    ),
  ),
  withSize,
);
