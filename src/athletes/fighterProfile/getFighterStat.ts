import type { ContentId } from '#/content/types';
import { MISSING } from '../format';
import type { Figure } from '../types';
import { FighterStatKey } from '../vocabulary';
import type { FighterViewModel } from './transformFighterStats';

export type SectionName = 'headerData' | 'lastFight' | 'data' | 'stats';

export function getFighterSection<Name extends SectionName>(
  fighters: readonly FighterViewModel[] | undefined,
  id: ContentId | undefined,
  section: Name,
  withExternalIds = false,
): FighterViewModel[Name] | undefined {
  if (id === undefined) return undefined;
  return fighters?.find(({ externalSource, fighterId }) =>
    withExternalIds ? externalSource?.id === id : fighterId === Number(id),
  )?.[section];
}

/** One value of a fighter, or a dash if it is missing. Zero is a value. */
export function getFighterStat(
  fighters: readonly FighterViewModel[] | undefined,
  id: ContentId | undefined,
  section: SectionName,
  key: string,
  withExternalIds = false,
): Figure {
  const values: Record<string, Figure | undefined> =
    getFighterSection(fighters, id, section, withExternalIds) ?? {};
  const value = values[key] ?? '';
  return value === '' && key !== FighterStatKey.STREAK ? MISSING : value;
}
