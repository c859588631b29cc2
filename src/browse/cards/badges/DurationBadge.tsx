import { StyleSheet } from 'react-native';
import { Badge } from '#/components/badges/Badge';
import { getDuration } from '#/labels/dates/appDates';
import type { CardBadgeProps } from './LiveBadge';

interface DurationBadgeProps extends CardBadgeProps {
  /** Seconds. */
  duration?: number;
  /** If false, renders plain text. */
  secondary?: boolean;
}

export function DurationBadge({ duration, secondary = true, ...props }: DurationBadgeProps) {
  if (!duration) return null;
  return (
    <Badge
      iconStyle={secondary ? undefined : styles.plain}
      {...props}
      icon={getDuration(duration)}
      secondary={secondary}
    />
  );
}

const styles = StyleSheet.create({ plain: { paddingHorizontal: 0 } });
