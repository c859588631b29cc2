/** The kinds of content the player sidebar can show. */
export const SidebarType = {
  ANNOTATIONS: 'annotations',
  EXTERNAL_EPG: 'externalEPG',
  FIGHT_CARD: 'fightCard',
  /** Rendered natively, not by the app. */
  NATIVE: 'native',
  PLUGIN: 'plugin',
  VERTICAL_EPG: 'epgVertical',
} as const;
export type SidebarType = (typeof SidebarType)[keyof typeof SidebarType];
