import type { BlockStyleObject, ByOrigin } from '@/document';
import { glyphs, Icon } from '@/icons';
import { Button, Dropdown, ToolsPanelItem } from '@/page/controls';
import { __ } from '@/platform';
import type { BlockStyleSettings } from '@/styles';
import { getStyleMembers } from './style-members';
import { StylePanel, type StylePanelProps } from './style-panel';

interface ShadowPreset {
  readonly name?: string;
  readonly slug: string;
  /** CSS. */
  readonly shadow: string;
}

interface ShadowSettings {
  readonly presets?: ByOrigin<ShadowPreset>;
  readonly defaultPresets?: boolean;
}

export const useHasEffectsPanel = ({ shadow }: BlockStyleSettings): boolean => Boolean(shadow);

/** The shadows to choose from; a person's own aren't among them. */
export function getShadowPresets({ shadow }: BlockStyleSettings): readonly ShadowPreset[] {
  const { presets, defaultPresets } = (shadow ?? {}) as ShadowSettings;
  return [...((defaultPresets && presets?.default) || []), ...(presets?.theme ?? [])];
}

const resetAllFilter = (style: BlockStyleObject): BlockStyleObject => ({
  ...style,
  shadow: undefined,
});

const name = 'block-editor-global-styles-effects-panel__';

/** The shadow of something. */
export function EffectsPanel(props: StylePanelProps) {
  const { defaultControls = { shadow: true } } = props;
  const { settings, show, set, item } = getStyleMembers({ ...props, defaultControls });
  const shown = show('shadow');
  return (
    <StylePanel {...props} label={__('Effects')} resetAllFilter={resetAllFilter}>
      {useHasEffectsPanel(settings) && (
        <ToolsPanelItem {...item('shadow', 'shadow')} label={__('Shadow')}>
          <Dropdown
            className={`${name}shadow-dropdown`}
            label={__('Shadow')}
            popoverProps={{ placement: 'left-start', offset: 36, shift: true }}
            renderContent={() => (
              <div className={`${name}shadow-popover-container`}>
                <h3 className="page-label">{__('Shadow')}</h3>
                <div className="page-shadows">
                  {getShadowPresets(settings).map((preset) => (
                    <div key={preset.slug} className={`${name}shadow-indicator-wrapper`}>
                      <Button
                        className={`${name}shadow-indicator page-shadow`}
                        icon={preset.shadow === shown ? glyphs.check : undefined}
                        isPressed={preset.shadow === shown}
                        label={preset.name ?? preset.slug}
                        onClick={() =>
                          set('shadow', preset.shadow === shown ? undefined : preset.shadow)
                        }
                        style={{ boxShadow: preset.shadow }}
                      />
                    </div>
                  ))}
                </div>
              </div>
            )}
            renderToggle={({ isOpen, onToggle }) => (
              <Button
                aria-expanded={isOpen}
                className={isOpen ? 'is-open' : undefined}
                onClick={onToggle}
              >
                <span className={`${name}toggle-icon`} style={{ display: 'flex' }}>
                  <Icon color="currentColor" icon={glyphs.shadow} />
                </span>
                {__('Shadow')}
              </Button>
            )}
          />
        </ToolsPanelItem>
      )}
    </StylePanel>
  );
}
