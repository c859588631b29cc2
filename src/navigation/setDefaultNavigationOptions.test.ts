import { dispatch } from '#/base/store';
import { LanguageActions } from '#/labels/language/actions';
import { dialog } from '#/platform/dialog';
import { navigation } from '#/platform/navigation';
import type { ScreenOptions } from '#/platform/navigation/types';
import { textDirection } from '#/platform/textDirection';
import { builtInRealm } from '#/realm/documents/builtInRealm';
import type { RealmTheme } from '#/realm/types';
import { setupTestSession } from '#/testing/setupTestSession';
import { setDefaultNavigationOptions } from './setDefaultNavigationOptions';

const setDefaults = jest.spyOn(navigation, 'setDefaultOptions').mockResolvedValue();

function getDefaults(theme?: object): ScreenOptions {
  setDefaultNavigationOptions(theme as RealmTheme);
  return setDefaults.mock.lastCall?.[0] ?? {};
}

const theme = {
  colors: { background: '#101010', primary: '#ff0000', mobileColors: { menuText: '#eeeeee' } },
  fonts: { primaryName: 'Club', secondaryBoldName: 'ClubBold', secondaryName: 'ClubText' },
};

beforeEach(() => setupTestSession());

it('takes colours and fonts from the theme', () => {
  const setFonts = jest.spyOn(dialog, 'setFonts');
  expect(getDefaults(theme)).toMatchObject({
    statusBar: { backgroundColor: '#101010' },
    layout: { backgroundColor: '#101010', direction: 'ltr', orientation: ['portrait'] },
    topBar: { title: { fontFamily: 'Club' } },
    bottomTab: { fontFamily: 'ClubBold', textColor: '#eeeeee' },
    bottomTabs: { visible: false },
  });
  expect(setFonts).toHaveBeenLastCalledWith({ strong: 'ClubBold', text: 'ClubText' });
});

it('falls back to the built-in realm, then to black', () => {
  const fontUrl = 'https://assets.example/fonts/Own-Bold.ttf';
  const settings = { PRIMARY_FONT_URL: fontUrl, PRIMARY_COLOR: '#00ff00' };
  const built = jest.replaceProperty(builtInRealm, 'settings', settings);
  expect(getDefaults()).toMatchObject({
    statusBar: { backgroundColor: '#000000' },
    topBar: { title: { fontFamily: 'Own-Bold' } },
  });
  built.replaceValue({ ...settings, BG_COLOR: '#202020' });
  expect(getDefaults().layout?.backgroundColor).toBe('#202020');
  // A theme with an empty colour doesn't fall back to the built-in one.
  const colorless = { ...theme, colors: { ...theme.colors, background: '' } };
  expect(getDefaults(colorless).layout?.backgroundColor).toBe('#000000');
  built.restore();
});

it('switches the layout direction for an RTL language', () => {
  const set = jest.spyOn(textDirection, 'set').mockReturnValue();
  dispatch(LanguageActions.setAppLocale({ locale: 'ar' }));
  expect(getDefaults(theme).layout?.direction).toBe('rtl');
  expect(set).toHaveBeenLastCalledWith(true, 'ar');
});
