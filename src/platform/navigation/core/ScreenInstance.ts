import { Observable } from '#/lib/Observable';
import type { ComponentLayout, HostProps, ScreenOptions, ScreenProps } from '../types';
import { mergeOptions } from './mergeOptions';
import type { Stack } from './Stack';

let count = 0;
/**
 * Unique for the life of the process, unlike the app's ids, which are reused with every new root.
 */
export const createKey = (): string => `hosted-${++count}`;

/** React reserves `key` and `ref`; a prop with either name could make it throw. */
export function withoutReserved({ key: _key, ref: _ref, ...props }: ScreenProps): ScreenProps {
  return props;
}

/** A component shown by the host: a screen, the side menu or an overlay. */
export class ScreenInstance {
  readonly key = createKey();
  readonly id: string;
  readonly name: string;
  readonly props: Observable<ScreenProps>;
  /** The currently resolved options. */
  readonly options: Observable<ScreenOptions>;
  /** The parent stack. */
  readonly stack?: Stack;
  private statics?: ScreenOptions;
  private given: ScreenOptions;

  constructor(layout: ComponentLayout, defaults: ScreenOptions, stack?: Stack) {
    this.id = layout.id ?? this.key;
    this.name = layout.name;
    this.stack = stack;
    this.given = mergeOptions({}, layout.options);
    this.props = new Observable(withoutReserved(layout.passProps ?? {}));
    this.options = new Observable({});
    this.applyDefaults(defaults);
  }

  get hostProps(): HostProps {
    return { componentId: this.id, componentName: this.name };
  }

  /** The component's own options, without the defaults. */
  get own(): ScreenOptions {
    return mergeOptions(this.statics ?? {}, this.given);
  }

  /** Reads the component's static options once, before it is first shown. */
  create(
    readOptions: (name: string, props: ScreenProps & HostProps) => ScreenOptions,
    defaults: ScreenOptions,
  ): void {
    if (this.statics) return;
    this.statics = readOptions(this.name, { ...this.props.get(), ...this.hostProps });
    this.applyDefaults(defaults);
  }

  applyDefaults(defaults: ScreenOptions): void {
    const general = mergeOptions(defaults, this.stack?.options);
    this.options.set(mergeOptions(mergeOptions(general, this.statics), this.given));
  }

  mergeOptions(options: ScreenOptions): void {
    this.given = mergeOptions(this.given, options);
    this.options.set(mergeOptions(this.options.get(), options));
  }

  /** Re-renders the component even if the values are equal. */
  mergeProps(props: ScreenProps): void {
    this.props.set({ ...this.props.get(), ...withoutReserved(props) });
  }
}
