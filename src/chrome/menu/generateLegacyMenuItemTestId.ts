import { MenuItemType, type NavigationMenuItem } from '#/flows/menu/types';
import { splitIntoWords } from '#/lib/toCamelCase';

/** Automated runs know the menu's items by these names. */
export function generateLegacyMenuItemTestId(item: NavigationMenuItem): string {
  const target = item['externalDataTable'] as { type?: string } | undefined;
  const type = target ? target.type : item.type;
  const isLegacyLink = target?.type === MenuItemType.OUTBOUND_LINK;
  const name = isLegacyLink ? item['id'] : splitIntoWords(item.title).join('_');
  return `MENU_${type}_${name}`.toUpperCase();
}
