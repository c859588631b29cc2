import type { ScreenOptions, TransitionAnimation } from '../types';
import { Scene } from './Scene';
import { createKey, type ScreenInstance } from './ScreenInstance';

/** A stack's transition from one top screen to the next. */
export interface Transition {
  kind: 'push' | 'pop' | 'replace';
  entering: ScreenInstance;
  leaving: ScreenInstance;
  /** The leaving screen was the first in the stack. */
  isLeavingFirst: boolean;
  animation?: TransitionAnimation;
}

export interface StackState {
  /** Bottom to top. */
  screens: readonly ScreenInstance[];
  /**
   * Until the transition ends, the leaving screen is rendered even if it is no longer in the stack.
   */
  transition?: Transition;
}

interface StackSettings {
  id?: string;
  /** Apply to every screen in the stack; a screen's own options take precedence. */
  options?: ScreenOptions;
  /** The single component of a root without a stack: nothing can be pushed on it. */
  isFixed?: boolean;
  /** Its screens are shown with a tab bar. */
  isInTabs?: boolean;
}

export class Stack extends Scene<StackState> {
  readonly key = createKey();
  readonly id: string;
  readonly options: ScreenOptions;
  readonly isFixed: boolean;
  readonly isInTabs: boolean;

  constructor({ id, options = {}, isFixed = false, isInTabs = false }: StackSettings) {
    super({ screens: [] });
    this.id = id ?? this.key;
    this.options = options;
    this.isFixed = isFixed;
    this.isInTabs = isInTabs;
  }

  get screens(): readonly ScreenInstance[] {
    return this.get().screens;
  }

  get top(): ScreenInstance | undefined {
    return this.screens.at(-1);
  }

  go(
    screens: readonly ScreenInstance[],
    kind: Transition['kind'],
    animation?: TransitionAnimation,
  ): Promise<void> {
    const leaving = this.top;
    const entering = screens.at(-1);
    if (!leaving || !entering || leaving === entering) return this.show({ screens });
    const isLeavingFirst = this.screens.length === 1;
    const transition = { kind, entering, leaving, isLeavingFirst, animation };
    return this.pass({ screens, transition }, { screens });
  }
}
