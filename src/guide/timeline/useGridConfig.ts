import { useMemo } from 'react';
import { useSelector } from 'react-redux';
import { LanguageSelectors } from '#/labels/language/selectors';
import { useSafeAreaInsets } from '#/platform/safeArea';
import { useRealm } from '#/theme/RealmContext';
import { Style } from '#/theme/Style';
import { useBackgroundColor } from '#/theme/useBackgroundColor';
import { customisation } from '../customisation';
import { EPG_DATE_PICKER_HEIGHT } from '../guideSizes';
import type { EPGGridConfig } from './types';

/** The realm's look of a grid, as one stable object for the memoised cells. */
export function useGridConfig(showTimeSelector: boolean): EPGGridConfig {
  const theme = useRealm()?.theme;
  const background = useBackgroundColor();
  const { top } = useSafeAreaInsets();
  const language = useSelector(LanguageSelectors.getLanguage);
  return useMemo(() => {
    const primary = theme?.colors.primary ?? Style.WHITE_COLOR;
    const liveNow = customisation.usePrimaryColorAsLiveIndicator ? primary : '#FF0000';
    return {
      stickyTimeBarOffset: top + Style.NAVI_BAR_HEIGHT,
      showBackToNow: customisation.showBackToNow,
      showContentRating: customisation.showContentRating,
      showPlayIcon: customisation.showPlayIcon,
      isCellDimmingEnabled: true,
      language,
      theme: {
        datePickerHeight: showTimeSelector ? EPG_DATE_PICKER_HEIGHT : 0,
        fonts: {
          primaryFontName: theme?.fonts.primaryName,
          secondaryFontName: theme?.fonts.secondaryName,
          tertiaryFontName: theme?.fonts.tertiaryName,
        },
        colors: { background, primary, liveNow },
      },
    };
  }, [theme, background, language, showTimeSelector, top]);
}
