import { store } from '#/base/store';
import { callConfirmLanguageChangeAlert } from '#/components/alerts/alerts';
import { getLabel, hasLabel } from '#/labels/getLabel';
import { LABELS } from '#/labels/LABELS';
import { LanguageSelectors } from '#/labels/language/selectors';
import {
  transformLocalesToActionSheetOptions,
  transformRealmLanguagesToActionSheetOptions,
} from '#/labels/languageOptions';
import { DependencyManager } from '#/realm/DependencyManager';
import { SubtitlePreferenceMode } from '#/realm/vocabulary';
import { isGuest } from '#/session/isGuest';
import {
  type PreferencesData,
  type PreferencesItemRecord,
  PreferencesItemType,
  type PreferencesOption,
} from './types';

type Item = PreferencesItemRecord | undefined;

/** A selection is shown only with at least two options. */
const MIN_OPTIONS = 2;

/** Falls back to the realm's languages when no specific locales are configured. */
const getLanguageOptions = (locales?: readonly string[]): PreferencesOption[] =>
  transformLocalesToActionSheetOptions(locales) ?? transformRealmLanguagesToActionSheetOptions();

/** With smart subtitles the user doesn't choose a subtitle language. */
function shouldHideSubtitleLanguage({ subtitlePreferenceMode }: PreferencesData): boolean {
  const mode = DependencyManager.getRealmData()?.subtitlePreferenceMode;
  if (mode === SubtitlePreferenceMode.SMART) return true;
  return mode === SubtitlePreferenceMode.SMART_OPT_IN && subtitlePreferenceMode === true;
}

export const languageItems = {
  getApplicationTextLanguageItem(): Item {
    const options = transformRealmLanguagesToActionSheetOptions();
    if (options.length < MIN_OPTIONS) return undefined;
    return {
      id: 'language',
      type: PreferencesItemType.SELECTION,
      title: getLabel(LABELS.applicationText),
      actionSheetTitle: getLabel(LABELS.chooseLanguage),
      options,
      value: LanguageSelectors.getLanguage(store.getState()),
      onItemInteraction: (_item, locale) => callConfirmLanguageChangeAlert(String(locale)),
    };
  },

  getAudioLanguageItem(): Item {
    const options = getLanguageOptions(DependencyManager.getRealmData()?.audioLanguages);
    if (options.length < MIN_OPTIONS) return undefined;
    return {
      id: 'audioLanguage',
      type: PreferencesItemType.SELECTION,
      title: getLabel(LABELS.audio),
      actionSheetTitle: getLabel(LABELS.chooseAudioLanguage),
      options,
    };
  },

  getSubtitleLanguageItem(): Item {
    const options = getLanguageOptions(DependencyManager.getRealmData()?.subtitleLanguages);
    if (options.length < MIN_OPTIONS) return undefined;
    return {
      id: 'subTitleLanguage',
      type: PreferencesItemType.SELECTION,
      title: getLabel(LABELS.subtitle),
      actionSheetTitle: getLabel(LABELS.chooseSubtitleLanguage),
      options: [{ label: getLabel(LABELS.off), value: '' }, ...options],
      value: '',
      hidden: shouldHideSubtitleLanguage,
    };
  },

  getSmartSubtitlesItem(): Item {
    const mode = DependencyManager.getRealmData()?.subtitlePreferenceMode;
    if (isGuest() || mode !== SubtitlePreferenceMode.SMART_OPT_IN) return undefined;
    const title = LABELS.enableSmartSubtitles;
    return {
      id: 'subtitlePreferenceMode',
      type: PreferencesItemType.SWITCH,
      title: hasLabel(title) ? getLabel(title) : 'Smart Subtitles',
    };
  },
};
