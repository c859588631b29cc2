import { buildConfig } from '#/base/buildConfig';
import { http } from '#/realm/DependencyManager';
import type { LabelBundle } from './types';

export const LanguageApi = {
  /** The web service chooses the language from the header that every request carries. */
  getTranslations: async (): Promise<LabelBundle | undefined> => {
    const { parsedData } = await http().get<LabelBundle | undefined>(
      `/label/${buildConfig.NORV_REALM}`,
    );
    return parsedData;
  },
};
