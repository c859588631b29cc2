import type { AnimatedHeroEntityType } from '#/content/pageVocabulary';
import { AnimatedHeroEntityType as EntityType } from '#/content/pageVocabulary';
import type { ContentId } from '#/content/types';

interface AnimatedHeroEntry {
  entityId: ContentId;
  entityType: AnimatedHeroEntityType | (string & {});
  /** Where the viewer last was in it, as the player reports positions. */
  progress?: number;
  isPlaying?: boolean;
}

type AnimatedBackgroundRecord = Partial<Pick<AnimatedHeroEntry, 'entityId' | 'entityType'>>;

const EMPTY_IDS: unknown[] = [undefined, null, ''];

/**
 * What has been previewed behind a hero since the start, so that its full playback goes on where the
 * preview stood. The player keeps the positions up to date.
 */
export class AnimatedHeroState {
  private static readonly animatedHeroes = new Map<string, AnimatedHeroEntry>();

  static getAnimatedHero(id?: ContentId | null): AnimatedHeroEntry | undefined {
    return AnimatedHeroState.animatedHeroes.get(String(id));
  }

  /** A preview that begins anew forgets the last one's position. */
  static setAnimatedHero({ entityId, entityType }: AnimatedBackgroundRecord): void {
    if (!entityId || !entityType) return;
    AnimatedHeroState.animatedHeroes.set(String(entityId), { entityId, entityType });
  }

  static isAnimatedHero(id?: ContentId | null): boolean {
    return !EMPTY_IDS.includes(id) && AnimatedHeroState.getAnimatedHero(id) !== undefined;
  }

  /** Live previews have no position to go on from. */
  static getProgress(id?: ContentId | null): number | undefined {
    const hero = AnimatedHeroState.getAnimatedHero(id);
    return hero?.entityType === EntityType.LIVE ? undefined : hero?.progress;
  }

  static setProgess(id: ContentId | null | undefined, progress: number): void {
    const hero = AnimatedHeroState.getAnimatedHero(id);
    if (hero) hero.progress = progress;
  }

  static isPlaying(id?: ContentId | null): boolean | undefined {
    return AnimatedHeroState.getAnimatedHero(id)?.isPlaying;
  }

  static setPlaying(id: ContentId | null | undefined, isPlaying: boolean): void {
    const hero = AnimatedHeroState.getAnimatedHero(id);
    if (hero) hero.isPlaying = isPlaying;
  }
}
