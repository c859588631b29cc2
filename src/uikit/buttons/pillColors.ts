import { Platform } from 'react-native';
import { Colors } from '#/lib/colors/Colors';
import type { Theme } from '../theme/types';
import { Viewport } from '../theme/vocabulary';

export const PillStateColors = {
  SELECTED: 'SELECTED',
  SELECTED_FOCUSED: 'SELECTED_FOCUSED',
  UNSELECTED: 'UNSELECTED',
  FOCUSED: 'FOCUSED',
} as const;
export type PillStateColors = (typeof PillStateColors)[keyof typeof PillStateColors];

interface PillColors {
  backgroundColor: string;
  color: string;
  borderColor: string;
}

export interface PillParams {
  theme: Theme;
  focused?: boolean;
  isSelected?: boolean;
}

export const isOnTelevision = ({ viewport }: Pick<Theme, 'viewport'>): boolean =>
  Platform.isTV && viewport === Viewport.TV;

/** On TV the focus matters most, so it gets the selected colours. */
export function getPillState({
  theme,
  focused,
  isSelected,
}: PillParams): PillStateColors | undefined {
  if (isOnTelevision(theme)) {
    if (focused) return PillStateColors.SELECTED;
    return isSelected ? PillStateColors.FOCUSED : undefined;
  }
  if (isSelected) return focused ? PillStateColors.SELECTED_FOCUSED : PillStateColors.SELECTED;
  return focused ? PillStateColors.FOCUSED : PillStateColors.UNSELECTED;
}

/** Pill colours by state, with fallbacks for themes that define none. */
export function getPillColors({ colors }: Theme): (state?: PillStateColors) => PillColors {
  const tables: Record<PillStateColors, PillColors> = {
    UNSELECTED: {
      backgroundColor: colors.pillCtaDefault ?? 'transparent',
      color: colors.pillCtaDefaultText ?? Colors.GREY_MEDIUM,
      borderColor: colors.pillCtaDefaultBorderColor ?? Colors.GREY_MEDIUM,
    },
    SELECTED: {
      backgroundColor: colors.pillCtaSelected ?? Colors.GREY_DARK,
      color: colors.pillCtaSelectedText ?? Colors.WHITE,
      borderColor: colors.pillCtaSelectedBorderColor ?? Colors.GREY_DARK,
    },
    SELECTED_FOCUSED: {
      backgroundColor: colors.pillCtaSelectedFocus ?? Colors.GREY_DARK,
      color: colors.pillCtaSelectedTextFocus ?? Colors.WHITE,
      borderColor: colors.pillCtaSelectedBorderColorFocus ?? Colors.GREY_DARK,
    },
    FOCUSED: {
      backgroundColor: colors.pillCtaFocus ?? 'transparent',
      color: colors.pillCtaFocusText ?? Colors.WHITE,
      borderColor: colors.pillCtaFocusBorderColor ?? Colors.WHITE,
    },
  };
  const stateless: PillColors = {
    backgroundColor: 'transparent',
    color: colors.pillCtaDefaultText ?? Colors.WHITE,
    borderColor: colors.pillCtaDefaultBorderColor ?? Colors.WHITE,
  };
  return state => (state && tables[state]) ?? stateless;
}
