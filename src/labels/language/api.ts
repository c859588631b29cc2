import { buildConfig } from '#/base/buildConfig';
import { http } from '#/realm/DependencyManager';
import type { LabelBundle } from './types';

export const LanguageApi = {
  /** The API picks the language from a header sent with every request. */
  getTranslations: async (): Promise<LabelBundle | undefined> => {
    const { parsedData } = await http().get<LabelBundle | undefined>(
      `/label/${buildConfig.NORV_REALM}`,
    );
    return parsedData;
  },
};
