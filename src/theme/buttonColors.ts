import { darken } from '#/lib/colors/darken';
import { hexToRGBA } from '#/lib/colors/hexToRGBA';
import { getTextColorOn } from '#/lib/colors/highlight';
import type { RealmColors } from '#/realm/types';
import { ButtonType } from './ButtonType';
import { Style } from './Style';

export interface ButtonColors {
  background: string;
  border: string;
  caption: string;
}

const plain = (background: string, caption: string): ButtonColors => ({
  background,
  border: background,
  caption,
});

const withBorder: ButtonColors = {
  background: 'transparent',
  border: Style.BUTTON_BORDER_COLOR,
  caption: Style.WHITE_COLOR,
};

export function getButtonColors(type: ButtonType, colors: RealmColors | undefined): ButtonColors {
  const primary = colors?.primary ?? Style.DARK_GREY_COLOR;
  const own = colors?.mobileColors;
  switch (type) {
    case ButtonType.PRIMARY:
      return plain(primary, getTextColorOn(primary));
    case ButtonType.COLOR_MANAGEMENT_PRIMARY:
      return plain(
        own?.primaryCtaDefault || primary,
        own?.primaryCtaDefaultText || Style.WHITE_COLOR,
      );
    case ButtonType.COLOR_MANAGEMENT_SECONDARY:
      return plain(
        own?.secondaryCtaDefault || Style.DARK_GREY_COLOR,
        own?.secondaryCtaDefaultText || Style.WHITE_COLOR,
      );
    case ButtonType.INLINE_FLUSH:
      return plain('transparent', Style.BUTTON_BORDER_COLOR);
    case ButtonType.ICON_PRIMARY:
    case ButtonType.ICON_SECONDARY:
      return withBorder;
    default:
      return plain(Style.DARK_GREY_COLOR, Style.WHITE_COLOR);
  }
}

const DISABLED_DARKENING = 0.86;

export function getDisabledButtonColors(type: ButtonType): ButtonColors {
  const background =
    type === ButtonType.INLINE_FLUSH ? 'transparent' : darken(Style.GREY_COLOR, DISABLED_DARKENING);
  return plain(background, Style.MEDIUM_GREY_COLOR);
}

/** For a disabled button on a panel or an image, where the default grey disappears. */
export const DISABLED_ON_PANEL = {
  backgroundColor: hexToRGBA(Style.WHITE_COLOR, 0.1),
  borderColor: 'transparent',
};

/** The icon colour of an icon-only button. */
export function getIconFillColor(type: ButtonType, colors: RealmColors | undefined): string {
  const own = colors?.mobileColors;
  if (type === ButtonType.COLOR_MANAGEMENT_PRIMARY) {
    return own?.primaryCtaDefaultText || Style.WHITE_COLOR;
  }
  if (type === ButtonType.COLOR_MANAGEMENT_SECONDARY) {
    return own?.secondaryCtaDefaultText || Style.WHITE_COLOR;
  }
  return Style.DEFAULT_ICON_COLOR;
}
