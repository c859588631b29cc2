import { Scene } from './Scene';
import type { ScreenInstance } from './ScreenInstance';
import type { Stack } from './Stack';

export interface TabsState {
  selected: number;
  /** Tabs are rendered lazily, from their first selection on. */
  opened: ReadonlySet<Stack>;
}

export class Tabs extends Scene<TabsState> {
  readonly id: string;
  readonly stacks: readonly Stack[];
  /**
   * The initial screens, which provide the tabs' titles and icons even after a stack's screens are
   * replaced.
   */
  readonly homes: readonly (ScreenInstance | undefined)[];

  constructor(id: string, stacks: readonly Stack[]) {
    super({ selected: -1, opened: new Set() });
    this.id = id;
    this.stacks = stacks;
    this.homes = stacks.map(({ screens }) => screens[0]);
  }

  get stack(): Stack | undefined {
    return this.stacks[this.get().selected];
  }

  select(selected: number, stack: Stack): Promise<void> {
    return this.show({ selected, opened: new Set([...this.get().opened, stack]) });
  }
}
