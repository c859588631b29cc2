import { settings } from '#/platform/settings';
import { getFontName } from '../getLanguageFont';
import type { RealmFonts } from '../types';

type Role = 'primary' | 'primaryBold' | 'secondary' | 'secondaryBold' | 'tertiary' | 'tertiaryBold';

/** Builds a theme's fonts from files hosted with the platform's shared web assets. */
export function getThemeFonts(files: Record<Role, string>): Required<RealmFonts> {
  const fonts: Record<string, string> = {};
  for (const [role, file] of Object.entries(files)) {
    const url = `${settings.assetsRoot}/fonts/${file}.ttf`;
    fonts[`${role}Url`] = url;
    fonts[`${role}Name`] = getFontName(url) ?? file;
  }
  return fonts as Required<RealmFonts>;
}
