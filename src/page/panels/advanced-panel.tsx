import { type CSSProperties, useState } from 'react';
import { useSettled } from '@/controls';
import { glyphs } from '@/icons';
import { Button, TextareaControl, Tooltip } from '@/page/controls';
import { __, speak } from '@/platform';
import type { SiteStyles } from '@/styles';
import { transformStyles } from '@/styles/sheet';

export interface AdvancedPanelProps {
  readonly value: SiteStyles;
  readonly onChange: (value: SiteStyles) => void;
  /** What is shown; the value itself when absent. */
  readonly inheritedValue?: SiteStyles;
}

/** Whether the text is a style sheet that can be read. Not yet when it is empty. */
const isSheet = (css: string) => Boolean(transformStyles([{ css }], '.editor-styles-wrapper')[0]);

const name = 'block-editor-global-styles-advanced-panel__';

/** In the corner of the field: nothing below may move while somebody goes on to it. */
const corner: CSSProperties = { position: 'absolute', top: 22, insetInlineEnd: 0 };

/** A person's own CSS. It is kept as it was typed, and marked when it can't be read. */
export function AdvancedPanel({ value, onChange, inheritedValue = value }: AdvancedPanelProps) {
  const [isFaulty, setFaulty] = useState(false);
  const settled = useSettled();
  const fault = __('There is an error with your CSS structure.');
  function check(css: string) {
    const hasFault = css !== '' && !isSheet(css);
    setFaulty(hasFault);
    if (hasFault) speak(fault);
    settled();
  }
  return (
    <div className="page-control">
      <TextareaControl
        aria-invalid={isFaulty}
        className={`${name}custom-css-input`}
        label={__('Additional CSS')}
        onBlur={({ target }) => check(target.value)}
        onChange={(css) => {
          onChange({ ...value, css });
          if (isFaulty && isSheet(css)) setFaulty(false);
        }}
        spellCheck={false}
        style={{ paddingInlineEnd: 44 }}
        value={inheritedValue?.css}
      />
      {isFaulty && (
        <span className={`${name}custom-css-validation-wrapper`} style={corner}>
          <Tooltip text={fault}>
            <Button
              className={`${name}custom-css-validation-icon`}
              icon={glyphs.info}
              label={fault}
              title=""
            />
          </Tooltip>
        </span>
      )}
    </div>
  );
}
