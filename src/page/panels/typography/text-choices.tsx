import { clsx } from 'clsx';
import type { IconSource } from '@/controls';
import { glyphs } from '@/icons';
import { Button, ButtonGroup, Fieldset } from '@/page/controls';
import { __ } from '@/platform';

export interface TextChoiceProps {
  readonly value?: string;
  /** Gets nothing when the choice is taken back. */
  readonly onChange: (value?: string) => void;
  readonly className?: string;
}

interface ButtonsProps extends TextChoiceProps {
  readonly label: string;
  /** The class of the whole; that of the row of buttons begins with it. */
  readonly name: string;
  readonly choices: readonly {
    readonly value: string;
    readonly label: string;
    readonly icon: IconSource;
  }[];
}

/** Buttons of which one may be pressed; pressing it again takes the choice back. */
const TextChoice = ({ value, onChange, className, label, name, choices }: ButtonsProps) => (
  <Fieldset className={clsx(name, className)} label={label}>
    <ButtonGroup className={`${name}__buttons`}>
      {choices.map((choice) => (
        <Button
          key={choice.value}
          icon={choice.icon}
          isPressed={choice.value === value}
          label={choice.label}
          onClick={() => onChange(choice.value === value ? undefined : choice.value)}
        />
      ))}
    </ButtonGroup>
  </Fieldset>
);

export const TextTransformControl = (props: TextChoiceProps) => (
  <TextChoice
    {...props}
    choices={[
      { value: 'none', label: __('None'), icon: glyphs.reset },
      { value: 'uppercase', label: __('Uppercase'), icon: glyphs.formatUppercase },
      { value: 'lowercase', label: __('Lowercase'), icon: glyphs.formatLowercase },
      { value: 'capitalize', label: __('Capitalize'), icon: glyphs.formatCapitalize },
    ]}
    label={__('Letter case')}
    name="block-editor-text-transform-control"
  />
);

export const TextDecorationControl = (props: TextChoiceProps) => (
  <TextChoice
    {...props}
    choices={[
      { value: 'none', label: __('None'), icon: glyphs.reset },
      { value: 'underline', label: __('Underline'), icon: glyphs.formatUnderline },
      { value: 'line-through', label: __('Strikethrough'), icon: glyphs.formatStrikethrough },
    ]}
    label={__('Decoration')}
    name="block-editor-text-decoration-control"
  />
);
