import { toStyleText } from '@/styles/sheet';

export {
  DuotoneFilter as __unstableDuotoneFilter,
  getValuesFromColors as __unstableGetValuesFromColors,
  PresetDuotoneFilter as __unstablePresetDuotoneFilter,
} from '@/styles/sheet/duotone';

interface DuotoneStylesheetProps {
  readonly selector: string;
  readonly id: string;
}

/** Has the filter colour what the selector finds. */
export const __unstableDuotoneStylesheet = ({ selector, id }: DuotoneStylesheetProps) => (
  <style>{toStyleText(`\n${selector} {\n\tfilter: url( #${id} );\n}\n`)}</style>
);

/** Takes every filter off what the selector finds. */
export const __unstableDuotoneUnsetStylesheet = ({
  selector,
}: Pick<DuotoneStylesheetProps, 'selector'>) => (
  <style>{toStyleText(`\n${selector} {\n\tfilter: none;\n}\n`)}</style>
);
