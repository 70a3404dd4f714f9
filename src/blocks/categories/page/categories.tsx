/*
 * Asks for the site's categories and shows them as nested links or as a select, with switches for
 * the attributes in the settings panel. The attributes act at different stages: showEmpty and
 * showOnlyTopLevel change the request, showHierarchy changes how listCategories arranges the
 * answer, and showPostCounts and displayAsDropdown change only how the result is drawn.
 */
import { clsx } from 'clsx';
import { ActivityIndicator } from 'react-native';
import type { EditProps } from '@/canvas';
import { useEntityRecords } from '@/entities';
import { glyphs } from '@/icons';
import { useBlockProps } from '@/page';
import { Placeholder } from '@/page/controls';
import { __, isWebAddress, useInstanceId } from '@/platform';
import { AttributeToggle, SettingsPanel } from '../../page/attribute-settings';
import type { CategoriesAttributes } from '..';
import {
  type Category,
  type ListedCategory,
  listCategories,
  listOptions,
} from './listed-categories';

/** The site's categories, as links or in a list that opens. */
export function CategoriesEdit(props: EditProps<CategoriesAttributes>) {
  const { displayAsDropdown, showEmpty, showHierarchy, showOnlyTopLevel, showPostCounts } =
    props.attributes;
  // Spreading false adds nothing, so the request names a parent only when showOnlyTopLevel is on;
  // parent 0 stands for the top.
  const { records, isResolving } = useEntityRecords('taxonomy', 'category', {
    per_page: -1,
    hide_empty: !showEmpty,
    context: 'view',
    ...(showOnlyTopLevel && { parent: 0 }),
  });
  // The switch for showHierarchy is hidden while showOnlyTopLevel is on, but its value may still
  // be true. That does no harm: each record then has parent 0, and both arrangements give the same
  // list.
  const categories = listCategories((records ?? []) as readonly Category[], showHierarchy);
  // False while the request runs and when it brought no records, so at most one of placeholder,
  // message, links and select is drawn.
  const isKnown = !isResolving && Boolean(records?.length);
  const isList = isKnown && !displayAsDropdown;
  // The links are list items and need a list around them; the other contents stand in a div.
  const Root = isList ? 'ul' : 'div';
  // The role is written out because some browsers stop announcing a list as such once its markers
  // are styled away.
  const element = useBlockProps({
    className: clsx(
      isList && 'qz-block-categories-list',
      isKnown && displayAsDropdown && 'qz-block-categories-dropdown',
    ),
    ...(isList && { role: 'list' }),
  });
  return (
    <>
      <SettingsPanel>
        <AttributeToggle {...props} label={__('Display as dropdown')} name="displayAsDropdown" />
        <AttributeToggle {...props} label={__('Show post counts')} name="showPostCounts" />
        <AttributeToggle
          {...props}
          label={__('Show only top level categories')}
          name="showOnlyTopLevel"
        />
        <AttributeToggle {...props} label={__('Show empty categories')} name="showEmpty" />
        {!showOnlyTopLevel && (
          <AttributeToggle {...props} label={__('Show hierarchy')} name="showHierarchy" />
        )}
      </SettingsPanel>
      <Root {...element}>
        {isResolving && (
          <Placeholder icon={glyphs.pin} label={__('Categories')}>
            <ActivityIndicator />
          </Placeholder>
        )}
        {!isResolving && records?.length === 0 && (
          <p>
            {__(
              'Your site does not have any posts, so there is nothing to display here at the moment.',
            )}
          </p>
        )}
        {isList &&
          categories.map((category) => (
            <CategoryLink key={category.id} {...{ category, showPostCounts }} />
          ))}
        {isKnown && displayAsDropdown && <CategoryChoice {...{ categories, showPostCounts }} />}
      </Root>
    </>
  );
}

interface CategoryLinkProps {
  readonly category: ListedCategory;
  readonly showPostCounts: boolean;
}

/**
 * Draws a category and calls itself for those below it, so the markup goes as deep as the tree. In
 * the flat arrangement the children are empty, and no inner list appears.
 */
function CategoryLink({ category, showPostCounts }: CategoryLinkProps) {
  // The link is used only if isWebAddress accepts it; otherwise the anchor has no address.
  const { id, name, link, count, children } = category;
  return (
    <li className={`cat-item cat-item-${id}`}>
      <a
        href={isWebAddress(link) ? link : undefined}
        // As with what the site draws, a press is for the block.
        onClick={(event) => event.preventDefault()}
        rel="noreferrer noopener"
        tabIndex={-1}
        target="_blank"
      >
        {name}
      </a>
      {showPostCounts && ` (${count})`}
      {children.length > 0 && (
        <ul className="children">
          {children.map((child) => (
            <CategoryLink key={child.id} category={child} showPostCounts={showPostCounts} />
          ))}
        </ul>
      )}
    </li>
  );
}

interface CategoryChoiceProps {
  readonly categories: readonly ListedCategory[];
  readonly showPostCounts: boolean;
}

/**
 * A choice here stores nothing: the select has no handler and keeps its own state.
 */
function CategoryChoice({ categories, showPostCounts }: CategoryChoiceProps) {
  // The instance's part of the id lets each label find its own select when the page holds several
  // of these blocks.
  const id = `blocks-category-select-${useInstanceId()}`;
  return (
    <>
      <label className="page-unseen" htmlFor={id}>
        {__('Categories')}
      </label>
      <select id={id}>
        <option>{__('Select Category')}</option>
        {listOptions(categories, showPostCounts).map((option) => (
          <option key={option.id} className={`level-${option.level}`}>
            {option.text}
          </option>
        ))}
      </select>
    </>
  );
}
