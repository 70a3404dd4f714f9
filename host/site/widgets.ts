import { siteAddress } from './library';

/** The attributes of a block, as an address has them. */
type Attributes = (name: string) => string | null;

const link = (text: string) => `<a href="${siteAddress}">${text}</a>`;
const list = (items: readonly string[], className = '') =>
  `<ul class="${className}">${items.map((item) => `<li>${item}</li>`).join('')}</ul>`;

/** When the site's posts were published, with their number. */
const archives: Readonly<Record<string, readonly (readonly [when: string, count: number])[]>> = {
  yearly: [
    ['2026', 5],
    ['2025', 2],
  ],
  monthly: [
    ['May 2026', 4],
    ['April 2026', 1],
    ['November 2025', 2],
  ],
  weekly: [
    ['May 18, 2026–May 24, 2026', 4],
    ['April 6, 2026–April 12, 2026', 1],
    ['November 3, 2025–November 9, 2025', 2],
  ],
  daily: [
    ['May 20, 2026', 3],
    ['May 19, 2026', 1],
    ['April 9, 2026', 1],
    ['November 5, 2025', 2],
  ],
};

function drawArchives(get: Attributes): string {
  const entries = archives[get('type') ?? 'monthly'].map(([when, count]) => ({
    when,
    count: get('showPostCounts') === 'true' ? ` (${count})` : '',
  }));
  if (get('displayAsDropdown') !== 'true')
    return list(entries.map(({ when, count }) => link(when) + count));
  const label = get('showLabel') === 'true' ? 'Archives ' : '';
  const options = entries.map(({ when, count }) => `<option>${when}${count}</option>`);
  return `<label>${label}<select>${options.join('')}</select></label>`;
}

/** Days of May 2026, or of whichever month is asked for. */
function drawCalendar(get: Attributes): string {
  const [year, month] = [Number(get('year') ?? 2026), Number(get('month') ?? 5)];
  const first = new Date(year, month - 1);
  const name = first.toLocaleDateString('en', { month: 'long', year: 'numeric' });
  const count = new Date(year, month, 0).getDate();
  const days = [
    ...Array.from({ length: (first.getDay() + 6) % 7 }, () => ''),
    ...Array.from({ length: count }, (_, index) => String(index + 1)),
  ];
  const weeks = Array.from({ length: Math.ceil(days.length / 7) }, (_, week) =>
    days.slice(7 * week, 7 * week + 7),
  );
  const rows = weeks.map((week) => `<tr>${week.map((day) => `<td>${day}</td>`).join('')}</tr>`);
  return `<table><caption>${name}</caption>${rows.join('')}</table>`;
}

function drawTags(get: Attributes): string {
  const [smallest, largest] = [get('smallestFontSize'), get('largestFontSize')];
  const sizes = [largest, smallest, smallest, largest, smallest];
  const counts = [9, 2, 1, 8, 3];
  return ['tides', 'maps', 'boots', 'soup', 'fog']
    .slice(0, Number(get('numberOfTags')))
    .map((tag, index) => {
      const count = get('showTagCounts') === 'true' ? ` (${counts[index]})` : '';
      return `<a href="${siteAddress}" style="font-size:${sizes[index]}">${tag}${count}</a>`;
    })
    .join(' ');
}

function drawComments(get: Attributes): string {
  const comments = [
    ['Ines', 'May 21, 2026', 'We went there in the rain, and it was worth it.'],
    ['Tomas', 'May 20, 2026', 'Which boots were these?'],
    ['Ada', 'April 9, 2026', 'The soup needs more pepper.'],
  ];
  return list(
    comments.slice(0, Number(get('commentsToShow'))).map(([who, when, text]) => {
      const parts = [
        get('displayAvatar') === 'true' && '◉ ',
        `${who} on ${link('The upper path')}`,
        get('displayDate') === 'true' && `<br><small>${when}</small>`,
        get('displayExcerpt') === 'true' && `<p>${text}</p>`,
      ];
      return parts.filter(Boolean).join('');
    }),
  );
}

/** Feeds of "slow.example" take their time, others have nothing to tell or never answer. */
async function drawFeed(get: Attributes): Promise<string> {
  const { hostname } = new URL(get('feedURL') ?? '');
  if (hostname === 'slow.example') await new Promise((resolve) => setTimeout(resolve, 3000));
  if (hostname === 'empty.example') return '';
  if (hostname === 'broken.example') throw { code: 500, message: 'The feed doesn’t answer.' };
  const items = ['Fog until noon', 'High water at six', 'Two boats are back', 'Wind from the west'];
  const drawn = items.slice(0, Number(get('itemsToShow'))).map((title) => {
    const author = get('displayAuthor') === 'true' ? ' by Ines' : '';
    const date = get('displayDate') === 'true' ? '<br><small>May 21, 2026</small>' : '';
    const excerpt = get('displayExcerpt') === 'true' ? '<p>More in the evening.</p>' : '';
    return link(title) + author + date + excerpt;
  });
  const columns = get('blockLayout') === 'grid' ? get('columns') : '1';
  return `<div style="columns:${columns}">${list(drawn)}</div>`;
}

const widgets: Readonly<Record<string, (get: Attributes) => string | Promise<string>>> = {
  archives: drawArchives,
  calendar: drawCalendar,
  'tag-cloud': drawTags,
  'latest-comments': drawComments,
  rss: drawFeed,
};

/** A block as it stands on the site's pages; nothing for one that the site doesn't know. */
export async function drawWidget(name: string, query: URLSearchParams) {
  const draw = widgets[name];
  return draw && { rendered: await draw((attribute) => query.get(`attributes[${attribute}]`)) };
}
