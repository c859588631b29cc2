import type { RealmDataRaw, RealmFonts, RealmTheme } from './types';

/** The family name under which a font file is registered: its file name without ".ttf". */
export function getFontName(url: string | undefined): string | undefined {
  return url?.slice(url.lastIndexOf('/') + 1).replace('.ttf', '');
}

interface LanguageFontParams {
  realmDataRaw: Pick<RealmDataRaw, 'realmLanguages' | 'settings'> | null | undefined;
  languageCode: string;
  languageRegion: string | undefined;
  theme: Pick<RealmTheme, 'fonts'>;
}

/** A language-specific font is used for both regular and bold text. */
export function getLanguageFont(props: LanguageFontParams): RealmFonts {
  const { realmDataRaw, languageCode, languageRegion, theme } = props;
  const own = realmDataRaw?.realmLanguages.find(
    ({ language, region }) => language === languageCode && region === languageRegion,
  );
  const settings = realmDataRaw?.settings;
  const { fonts } = theme;

  const primary = own?.primaryFontUrl;
  const secondary = own?.secondaryFontUrl || primary;
  const tertiary = own?.tertiaryFontUrl || secondary;

  const primaryUrl = primary || settings?.PRIMARY_FONT_URL || fonts.primaryUrl;
  const primaryBoldUrl = primary || settings?.PRIMARY_BOLD_FONT_URL || fonts.primaryBoldUrl;
  const secondaryUrl = secondary || settings?.SECONDARY_FONT_URL || fonts.secondaryUrl;
  const secondaryBoldUrl = secondary || settings?.SECONDARY_BOLD_FONT_URL || fonts.secondaryBoldUrl;
  const tertiaryUrl = tertiary || settings?.TERTIARY_FONT_URL || fonts.tertiaryUrl;
  const tertiaryBoldUrl = tertiary || settings?.TERTIARY_BOLD_FONT_URL || fonts.tertiaryBoldUrl;

  return {
    primaryUrl,
    primaryName: getFontName(primaryUrl),
    primaryBoldUrl,
    primaryBoldName: getFontName(primaryBoldUrl),
    secondaryUrl,
    secondaryName: getFontName(secondaryUrl),
    secondaryBoldUrl,
    secondaryBoldName: getFontName(secondaryBoldUrl),
    tertiaryUrl,
    tertiaryName: getFontName(tertiaryUrl),
    tertiaryBoldUrl,
    tertiaryBoldName: getFontName(tertiaryBoldUrl),
  };
}
