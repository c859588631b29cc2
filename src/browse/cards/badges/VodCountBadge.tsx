import { Badge } from '#/components/badges/Badge';
import {
  type CountKind,
  getLanguageAppropriateCountLabel,
} from '#/labels/getLanguageAppropriateCountLabel';
import { uppercase } from '#/labels/uppercase';
import type { CardBadgeProps } from './LiveBadge';

interface VodCountBadgeProps extends CardBadgeProps {
  count?: number;
  /** What to count. A type without labels renders nothing. */
  type?: string;
}

/** Shows the number of items in a playlist, season or series. */
export function VodCountBadge({ count, type, ...props }: VodCountBadgeProps) {
  const text = getLanguageAppropriateCountLabel(type as CountKind, Number(count));
  return text ? <Badge {...props} icon={uppercase(text)} secondary /> : null;
}
