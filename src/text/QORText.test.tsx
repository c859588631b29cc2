import { screen } from '@testing-library/react-native';
import { StyleSheet } from 'react-native';
import { DeviceInfo } from '#/base/DeviceInfo';
import { LanguageActions } from '#/labels/language/actions';
import { textDirection } from '#/platform/textDirection';
import { DependencyManager } from '#/realm/DependencyManager';
import { setupTestApp } from '#/testing/setupTestApp';
import { QORText, type QORTextProps } from './QORText';
import { fixFontCropping } from './rtlText';

const WORD = 'Fight';

let isRTL = false;
jest.spyOn(textDirection, 'isRTL', 'get').mockImplementation(() => isRTL);
beforeEach(() => {
  isRTL = false;
});

function renderText(props: QORTextProps, textTransformation?: string) {
  const app = setupTestApp();
  Object.assign(DependencyManager.getRealmData()?.settings ?? {}, { textTransformation });
  app.render(
    <QORText testID="text" {...props}>
      {WORD}
    </QORText>,
  );
  const { maxFontSizeMultiplier, style } = screen.getByTestId('text').props;
  return { maxFontSizeMultiplier, style: StyleSheet.flatten(style) };
}

it.each([
  ['capitals unless the realm says otherwise', true, undefined, 'uppercase'],
  ['capitals where the realm leaves it to the application', true, 'AUTO', 'uppercase'],
  ['the text as written where the realm wants it so', true, 'NONE', 'lowercase'],
  ['the text as written for an unknown transformation', true, '', 'lowercase'],
  ['the text as written where the caller does not allow it', false, 'AUTO', 'lowercase'],
])('renders %s', (_, allowTextTransform, transformation, textTransform) => {
  const style = { textTransform: 'lowercase' } as const;
  const text = renderText({ allowTextTransform, style }, transformation);
  expect(text.style.textTransform).toBe(textTransform);
  expect(screen.getByText('Fight')).toBeTruthy();
});

it.each([
  ['tr_TR', 'en_US', 'Şimdi izle', 'ŞİMDİ İZLE'],
  ['el_GR', 'en_US', 'Τρίτη', 'ΤΡΙΤΗ'],
  ['en_US', 'tr_TR', 'Live', 'LIVE'],
])('uppercases %s by its own rules on a phone set to %s', (language, deviceLocale, text, shown) => {
  jest.replaceProperty(DeviceInfo, 'deviceLocale', deviceLocale);
  const { render, store } = setupTestApp();
  store.dispatch(LanguageActions.setAppLocale({ locale: language }));
  render(<QORText allowTextTransform>{text}</QORText>);
  expect(screen.getByText(shown)).toBeTruthy();
});

it('adds the RTL mark and writing direction in RTL layouts', () => {
  expect(renderText({}).style.writingDirection).toBeUndefined();
  isRTL = true;
  expect(renderText({}).style.writingDirection).toBe('rtl');
  expect(screen.getByText('\u200FFight')).toBeTruthy();
  expect([fixFontCropping('abc'), fixFontCropping('')]).toEqual(['abc\u2009', '']);
});

it('caps font scaling at maxFontSizeMultiplier', () => {
  expect(renderText({}).maxFontSizeMultiplier).toBe(1.1);
  expect(renderText({ maxFontSizeMultiplier: 2 }).maxFontSizeMultiplier).toBe(2);
});
