import type { ViewStyle } from 'react-native';
import { hexToRGBA } from '#/lib/colors/hexToRGBA';
import { useSafeAreaInsets } from '#/platform/safeArea';
import { useRealm } from '#/theme/RealmContext';
import { Style } from '#/theme/Style';

export const MUTED_COLOR = hexToRGBA(Style.WHITE_COLOR, 0.6);
export const RULE_COLOR = hexToRGBA(Style.WHITE_COLOR, 0.1);

/** These belong to the sport, so no realm changes them. */
export const CORNER_COLORS = { red: '#D8232A', blue: '#1F6FE0' } as const;

/** Keeps rows readable on a tablet in landscape. */
export const CONTENT_COLUMN: ViewStyle = {
  width: '100%',
  maxWidth: 1024,
  alignSelf: 'center',
  paddingHorizontal: Style.CONTENT_PADDING,
};

/** Aligns a corner's texts towards the middle of a left-to-right row. */
export const INWARD = {
  red: { box: { alignItems: 'flex-end' }, text: 'right' },
  blue: { box: { alignItems: 'flex-start' }, text: 'left' },
} as const;

/** The space that the status bar and the transparent top bar cover. */
export const useTopInset = (): number => useSafeAreaInsets().top + Style.SCREEN_PADDING_TOP;

export const usePrimaryColor = (): string => useRealm()?.theme.colors.primary ?? Style.WHITE_COLOR;
