import { encodePathSegment, replaceApiVersion } from '#/content/endpoints';
import { http } from '#/realm/DependencyManager';

export const PluginApi = {
  async get(pluginInstanceId: string): Promise<unknown> {
    const root = replaceApiVersion(http().baseUrl, 'v1');
    return (await http().get(`${root}/plugins/${encodePathSegment(pluginInstanceId)}`)).parsedData;
  },
};
