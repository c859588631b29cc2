import { store } from '#/base/store';
import { decodeIfEncoded } from '#/content/endpoints';
import { isContentSectionLink } from '#/content/vocabulary';
import { MenuSelectors } from '#/flows/menu/selectors';
import { getLabel, hasLabel } from '#/labels/getLabel';

/** What the top bar calls a screen, or a section of content, that nothing but its name is known of. */
export const getScreenTitle = (name: string): string => (hasLabel(name) ? getLabel(name) : name);

/** A section is called what the menu items and the cards that lead to it are called. */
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
