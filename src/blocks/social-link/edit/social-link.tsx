import { useEffect, useState } from 'react';
import { Animated, StyleSheet } from 'react-native';
import { getColorsBySite, getIconBySite, getNameBySite } from '@/blocks';
import { BlockControls, type EditProps } from '@/canvas';
import { easeOut, ToolbarButton, ToolbarGroup } from '@/controls';
import { type GlyphName, glyphs, Icon } from '@/icons';
import { LinkSettingsNavigation } from '@/panels';
import { __, sprintf } from '@/platform';
import { Touchable, useColors } from '@/platform/device';
import { useWasJustAdded } from '../../edit/just-added';
import type { SocialLinkAttributes } from '..';

/** Prefix of the service in the names of types that are for one service. */
const prefix = 'core/social-link-';

const getOptions = () => ({
  url: { label: __('URL'), placeholder: __('Add URL'), autoFocus: true },
  linkLabel: { label: __('Link label'), placeholder: __('None') },
  footer: { label: __('Briefly describe the link to help screen reader user') },
});

/** How far the icon has the colours of its service: from 0, without an address, to 1. */
function useColorProgress(url: string | undefined, isEdited: boolean) {
  const [progress] = useState(() => new Animated.Value(url ? 1 : 0));
  // biome-ignore lint/correctness/useExhaustiveDependencies: what was emptied may have come back
  useEffect(() => {
    if (url) easeOut(progress, 1, { delay: 300, duration: 400 });
    else progress.setValue(0);
  }, [progress, url, isEdited]);
  return progress;
}

export function SocialLinkEdit(props: EditProps<SocialLinkAttributes>) {
  const { name, attributes, setAttributes, isSelected, onFocus } = props;
  const { url, label, rel, service = name.slice(prefix.length) } = attributes;
  const wasJustAdded = useWasJustAdded(props);
  const [isOpen, setOpen] = useState(wasJustAdded && !url);
  const progress = useColorProgress(url, isOpen);
  const { socialLink, socialLinkLine, onSocialLink } = useColors();
  const colors = getColorsBySite(service);
  const glyph = glyphs[getIconBySite(service) as GlyphName];
  const title = getNameBySite(service);
  return (
    <>
      {isSelected && (
        <>
          <BlockControls>
            <ToolbarGroup>
              <ToolbarButton
                icon={glyphs.link}
                isActive={Boolean(url)}
                onClick={() => setOpen(true)}
                // translators: %s: the name of a service, such as "Facebook".
                title={sprintf(__('Add link to %s'), title)}
              />
            </ToolbarGroup>
          </BlockControls>
          <LinkSettingsNavigation
            isVisible={isOpen}
            label={label}
            onClose={() => setOpen(false)}
            onEmptyURL={() => progress.setValue(0)}
            options={getOptions()}
            rel={rel}
            setAttributes={setAttributes}
            url={url}
            withBottomSheet
          />
        </>
      )}
      <Touchable
        accessibilityHint={sprintf(url ? __('%s has URL set') : __('%s has no URL set'), title)}
        accessibilityLabel={sprintf(__('%s social icon'), title)}
        accessibilityRole="button"
        onPress={isSelected ? () => setOpen(true) : onFocus}
        style={[styles.circle, { backgroundColor: socialLink }]}
      >
        <Icon color={onSocialLink} icon={glyph} />
        <Animated.View
          style={[
            styles.circle,
            StyleSheet.absoluteFill,
            styles.brand,
            {
              backgroundColor: colors.backgroundColor,
              borderColor: socialLinkLine,
              opacity: progress,
            },
          ]}
        >
          <Icon color={colors.color} icon={glyph} />
        </Animated.View>
      </Touchable>
    </>
  );
}

const styles = StyleSheet.create({
  circle: {
    width: 44,
    height: 44,
    borderRadius: 22,
    alignItems: 'center',
    justifyContent: 'center',
  },
  brand: { borderWidth: 1 },
});
