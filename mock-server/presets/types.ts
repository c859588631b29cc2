import type { RealmDataRaw } from '#/realm/types';
import type { MenuEntry, MenuName } from '../menus/menus';
import type { RealmId } from '../realms/realmIds';

/** A named configuration on top of a realm, which makes features reachable that it switches off. */
export interface Preset {
  /** One line, shown when the presets are listed. */
  description: string;
  /** Returns the realm's settings document with the preset's changes. */
  document?(document: RealmDataRaw, context: { origin: string; realm: RealmId }): RealmDataRaw;
  /** Returns a menu's entries with the preset's changes. */
  menus?: Partial<Record<MenuName, (entries: MenuEntry[]) => MenuEntry[]>>;
  /** Build settings that belong to the preset, by environment variable. */
  build?: Record<string, string>;
  /** Left out of `everything`, because it conflicts with another preset or blocks the first screen. */
  isExclusive?: boolean;
}
