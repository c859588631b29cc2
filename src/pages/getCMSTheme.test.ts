import { builtInRealm } from '#/realm/documents/builtInRealm';
import { clientTheme } from '#/realm/theme/clientTheme';
import { transform } from '#/realm/transformRealm';
import { getCMSTheme } from './getCMSTheme';

const realm = transform(builtInRealm, clientTheme, 'en_US');
const { colors } = realm.theme;
const mobileColors = {
  ...colors.mobileColors,
  primaryCtaDefault: '#123456',
  secondaryCtaDefault: '#654321',
};

it.each([
  [false, colors.primary, 'transparent'],
  [true, '#123456', '#654321'],
])(
  'uses the button colours of the realm when enabled (%s)',
  (realmColorsEnabled, primary, secondary) => {
    const theme = getCMSTheme({
      ...realm,
      settings: { ...realm.settings, realmColorsEnabled },
      theme: { ...realm.theme, colors: { ...colors, mobileColors } },
    });
    expect(theme.colors).toMatchObject({
      primaryCtaDefault: primary,
      secondaryCtaDefault: secondary,
    });
    // The UI kit's colours are replaced entirely; everything else is kept.
    expect(theme.colors.pillCtaDefault).toBeUndefined();
    expect(theme).toMatchObject({
      gap: 20,
      pillCtaFontSize: 16,
      viewport: 'mobile',
      direction: 'ltr',
    });
  },
);
