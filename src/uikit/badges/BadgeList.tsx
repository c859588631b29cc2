import { View } from 'react-native';
import { createThemedStyles } from '../styling/createThemedStyles';
import { em } from '../styling/em';
import { variant } from '../styling/variant';
import { useTheme } from '../theme/ThemeProvider';
import { Badge, type BadgeRecord } from './Badge';

interface BadgeListProps {
  badges: readonly BadgeRecord[];
  testID?: string;
}

const GAPS = { mobile: 0.66, tablet: 1, desktop: 0.5, tv: 0.66 };

const getStyles = createThemedStyles(theme => ({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'flex-start',
    flexShrink: 0,
    gap: em(theme, variant(theme, GAPS)),
  },
}));

/** A row of badges. */
export function BadgeList({ badges, testID }: BadgeListProps) {
  const styles = getStyles(useTheme());
  if (badges.length === 0) return null;
  return (
    <View role="list" style={styles.row} testID={testID}>
      {badges.map((badge, index) => (
        <Badge
          backgroundColour={badge.backgroundColour}
          borderColour={badge.borderColour}
          // biome-ignore lint/suspicious/noArrayIndexKey: badges have no id, only a position and text.
          key={index}
          role="listitem"
          testID={testID && `${testID}-badge-${index}`}
          text={badge.text}
          textColour={badge.textColour}
        />
      ))}
    </View>
  );
}
