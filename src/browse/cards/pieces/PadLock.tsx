import { AccessTypes } from '#/content/vocabulary';
import { getLabel } from '#/labels/getLabel';
import { LABELS } from '#/labels/LABELS';
import { CardIcon, type CardIconProps } from './CardIcon';

interface PadLockProps extends Omit<CardIconProps, 'icon' | 'accessibilityLabel'> {
  accessLevel?: string;
}

/** Blocked regions have none: their cards tell who shows the event there. */
const LOCKS = new Map<string | undefined, string>([
  [AccessTypes.DENIED, 'Lock'],
  [AccessTypes.GRANTED_ON_SIGN_IN, 'SignInLock'],
]);

export const isLocked = (accessLevel?: string): boolean => LOCKS.has(accessLevel);

/** The lock on what the viewer can't play yet. */
export function PadLock({ accessLevel, ...iconProps }: PadLockProps) {
  const icon = LOCKS.get(accessLevel);
  if (!icon) return null;
  return (
    <CardIcon {...iconProps} accessibilityLabel={getLabel(LABELS.contentLocked)} icon={icon} />
  );
}
