import type { ComponentType } from 'react';
import { type AccessibilityRole, StyleSheet, Text, View, type ViewStyle } from 'react-native';
import { Colors } from '#/lib/colors/Colors';
import { MAX_FONT_SCALE } from '#/text/FontScaleContext';
import { useTheme } from '../theme/ThemeProvider';
import { Direction } from '../theme/vocabulary';
import { ArrowDownIcon } from './artwork/ArrowDownIcon';
import { ArrowLeft } from './artwork/ArrowLeft';
import { ArrowRight } from './artwork/ArrowRight';
import { ArrowUpIcon } from './artwork/ArrowUpIcon';
import { Audio } from './artwork/Audio';
import { Close } from './artwork/Close';
import { ClosedCaption } from './artwork/ClosedCaption';
import { DescriptiveAudio } from './artwork/DescriptiveAudio';
import { Episode } from './artwork/Episode';
import { EventIcon } from './artwork/EventIcon';
import { Filter } from './artwork/Filter';
import { Play } from './artwork/Play';
import { PlayFromBeginning } from './artwork/PlayFromBeginning';
import { PlaylistV2 } from './artwork/PlaylistV2';
import { Season } from './artwork/Season';
import { Series } from './artwork/Series';
import { Sort } from './artwork/Sort';
import { StarLine } from './artwork/StarLine';
import { StarSolid } from './artwork/StarSolid';
import { Subtitle } from './artwork/Subtitle';
import { WatchlistAdd } from './artwork/WatchlistAdd';
import { WatchlistAdded } from './artwork/WatchlistAdded';
import { GlobalIconNames } from './GlobalIconNames';
import type { ArtworkProps } from './IconBase';
import { IconType } from './IconType';

export interface IconProps {
  icon?: string;
  size?: number;
  color?: string;
  direction?: Direction;
  scaleMultiplier?: number;
  /** Its width and height override `size`. */
  style?: ViewStyle;
  accessibilityLabel?: string;
  accessibilityRole?: AccessibilityRole;
}

interface Entry {
  Artwork: ComponentType<ArtworkProps>;
  /** Mirrored in RTL. */
  hasDirection?: boolean;
}

const ENTRIES: Readonly<Record<string, Entry>> = {
  [IconType.CLOSE]: { Artwork: Close },
  [IconType.PLAYLIST]: { Artwork: PlaylistV2 },
  [IconType.SERIES]: { Artwork: Series },
  [IconType.SEASON]: { Artwork: Season },
  [IconType.EPISODE]: { Artwork: Episode },
  [IconType.VOD]: { Artwork: Episode },
  [IconType.SORT]: { Artwork: Sort },
  [IconType.FILTER]: { Artwork: Filter },
  [IconType.ARROW_DOWN]: { Artwork: ArrowDownIcon },
  [IconType.ARROW_UP]: { Artwork: ArrowUpIcon },
  [IconType.ARROW_LEFT]: { Artwork: ArrowLeft, hasDirection: true },
  [IconType.ARROW_RIGHT]: { Artwork: ArrowRight, hasDirection: true },
  [IconType.AUDIO]: { Artwork: Audio, hasDirection: true },
  [IconType.SUBTITLE]: { Artwork: Subtitle, hasDirection: true },
  [IconType.PLAY]: { Artwork: Play, hasDirection: true },
  [IconType.RESUME]: { Artwork: Play, hasDirection: true },
  [IconType.RESTART]: { Artwork: PlayFromBeginning, hasDirection: true },
  [IconType.ADDED_TO_WATCHLIST]: { Artwork: WatchlistAdded, hasDirection: true },
  [IconType.WATCHLIST]: { Artwork: WatchlistAdd, hasDirection: true },
  [IconType.LIVE_EVENT]: { Artwork: EventIcon, hasDirection: true },
  [IconType.FAVOURITE_ON]: { Artwork: StarSolid },
  [IconType.FAVOURITE_OFF]: { Artwork: StarLine },
  [GlobalIconNames.DESCRIPTIVE_AUDIO]: { Artwork: DescriptiveAudio },
  [GlobalIconNames.CLOSED_CAPTIONS]: { Artwork: ClosedCaption },
};

function findEntry(icon = ''): Entry | undefined {
  const key = [icon.toUpperCase(), icon].find(name => Object.hasOwn(ENTRIES, name));
  return key === undefined ? undefined : ENTRIES[key];
}

const MIRRORED: ViewStyle = { transform: [{ scaleX: -1 }] };

/**
 * Renders a kit icon by name; an unknown name is shown as text, so that the missing icon is
 * noticed.
 */
export function Icon({
  icon,
  size = 25,
  color,
  direction,
  scaleMultiplier,
  style = {},
  accessibilityLabel,
  accessibilityRole = 'image',
}: IconProps) {
  const isRTL = [useTheme().direction, direction].includes(Direction.RTL);
  const entry = findEntry(icon);
  const fill = color || Colors.WHITE;
  const accessibilityProps = {
    accessible: Boolean(accessibilityLabel),
    accessibilityLabel,
    accessibilityRole,
  };
  if (!entry) {
    return (
      <View {...accessibilityProps} style={[styles.nameBox, { borderColor: fill }]}>
        <Text maxFontSizeMultiplier={MAX_FONT_SCALE} style={{ color: fill }}>
          {icon}
        </Text>
      </View>
    );
  }
  const { Artwork, hasDirection } = entry;
  const { width = size, height = size, ...artworkStyle } = style;
  const scale = scaleMultiplier || 1;
  return (
    <Artwork
      {...accessibilityProps}
      fill={fill}
      height={Number(height) * scale}
      style={[hasDirection && isRTL && MIRRORED, artworkStyle]}
      width={Number(width) * scale}
    />
  );
}

const styles = StyleSheet.create({ nameBox: { margin: 1, padding: 2, borderWidth: 1 } });
