import { Scene } from './Scene';
import type { ScreenInstance } from './ScreenInstance';
import type { Stack } from './Stack';

export interface TabsPicture {
  selected: number;
  /** A tab is drawn from its first selection on. */
  opened: ReadonlySet<Stack>;
}

export class Tabs extends Scene<TabsPicture> {
  readonly id: string;
  readonly stacks: readonly Stack[];
  /** The screens that gave the tabs their names and pictures, also when their stacks hold others by now. */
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
