import { Scene } from './Scene';
import type { Stack } from './Stack';

export interface TabsPicture {
  selected: number;
  /** A tab is drawn from its first selection on. */
  opened: ReadonlySet<Stack>;
}

export class Tabs extends Scene<TabsPicture> {
  readonly id: string;
  readonly stacks: readonly Stack[];

  constructor(id: string, stacks: readonly Stack[]) {
    super({ selected: -1, opened: new Set() });
    this.id = id;
    this.stacks = stacks;
  }

  get stack(): Stack | undefined {
    return this.stacks[this.get().selected];
  }

  select(selected: number, stack: Stack): Promise<void> {
    return this.show({ selected, opened: new Set([...this.get().opened, stack]) });
  }
}
