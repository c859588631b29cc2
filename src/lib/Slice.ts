/** A value that views follow: whoever follows it is told of each change, and nobody else draws again. */
export class Slice<Value> {
  private readonly followers = new Set<() => void>();
  private value: Value;

  constructor(value: Value) {
    this.value = value;
  }

  get isFollowed(): boolean {
    return this.followers.size > 0;
  }

  readonly get = (): Value => this.value;

  set(value: Value): void {
    if (Object.is(value, this.value)) return;
    this.value = value;
    for (const follower of [...this.followers]) follower();
  }

  readonly follow = (follower: () => void): (() => void) => {
    this.followers.add(follower);
    return () => this.followers.delete(follower);
  };
}
