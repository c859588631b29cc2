import { http } from '#/realm/DependencyManager';
import type { TextAnswer, TextRequest } from './types';

export const TextApi = {
  get: async (request: TextRequest): Promise<TextAnswer> => {
    const { parsedData } = await http().post<TextAnswer>('/texts', { body: request });
    return parsedData;
  },
};
