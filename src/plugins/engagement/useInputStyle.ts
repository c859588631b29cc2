import type { TextStyle } from 'react-native';
import { useSelector } from 'react-redux';
import { LanguageSelectors } from '#/labels/language/selectors';
import { hexToRGBA } from '#/lib/colors/hexToRGBA';
import { MAX_FONT_SCALE } from '#/text/FontScaleContext';
import { useRealm } from '#/theme/RealmContext';
import { Style } from '#/theme/Style';
import { useLLTheme } from './themeStore';

/** The look of the chat's and the widgets' text inputs. */
export function useInputStyle(backgroundColor: string) {
  const { text } = useLLTheme();
  const isRTL = useSelector(LanguageSelectors.getIsRTL);
  const style: TextStyle = {
    minWidth: 0,
    minHeight: 44,
    paddingVertical: 0,
    paddingHorizontal: Style.GUTTER_SMALL,
    borderWidth: 1,
    borderColor: hexToRGBA(text, 0.2),
    borderRadius: Style.BORDER_RADIUS_L,
    backgroundColor,
    color: text,
    fontFamily: useRealm()?.theme.fonts.secondaryName,
    // Mobile browsers zoom in on a smaller input.
    fontSize: Style.FONT_SIZE,
    ...(isRTL && { textAlign: 'right', writingDirection: 'rtl' }),
  };
  return {
    style,
    placeholderTextColor: hexToRGBA(text, 0.55),
    maxFontSizeMultiplier: MAX_FONT_SCALE,
  };
}
