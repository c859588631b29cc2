import { memo, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { Icon } from '#/components/images/Icon';
import { Touchable } from '#/components/Touchable';
import { getLabel } from '#/labels/getLabel';
import { LABELS } from '#/labels/LABELS';
import { hexToRGBA } from '#/lib/colors/hexToRGBA';
import { device } from '#/platform/device';
import { containedBox, LeanButton, LeanView } from '#/platform/leanViews';
import { Style } from '#/theme/Style';
import { customisation } from '../customisation';
import { EPGChannelLogo } from '../EPGChannelLogo';
import { EPG_CHANNEL_HEIGHT, EPG_CHANNEL_WIDTH, EPG_SIDEBAR_LEFT_PADDING } from '../guideSizes';
import { useTimeline } from './TimelineContext';
import type { EPGGridSection } from './types';

interface EPGSidebarTileProps {
  section: EPGGridSection;
  top: number;
  onPress?: (section: EPGGridSection) => void;
  /** Toggles the favourite. */
  onLongPress?: (section: EPGGridSection) => void;
}

/** Replaces the long press for the keyboard, and is visible only while it has the focus. */
function FavouriteButton({ label, onPress }: { label: string; onPress(): void }) {
  const [isFocused, setFocused] = useState(false);
  return (
    <LeanButton
      label={label}
      onBlur={() => setFocused(false)}
      onFocus={() => setFocused(true)}
      onPress={onPress}
      styles={[styles.favourite, !isFocused && styles.hidden]}
    >
      {isFocused && <Icon height={14} icon="Star" width={14} />}
    </LeanButton>
  );
}

/** A channel's logo in the column beside the timeline. */
export const EPGSidebarTile = memo(function EPGSidebarTile({
  section,
  top,
  onPress,
  onLongPress,
}: EPGSidebarTileProps) {
  const { background } = useTimeline().config.theme.colors;
  const { imageUrl, isFavourite, isLocked, name } = section;
  const status = [isFavourite && LABELS.favourite, isLocked && LABELS.contentLocked];
  const label = [name, ...status.map(key => key && getLabel(key))].filter(Boolean).join(', ');
  const logo = (
    <>
      <EPGChannelLogo
        isFavourite={isFavourite}
        logoUrl={imageUrl}
        name={name}
        withBackground={customisation.withLogoBackground}
      />
      {isLocked && (
        <View style={[styles.veil, { backgroundColor: hexToRGBA(background, 0.5) }]}>
          <Icon height={20} icon="Lock" width={20} />
        </View>
      )}
    </>
  );
  if (!onPress || !onLongPress) {
    return (
      <View accessible aria-label={label} role="img" style={[styles.tile, { top }]}>
        {logo}
      </View>
    );
  }

  const toggleFavourite = () => onLongPress(section);
  const favouriteLabel = getLabel(isFavourite ? LABELS.favouriteRemove : LABELS.favouriteAdd);
  return (
    <LeanView frame={{ top }} styles={[styles.tile, containedBox]}>
      <Touchable
        accessibilityActions={[{ name: 'longpress', label: favouriteLabel }]}
        accessibilityHint={getLabel(LABELS.epgLongPressHint)}
        aria-label={label}
        onAccessibilityAction={({ nativeEvent }) => {
          if (nativeEvent.actionName === 'longpress') toggleFavourite();
        }}
        onLongPress={toggleFavourite}
        onPress={() => onPress(section)}
        style={styles.button}
        testID={`epgChannel-${section.id}`}
      >
        {logo}
      </Touchable>
      {device.isBrowser && (
        <FavouriteButton label={`${favouriteLabel}, ${name}`} onPress={toggleFavourite} />
      )}
    </LeanView>
  );
});

const styles = StyleSheet.create({
  tile: {
    position: 'absolute',
    left: EPG_SIDEBAR_LEFT_PADDING,
    width: EPG_CHANNEL_WIDTH,
    height: EPG_CHANNEL_HEIGHT,
  },
  // The tile clips its content, focus rings included.
  button: { outlineOffset: -2 },
  veil: { ...StyleSheet.absoluteFill, alignItems: 'center', justifyContent: 'center' },
  favourite: {
    position: 'absolute',
    top: 0,
    left: 0,
    width: 24,
    height: 24,
    borderRadius: 12,
    outlineOffset: -2,
    backgroundColor: Style.DARK_GREY_COLOR,
  },
  hidden: { backgroundColor: 'transparent', pointerEvents: 'none' },
});
