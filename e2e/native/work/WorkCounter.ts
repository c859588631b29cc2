/** The part of React's tree that shows what a commit did. */
interface Fiber {
  tag: number;
  type: unknown;
  flags: number;
  child: Fiber | null;
  sibling: Fiber | null;
  alternate: Fiber | null;
}

interface DeveloperTools {
  onCommitFiberRoot(id: number, root: { current: Fiber }): void;
}

const PERFORMED_WORK = 1;
const NATIVE_VIEW = 5;
/** Functions, classes, forwarded refs and both kinds of memo. */
const COMPONENTS = new Set([0, 1, 11, 14, 15]);

function getName({ type }: Fiber): string {
  const { displayName, name } = Object(Object(type).type ?? Object(type).render ?? type);
  return displayName || name || 'anonymous';
}

function countViews(first: Fiber | null, name: string, isWithin: boolean): number {
  let count = 0;
  for (let fiber = first; fiber; fiber = fiber.sibling) {
    if (isWithin && fiber.tag === NATIVE_VIEW) count += 1;
    count += countViews(fiber.child, name, isWithin || getName(fiber) === name);
  }
  return count;
}

/** Counts React's commits, and the components that they rendered. */
export class WorkCounter {
  commits = 0;
  private readonly renders = new Map<string, number>();
  private root: { current: Fiber } | undefined;

  constructor() {
    const tools = Object(globalThis).__REACT_DEVTOOLS_GLOBAL_HOOK__ as DeveloperTools;
    const report = tools.onCommitFiberRoot;
    tools.onCommitFiberRoot = (id, root) => {
      report(id, root);
      this.root = root;
      this.commits += 1;
      this.visit(root.current);
    };
  }

  /** The mounted native views of the components with this name. */
  getViews(name: string): number {
    return countViews(this.root?.current ?? null, name, false);
  }

  /** How often the component with this name has rendered, or all of them. */
  getRenders(name?: string): number {
    if (name !== undefined) return this.renders.get(name) ?? 0;
    return [...this.renders.values()].reduce((sum, count) => sum + count, 0);
  }

  reset(): void {
    this.commits = 0;
    this.renders.clear();
  }

  /** Names what rendered most, for the message of a failed test. */
  toString(): string {
    const most = [...this.renders].sort(([, one], [, other]) => other - one).slice(0, 5);
    const names = most.map(([name, count]) => `${name} ${count}`).join(', ');
    return `${this.commits} commits, ${this.getRenders()} renders, mostly of ${names}`;
  }

  private visit(fiber: Fiber): void {
    const { alternate, child, flags, tag } = fiber;
    if (COMPONENTS.has(tag) && flags & PERFORMED_WORK) {
      const name = getName(fiber);
      this.renders.set(name, this.getRenders(name) + 1);
    }
    // The same child means that React has skipped everything below.
    if (alternate?.child === child) return;
    for (let next = child; next; next = next.sibling) this.visit(next);
  }
}
