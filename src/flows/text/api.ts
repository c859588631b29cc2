import { http } from '#/realm/DependencyManager';
import type { TextRequest, TextResponse } from './types';

export const TextApi = {
  get: async (request: TextRequest): Promise<TextResponse> => {
    const { parsedData } = await http().post<TextResponse>('/texts', { body: request });
    return parsedData;
  },
};
