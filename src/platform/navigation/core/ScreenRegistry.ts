import type { HostProps, ScreenComponent, ScreenOptions, ScreenProps } from '../types';

interface Registration {
  factory: () => ScreenComponent;
  bare: () => ScreenComponent;
  /** Cached, because a new component type would cause a remount. */
  component?: ScreenComponent;
}

/** The app's screen components, by name. */
export class ScreenRegistry {
  private readonly registrations = new Map<string, Registration>();
  ErrorView: ScreenComponent | undefined;

  register(name: string, factory: () => ScreenComponent, bare: () => ScreenComponent): void {
    this.registrations.set(name, { factory, bare });
  }

  check(names: { name: string }[]): void {
    const unknown = names.find(({ name }) => !this.registrations.has(name));
    if (unknown) throw new Error(`No screen is registered as "${unknown.name}"`);
  }

  getComponent(name: string): ScreenComponent | undefined {
    const registration = this.registrations.get(name);
    if (registration) registration.component ??= registration.factory();
    return registration?.component;
  }

  getStaticOptions(name: string, props: ScreenProps & HostProps): ScreenOptions {
    const options = this.registrations.get(name)?.bare().options;
    return (typeof options === 'function' ? options(props) : options) ?? {};
  }
}
