/*
 * Shows the calendar as the site draws it once at least one published post is known to exist, and
 * a placeholder until then or when there is none. The date of the edited post passes through
 * getMonth to choose the month that is drawn.
 */
import { ActivityIndicator } from 'react-native';
import type { EditProps } from '@/canvas';
import { coreStore } from '@/entities';
import { glyphs } from '@/icons';
import { useBlockProps } from '@/page';
import { Placeholder } from '@/page/controls';
import { __, useSelect } from '@/platform';
import { editorStore } from '@/post';
import { ServerSideRenderView } from '../../page/server-side-render';
import type { CalendarAttributes } from '..';
import { getMonth } from './month';

/**
 * One post is enough to tell whether there are any. The request and the question whether it has
 * finished share these arguments, as they have to match.
 */
const onePost = ['postType', 'post', { status: 'publish', per_page: 1 }] as const;

/** The site's posts in the month of the post that is edited, as the site draws it. */
export function CalendarEdit({ attributes }: EditProps<CalendarAttributes>) {
  // The date is read for posts only. Otherwise getMonth gives undefined, and the month and year of
  // the block stay as they are; a date in March lays month 3 and its year over them.
  const { posts, isKnown, date } = useSelect((select) => {
    const { getEntityRecords, hasFinishedResolution } = select(coreStore);
    const { getEditedPostAttribute } = select(editorStore);
    return {
      posts: getEntityRecords(...onePost),
      isKnown: hasFinishedResolution('getEntityRecords', onePost),
      date: getEditedPostAttribute('type') === 'post' ? getEditedPostAttribute('date') : undefined,
    };
  }, []);
  return (
    <div {...useBlockProps()}>
      {isKnown && posts?.length ? (
        <ServerSideRenderView
          attributes={{ ...attributes, ...getMonth(date) }}
          block="core/calendar"
        />
      ) : (
        <Placeholder icon={glyphs.calendar} label={__('Calendar')}>
          {isKnown ? __('No published posts found.') : <ActivityIndicator />}
        </Placeholder>
      )}
    </div>
  );
}
