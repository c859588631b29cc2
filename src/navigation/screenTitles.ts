import { store } from '#/base/store';
import { decodeIfEncoded } from '#/content/endpoints';
import { isContentSectionLink } from '#/content/vocabulary';
import { MenuSelectors } from '#/flows/menu/selectors';
import { getLabel, hasLabel } from '#/labels/getLabel';

/** The top bar title for a screen or content section of which only the name is known. */
export const getScreenTitle = (name: string): string => (hasLabel(name) ? getLabel(name) : name);

/** A section takes the title of the menu item or card that links to it. */
export function getSectionTitle(section: string): string {
  const state = store.getState();
  const name = decodeIfEncoded(section);
  const menuItems = MenuSelectors.getState(state).menus?.flatMap(({ items }) => items);
  const menuItem = menuItems?.find(({ data }) => data.section === name);
  const card = Object.values(state.content.contents).find(
    record => isContentSectionLink(record) && record.sectionName === name,
  );
  return menuItem?.title || card?.title?.trim() || getScreenTitle(name);
}
