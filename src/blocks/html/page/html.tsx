import { useContext, useState } from 'react';
import { Text } from 'react-native';
import { BlockControls, type EditProps } from '@/canvas';
import { Disabled, ToolbarButton, ToolbarGroup } from '@/controls';
import { useBlockProps } from '@/page';
import { __ } from '@/platform';
import { useColors } from '@/platform/device';
import { CodeField } from '../../page/code-field';
import { MarkupPage } from '../../page/markup-page';
import type { HtmlAttributes } from '..';

/** HTML as somebody writes it, or what it shows. */
export function HtmlEdit(props: EditProps<HtmlAttributes>) {
  const { attributes, setAttributes, isSelected, onFocus, onBlur } = props;
  const { content = '' } = attributes;
  const [isPreview, setPreview] = useState(false);
  const isDisabled = useContext(Disabled.Context);
  const modes = [
    { name: 'HTML', isActive: !isPreview },
    { name: __('Preview'), isActive: isPreview },
  ];
  return (
    <div {...useBlockProps({ className: 'block-library-html__edit' })}>
      <BlockControls>
        <ToolbarGroup>
          {modes.map(({ name, isActive }, index) => (
            <ToolbarButton
              key={name}
              className="components-tab-button"
              fixedRatio={false}
              isActive={isActive}
              onClick={() => setPreview(index === 1)}
              title={name}
            >
              <ModeName>{name}</ModeName>
            </ToolbarButton>
          ))}
        </ToolbarGroup>
      </BlockControls>
      {isPreview || isDisabled ? (
        <HtmlPreview content={content} isSelected={isSelected} />
      ) : (
        <CodeField
          {...{ isSelected, onFocus, onBlur }}
          label={__('HTML')}
          onChange={(html) => setAttributes({ content: html })}
          placeholder={__('Write HTML…')}
          value={content}
        />
      )}
    </div>
  );
}

interface ModeNameProps {
  readonly children: string;
  /** The button says so. */
  readonly isPressed?: boolean;
}

function ModeName({ children, isPressed }: ModeNameProps) {
  const { text, onSelected } = useColors();
  return (
    <Text style={{ paddingHorizontal: 8, color: isPressed ? onSelected : text }}>{children}</Text>
  );
}

interface HtmlPreviewProps {
  readonly content: string;
  readonly isSelected: boolean;
}

/** The HTML may be anybody's: it runs in a page of its own. */
const HtmlPreview = ({ content, isSelected }: HtmlPreviewProps) => (
  <>
    <MarkupPage html={content} takesTouches={isSelected} />
    {!isSelected && <div className="block-library-html__preview-overlay" />}
  </>
);
