import { createVantorDocument } from './documents/vantor';
import { clientTheme } from './theme/clientTheme';
import { transform } from './transformRealm';
import type { RealmDataRaw } from './types';

const bare: RealmDataRaw = { realm: 'qor.test', realmLanguages: [], settings: {} };
const { colors } = clientTheme;
/** The theme's second button is white, and so is its text. */
const mobileColors = { ...colors.mobileColors, secondaryCtaDefaultText: '#000000' };

const transformBare = (changes: Partial<RealmDataRaw> = {}) =>
  transform({ ...bare, ...changes }, clientTheme, 'en_US');

it('transforms the built-in document', () => {
  const document = createVantorDocument({ assetsRoot: 'https://assets.vantor.example' });
  const record = transform(document, clientTheme, 'en-US');

  expect(record.name).toBe('qor.vantor');
  expect(record.appSettings.tvos).toBe(record.appSettings.ios);
  expect(record.appSettings.android_tv).toBe(record.appSettings.android);
  expect(record.appSettings.fire_tablet).toEqual({});
  expect(record.settings).toMatchObject({
    allowSelfRegistration: true,
    cardStyle: 'SMALL',
    fullGuestAccess: 'ALLOWED',
    redirectOnSplashScreenUrl: 'https://www.vantor.example/welcome',
    signUpWithConsent: true,
    watermarkPosition: 'TOP_LEFT',
  });
  expect(record.theme.positions.navbar).toBe('TOP_LEFT');
  expect(record.theme.images.logo).toBe(document.settings.LOGO);
});

it('fills in defaults for what a document omits', () => {
  const { appSettings, settings, theme } = transformBare();
  expect(Object.keys(appSettings)).toHaveLength(18);
  expect(settings).toMatchObject({
    cardStyle: 'REGULAR',
    pinLoginMode: 'PIN_AND_QRCODE',
    posterCardAspectRatio: '5:7',
    realmColorsEnabled: false,
  });
  expect(theme.colors).toEqual({
    ...colors,
    // Taken from the button's colour, not its text colour.
    secondaryCtaDefaultText: colors.secondaryCtaDefault,
    mobileColors,
  });
});

it('uses a base colour of the document for the colours derived from it', () => {
  const settings = {
    PRIMARY_COLOR: '#111111',
    SECONDARY_COLOR: '#222222',
    SPLASH_BG_COLOR: '#333333',
  };
  expect(transformBare({ settings }).theme.colors).toMatchObject({
    primary: '#111111',
    primaryCtaDefault: '#111111',
    primaryCtaHover: '#111111',
    primaryCtaDefaultText: colors.primaryCtaDefaultText,
    secondaryCtaDefault: '#222222',
    secondaryCtaDefaultText: '#222222',
    splashBackground: '#333333',
    mobileColors,
  });
});

type Settings = Record<string, string>;
const INK = '#101418';
const AMBER = '#ffb81c';

it.each<[string, Settings, Settings, string, string]>([
  ['readable text colours', { PRIMARY_CTA_DEFAULT_COLOUR: AMBER }, {}, '#000000', '#000000'],
  ["the theme's, if readable", { SECONDARY_CTA_DEFAULT_COLOUR: INK }, {}, '#ffffff', '#ffffff'],
  [
    'white text on a translucent button',
    { SECONDARY_CTA_DEFAULT_COLOUR: 'rgba(255, 255, 255, 0.12)' },
    {},
    '#ffffff',
    '#ffffff',
  ],
  [
    "the client's own, readable or not",
    {
      PRIMARY_CTA_DEFAULT_COLOUR: AMBER,
      PRIMARY_CTA_DEFAULT_TEXT_COLOUR: '#fff0c0',
      SECONDARY_CTA_DEFAULT_TEXT_COLOUR: '#777777',
    },
    {},
    '#fff0c0',
    '#777777',
  ],
  [
    "the client's for all platforms",
    {},
    { SECONDARY_CTA_DEFAULT_TEXT_COLOUR: INK },
    '#ffffff',
    INK,
  ],
  [
    'no colour of another button',
    {},
    { SECONDARY_CTA_DEFAULT_COLOUR: INK, SECONDARY_CTA_DEFAULT_TEXT_COLOUR: '#f5f7fa' },
    '#ffffff',
    '#000000',
  ],
])("the phones' buttons have %s", (_case, iosSettings, settings, primary, secondary) => {
  const { theme } = transformBare({ iosSettings, settings });
  expect(theme.colors.mobileColors).toMatchObject({
    primaryCtaDefaultText: primary,
    secondaryCtaDefaultText: secondary,
  });
});

it.each([
  ['true', true],
  ['TRUE', false],
  ['false', false],
  [true, true],
  [undefined, undefined],
])('parses the cookie banner flag %p as %p', (WITH_COOKIE_BANNER, expected) => {
  const settings = { WITH_COOKIE_BANNER } as RealmDataRaw['settings'];
  expect(transformBare({ settings }).settings.withCookieBanner).toBe(expected);
});
