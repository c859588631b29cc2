import type { NavigationMenuItem } from '#/flows/menu/types';
import { Preferences } from '#/profiles/preferences/Preferences';
import { type PreferencesItemRecord, PreferencesItemType } from '#/profiles/preferences/types';
import { handleMenuItemPress } from './handleMenuItemPress';

interface MenuPreferencesProps {
  items: NavigationMenuItem[];
  componentId: string;
}

/** The menu's items as navigation rows, featured items first. */
export function MenuPreferences({ items, componentId }: MenuPreferencesProps) {
  const toRow = ({ title, type, data, style }: NavigationMenuItem): PreferencesItemRecord => ({
    featured: style?.featured,
    id: title,
    title,
    type: PreferencesItemType.NAVIGATION,
    onItemInteraction: () => handleMenuItemPress({ ...data, title, type }, componentId),
  });
  const isFeatured = (item: NavigationMenuItem) => item.style?.featured === true;
  return (
    <Preferences
      groups={[
        { id: 'featured', items: items.filter(isFeatured).map(toRow) },
        { id: 'default', items: items.filter(item => !isFeatured(item)).map(toRow) },
      ]}
      onInteraction={(item, value) => item.onItemInteraction?.(item, value, { componentId })}
    />
  );
}
