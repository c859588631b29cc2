import { AvailabilityState } from '#/realm/vocabulary';
import type { AnalyticsEventOverride } from './types';

/** Knows under which name each event is sent; the table is fixed when the provider is built. */
export class AnalyticsProviderCommon {
  readonly #overrides: Map<string, AnalyticsEventOverride>;

  constructor(overrides?: AnalyticsEventOverride[] | null) {
    this.#overrides = new Map(overrides?.map(override => [override.name, override]));
  }

  /** Nothing for an event that is switched off. */
  getEventOverrideName(event: string): string | undefined {
    const override = this.#overrides.get(event);
    if (override?.status === AvailabilityState.DISABLED) return undefined;
    return override?.overrideName || event;
  }

  checkIfItsOverridden(event: string): boolean {
    const override = this.#overrides.get(event);
    return override?.status === AvailabilityState.ENABLED && !!override.overrideName;
  }
}
