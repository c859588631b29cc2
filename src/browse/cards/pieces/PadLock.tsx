import { AccessTypes } from '#/content/vocabulary';
import { getLabel } from '#/labels/getLabel';
import { LABELS } from '#/labels/LABELS';
import { CardIcon, type CardIconProps } from './CardIcon';

interface PadLockProps extends Omit<CardIconProps, 'icon' | 'accessibilityLabel'> {
  accessLevel?: string;
}

/** Geo-blocked content has no padlock: its card shows the local broadcaster instead. */
const LOCKS = new Map<string | undefined, string>([
  [AccessTypes.DENIED, 'Lock'],
  [AccessTypes.GRANTED_ON_SIGN_IN, 'SignInLock'],
]);

export const isLocked = (accessLevel?: string): boolean => LOCKS.has(accessLevel);

/** What a screen reader says for the padlock. */
export function getLockLabel(accessLevel?: string): string | undefined {
  if (accessLevel === AccessTypes.DENIED) return getLabel(LABELS.contentLocked);
  if (accessLevel === AccessTypes.GRANTED_ON_SIGN_IN) return getLabel(LABELS.signInToWatch);
  return undefined;
}

/** The padlock on content that the user can't play yet. */
export function PadLock({ accessLevel, ...iconProps }: PadLockProps) {
  const icon = LOCKS.get(accessLevel);
  if (!icon) return null;
  return (
    <CardIcon {...iconProps} accessibilityLabel={getLabel(LABELS.contentLocked)} icon={icon} />
  );
}
