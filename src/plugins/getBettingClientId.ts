import { DependencyManager } from '#/realm/DependencyManager';

/** Undefined unless the realm offers betting. Read at each call: the realm is replaced after start. */
export function getBettingClientId(): string | undefined {
  const { emBetClientId, enableEmBet } = DependencyManager.getInstance()?.appSettings ?? {};
  const isEnabled = enableEmBet === true || enableEmBet === 'ENABLED';
  return (isEnabled && emBetClientId) || undefined;
}
