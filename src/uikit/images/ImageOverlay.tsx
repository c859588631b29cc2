import { useReducer } from 'react';
import { StyleSheet, View } from 'react-native';
import { AccessTypes } from '#/content/vocabulary';
import { Colors } from '#/lib/colors/Colors';
import { CardCountdown } from '../countdown/CardCountdown';
import { Play } from '../icons/artwork/Play';
import { SignInLock } from '../icons/artwork/SignInLock';
import { variant } from '../styling/variant';
import { TextBlock } from '../text/TextBlock';
import { useTheme } from '../theme/ThemeProvider';

export interface ImageOverlayProps {
  showOverlay?: boolean;
  accessLevel?: AccessTypes;
  /** Shown with the sign-in padlock. */
  text?: string;
  allowPlayButton?: boolean;
  allowIconText?: boolean;
  description?: string;
  allowDescription?: boolean;
  /** Anything but "top" is the bottom edge. */
  descriptionPosition?: string;
  descriptionFontSizeMultiplier?: number;
  descriptionNumberOfLines?: number;
  /** Milliseconds since the epoch; until then only a countdown is shown. */
  startDate?: number;
  smallMode?: boolean;
}

const SCRIM = 'rgba(0, 0, 0, 0.65)';
const BADGE_COLORS = { mobile: SCRIM, tablet: SCRIM, desktop: Colors.BLACK, tv: Colors.BLACK };

/** A scrim over a card's image that shows what a press will do. */
export function ImageOverlay({
  showOverlay = false,
  accessLevel,
  text,
  allowPlayButton = false,
  allowIconText = true,
  description,
  allowDescription = false,
  descriptionPosition = 'top',
  descriptionFontSizeMultiplier = 0.7,
  descriptionNumberOfLines = 4,
  startDate = 0,
  smallMode = false,
}: ImageOverlayProps) {
  // Reads the clock on every render.
  'use no memo';
  const theme = useTheme();
  const [, rerender] = useReducer((count: number) => count + 1, 0);
  if (!showOverlay) return null;
  if (startDate > Date.now()) {
    return (
      <View style={styles.scrim}>
        <CardCountdown date={startDate} onExpire={rerender} />
      </View>
    );
  }

  const canPlay = accessLevel === AccessTypes.GRANTED && allowPlayButton;
  const isLocked =
    accessLevel === AccessTypes.GRANTED_ON_SIGN_IN || accessLevel === AccessTypes.GEOBLOCKED;
  const hasDescription = allowDescription && !!description;
  if (!canPlay && !isLocked && !hasDescription) return null;

  const badge = [
    styles.badge,
    { padding: smallMode ? 8 : 12, backgroundColor: variant(theme, BADGE_COLORS) },
  ];
  const playSize = smallMode ? 18 : 32;
  const lockSize = smallMode ? 16 : 23;
  return (
    <View style={styles.scrim}>
      {canPlay && (
        <View style={badge} testID="play-icon">
          <Play fill={Colors.WHITE} height={playSize} width={playSize} />
        </View>
      )}
      {isLocked && (
        <View style={badge} testID="sign-in-icon">
          <SignInLock fill={Colors.WHITE} height={lockSize} width={lockSize} />
        </View>
      )}
      {isLocked && allowIconText && !!text && (
        <TextBlock fontSizeMultiplier={0.7} fontWeight={700} text={text} />
      )}
      {hasDescription && (
        <View
          style={[styles.description, descriptionPosition === 'top' ? styles.top : styles.bottom]}
        >
          <TextBlock
            fontSizeMultiplier={descriptionFontSizeMultiplier}
            numberOfLines={descriptionNumberOfLines}
            text={description}
          />
        </View>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  scrim: {
    position: 'absolute',
    zIndex: 1,
    width: '100%',
    height: '100%',
    alignItems: 'center',
    justifyContent: 'center',
    gap: 4,
    backgroundColor: SCRIM,
  },
  badge: { zIndex: 1, borderRadius: 35 },
  description: { position: 'absolute', width: '100%', padding: 8 },
  top: { top: 0 },
  bottom: { bottom: 0 },
});
