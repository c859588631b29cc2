import type { UserPreferenceRecord } from '#/profiles/account/types';
import { DependencyManager } from '#/realm/DependencyManager';
import { SubtitlePreferenceMode } from '#/realm/vocabulary';
import type { SmartSubtitleMapping, SmartSubtitles } from './types';

interface SmartSubtitleConfig {
  isSmartSubtitlesEnabled: boolean;
  smartSubtitleMapping?: SmartSubtitleMapping;
}

function isEnabled(preferences: UserPreferenceRecord): boolean {
  const mode = DependencyManager.getRealmData()?.subtitlePreferenceMode;
  if (mode !== SubtitlePreferenceMode.SMART_OPT_IN) return mode === SubtitlePreferenceMode.SMART;
  return preferences.subtitlePreferenceMode === SubtitlePreferenceMode.SMART;
}

/** The preference is stored as JSON; an invalid value counts as unset. */
function parseMapping(text: unknown): SmartSubtitleMapping | undefined {
  try {
    const mapping: unknown = JSON.parse(String(text));
    const isMapping = typeof mapping === 'object' && mapping !== null;
    return isMapping && Object.values(mapping).every(Array.isArray)
      ? (mapping as SmartSubtitleMapping)
      : undefined;
  } catch {
    return undefined;
  }
}

export function getSmartSubtitleConfig(preferences: UserPreferenceRecord): SmartSubtitleConfig {
  const { subtitlePreferenceMap } = preferences;
  const isSmartSubtitlesEnabled = isEnabled(preferences);
  return {
    isSmartSubtitlesEnabled,
    smartSubtitleMapping:
      isSmartSubtitlesEnabled && subtitlePreferenceMap
        ? parseMapping(subtitlePreferenceMap)
        : undefined,
  };
}

export const convertMappingToPlayerFormat = (mapping: SmartSubtitleMapping): SmartSubtitles[] =>
  Object.entries(mapping).map(([code, choices]) => ({
    audioLanguage: { code },
    preferredSubtitleLanguages: choices.map(({ lang, kind }) => ({ code: lang, kind })),
  }));

export const convertPlayerFormatToMapping = (list: SmartSubtitles[]): SmartSubtitleMapping =>
  Object.fromEntries(
    list.map(({ audioLanguage, preferredSubtitleLanguages }) => [
      audioLanguage.code,
      preferredSubtitleLanguages.map(({ code, kind }) => ({ lang: code, kind })),
    ]),
  );
