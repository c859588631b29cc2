import type { AnimatedHeroEntityType } from '#/content/pageVocabulary';
import { AnimatedHeroEntityType as EntityType } from '#/content/pageVocabulary';
import type { ContentId } from '#/content/types';

interface AnimatedHeroEntry {
  entityId: ContentId;
  entityType: AnimatedHeroEntityType | (string & {});
  /** The last playback position reported by the player. */
  progress?: number;
  isPlaying?: boolean;
}

type AnimatedBackgroundRecord = Partial<Pick<AnimatedHeroEntry, 'entityId' | 'entityType'>>;

const EMPTY_IDS: unknown[] = [undefined, null, ''];

/**
 * Tracks the content previewed in heroes since launch, so that full playback resumes from the
 * preview's position. The player updates the positions.
 */
export class AnimatedHeroState {
  private static readonly animatedHeroes = new Map<string, AnimatedHeroEntry>();

  static clear(): void {
    AnimatedHeroState.animatedHeroes.clear();
  }

  static getAnimatedHero(id?: ContentId | null): AnimatedHeroEntry | undefined {
    return AnimatedHeroState.animatedHeroes.get(String(id));
  }

  /** Restarting a preview discards its previous position. */
  static setAnimatedHero({ entityId, entityType }: AnimatedBackgroundRecord): void {
    if (!entityId || !entityType) return;
    AnimatedHeroState.animatedHeroes.set(String(entityId), { entityId, entityType });
  }

  static isAnimatedHero(id?: ContentId | null): boolean {
    return !EMPTY_IDS.includes(id) && AnimatedHeroState.getAnimatedHero(id) !== undefined;
  }

  /** Live previews have no resume position. */
  static getProgress(id?: ContentId | null): number | undefined {
    const hero = AnimatedHeroState.getAnimatedHero(id);
    return hero?.entityType === EntityType.LIVE ? undefined : hero?.progress;
  }

  static setProgress(id: ContentId | null | undefined, progress: number): void {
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
