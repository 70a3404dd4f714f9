import type { EditProps } from '@/canvas';
import { createBlock, getDefaultBlockName } from '@/content';
import { __, sprintf } from '@/platform';
import { RichText } from '@/text';
import { TextAlignment } from '../../edit/text-alignment';
import type { HeadingAttributes } from '../saved-form';
import { useGeneratedAnchor } from './anchors';
import { HeadingLevelDropdown } from './heading-level';

export function HeadingEdit({
  clientId,
  attributes,
  setAttributes,
  isSelected,
  style,
  mergeBlocks,
  onReplace,
}: EditProps<HeadingAttributes>) {
  const { textAlign, content, level, placeholder } = attributes;
  const getAnchorChange = useGeneratedAnchor(clientId, attributes);
  return (
    <>
      {isSelected && (
        <>
          <HeadingLevelDropdown level={level} setAttributes={setAttributes} />
          <TextAlignment attribute="textAlign" value={textAlign} setAttributes={setAttributes} />
        </>
      )}
      <RichText
        identifier="content"
        tagName={`h${level}`}
        value={content}
        kind={sprintf(__('Heading %d'), level)}
        deleteEnter
        style={style}
        textAlign={textAlign}
        placeholder={placeholder || __('Heading')}
        onChange={(html: string) => setAttributes({ content: html, ...getAnchorChange(html) })}
        onSplit={(html, isOriginal) =>
          isOriginal || html
            ? {
                ...createBlock('core/heading', { ...attributes, content: html }),
                ...(isOriginal && { clientId }),
              }
            : createBlock(getDefaultBlockName() ?? 'core/heading')
        }
        onMerge={mergeBlocks}
        onReplace={onReplace}
        onRemove={onReplace && (() => onReplace([]))}
      />
    </>
  );
}
