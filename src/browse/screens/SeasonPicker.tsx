import { StyleSheet } from 'react-native';
import { Icon } from '#/components/images/Icon';
import { Touchable } from '#/components/Touchable';
import type { Season } from '#/flows/season/types';
import { getSeasonLabel } from '#/labels/getLanguageAppropriateCountLabel';
import { QORText } from '#/text/QORText';
import { useRealm } from '#/theme/RealmContext';
import { Style } from '#/theme/Style';

interface SeasonPickerProps {
  season: Season;
  onPress: () => void;
}

const ARROW_SIZE = 14;

/** Shows the selected season and opens the season selector. */
export function SeasonPicker({ season, onPress }: SeasonPickerProps) {
  const fontFamily = useRealm()?.theme.fonts.secondaryName;
  const label = getSeasonLabel(season);
  return (
    <Touchable
      accessibilityLabel={label || season.title}
      aria-expanded={false}
      onPress={onPress}
      style={styles.row}
    >
      <QORText style={[styles.label, { fontFamily }]}>{label}</QORText>
      <Icon height={ARROW_SIZE} icon="ArrowDown" width={ARROW_SIZE} />
    </Touchable>
  );
}

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    minHeight: 44,
    paddingBottom: Style.GUTTER_SMALL,
    paddingHorizontal: Style.CONTENT_PADDING,
  },
  label: { color: Style.WHITE_COLOR, fontSize: Style.FONT_SIZE },
});
