import { http } from '#/realm/DependencyManager';
import { parseMenus } from './transformers';
import type { LegacyMenuItem, MenuTargetPlatform, NavigationMenu } from './types';

export const MenuApi = {
  get: async (deviceType: MenuTargetPlatform): Promise<NavigationMenu[]> => {
    const { parsedData } = await http().get(`/navigation/menu/${deviceType}`);
    const menus = parseMenus(parsedData);
    // Treating this response as a success would erase the persisted menus.
    if (!menus) throw new Error('The response has no menus');
    return menus;
  },

  getLegacy: async (): Promise<LegacyMenuItem[]> => {
    const { parsedData } = await http().get<LegacyMenuItem[]>('/menu-items');
    return parsedData;
  },
};
