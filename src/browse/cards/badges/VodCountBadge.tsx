import { Badge } from '#/components/badges/Badge';
import {
  type CountKind,
  getLanguageAppropriateCountLabel,
} from '#/labels/getLanguageAppropriateCountLabel';
import type { CardBadgeProps } from './LiveBadge';

interface VodCountBadgeProps extends CardBadgeProps {
  count?: number;
  /** What is counted; a kind without texts shows nothing. */
  type?: string;
}

/** How much a playlist, a season or a series holds. */
export function VodCountBadge({ count, type, ...props }: VodCountBadgeProps) {
  const text = getLanguageAppropriateCountLabel(type as CountKind, Number(count));
  return text ? <Badge {...props} icon={text.toLocaleUpperCase()} secondary /> : null;
}
