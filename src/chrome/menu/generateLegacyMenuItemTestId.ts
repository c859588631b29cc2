import { MenuItemType, type NavigationMenuItem } from '#/flows/menu/types';
import { splitIntoWords } from '#/lib/toCamelCase';

/** The test IDs that automated tests use for menu items. */
export function generateLegacyMenuItemTestId(item: NavigationMenuItem): string {
  const target = item['externalDataTable'] as { type?: string } | undefined;
  const type = target ? target.type : item.type;
  const isLegacyLink = target?.type === MenuItemType.OUTBOUND_LINK;
  const name = isLegacyLink ? item['id'] : splitIntoWords(item.title).join('_');
  return `MENU_${type}_${name}`.toUpperCase();
}
