/** What the panel beside the picture shows. */
export const SidebarType = {
  ANNOTATIONS: 'annotations',
  EXTERNAL_EPG: 'externalEPG',
  FIGHT_CARD: 'fightCard',
  /** Drawn by the phone, not by the application. */
  NATIVE: 'native',
  PLUGIN: 'plugin',
  VERTICAL_EPG: 'epgVertical',
} as const;
export type SidebarType = (typeof SidebarType)[keyof typeof SidebarType];
