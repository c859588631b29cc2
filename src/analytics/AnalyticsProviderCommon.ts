import { AvailabilityState } from '#/realm/vocabulary';
import type { AnalyticsEventOverride } from './types';

/** Maps events to the names they are sent under; the overrides are fixed at construction. */
export class AnalyticsProviderCommon {
  readonly #overrides: Map<string, AnalyticsEventOverride>;

  constructor(overrides?: AnalyticsEventOverride[] | null) {
    this.#overrides = new Map(overrides?.map(override => [override.name, override]));
  }

  /** Returns undefined for a disabled event. */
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
