/*
 * Shows the layout settings of a block in the inspector and, apart from them, its layout tools.
 * The block type's support and the editor's settings go through `getLayoutSettings`, which decides
 * what appears; this component only draws the result. A change in the switches, buttons or type
 * controls comes back through one `onChange`, which writes the `layout` attribute.
 */
import { getBlockSupport } from '@/content';
import { blockEditorStore, useSetting } from '@/document';
import { Button, ButtonGroup, PanelBody, ToggleControl } from '@/page/controls';
import { __, useSelect } from '@/platform';
import { type BlockLayout, getLayoutTypes, LAYOUT_SUPPORT_KEY } from '@/styles';
import { BlockSettings } from '../block-settings';
import type { SupportedBlockProps } from '../page-block';
import { type LayoutSupport, layoutControls } from './layout-controls';
import { getLayoutSettings } from './layout-settings';

/** How a container lays out what is in it: among its settings, and in its toolbar. */
export function LayoutPanel({ name, clientId, attributes, setAttributes }: SupportedBlockProps) {
  const declared = getBlockSupport(name, LAYOUT_SUPPORT_KEY);
  // A support of plain `true` carries no options, so it becomes an empty object whose options all
  // read as undefined.
  const support: LayoutSupport = declared === true ? {} : declared;
  const hasWidths = Boolean(useSetting('layout'));
  const { supportsLayout, isLocked } = useSelect(
    (select) => {
      const { getSettings, __unstableGetContentLockingParent } = select(blockEditorStore);
      return {
        supportsLayout: getSettings().supportsLayout,
        isLocked: Boolean(__unstableGetContentLockingParent(clientId)),
      };
    },
    [clientId],
  );
  const settings = getLayoutSettings(attributes.layout, support, { supportsLayout, hasWidths });
  // Stays below the hooks: leaving before them would change their number between renders, which
  // React forbids.
  if (!settings) return null;

  const { layout, usesContentWidth, switchedType, controls = '', hasToolbar } = settings;
  // Replaces the whole layout, so whoever calls it must pass on the fields to keep. Choosing Grid
  // on `{ type: 'flex', orientation: 'vertical' }` leaves just `{ type: 'grid' }`.
  const onChange = (next: BlockLayout) => setAttributes({ layout: next });
  const { inspectorControls: Controls } = layoutControls[controls] ?? {};
  // Looked up by the layout's own type, not by `controls`. For `{ contentSize: '9px' }` the
  // settings are those of "constrained", while the toolbar is looked up under "default", which has
  // no entry.
  const { toolBarControls: ToolBar } = layoutControls[layout.type ?? 'default'] ?? {};
  const given = { layout, onChange, layoutBlockSupport: support };
  // Keeps a panel with a title and nothing in it from appearing.
  const hasChoice = usesContentWidth !== undefined || switchedType || Controls;
  return (
    <>
      {hasChoice && (
        <BlockSettings>
          <PanelBody title={__('Layout')}>
            {usesContentWidth !== undefined && (
              <ToggleControl
                checked={usesContentWidth}
                className="block-editor-hooks__toggle-control"
                help={
                  usesContentWidth
                    ? __('Nested blocks use content width with options for full and wide widths.')
                    : __(
                        'Nested blocks will fill the width of this container. Toggle to constrain.',
                      )
                }
                label={__('Inner blocks use content width')}
                onChange={() => onChange({ type: usesContentWidth ? 'default' : 'constrained' })}
              />
            )}
            {switchedType && (
              <ButtonGroup aria-label={__('Layout')}>
                {getLayoutTypes().map((type) => (
                  <Button
                    key={type.name}
                    isPressed={type.name === switchedType}
                    onClick={() => onChange({ type: type.name })}
                  >
                    {type.label}
                  </Button>
                ))}
              </ButtonGroup>
            )}
            {Controls && <Controls {...given} />}
          </PanelBody>
        </BlockSettings>
      )}
      {hasToolbar && !isLocked && ToolBar && <ToolBar {...given} />}
    </>
  );
}
