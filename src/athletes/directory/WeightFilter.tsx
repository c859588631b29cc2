import { StyleSheet } from 'react-native';
import { Icon } from '#/components/images/Icon';
import {
  ActionSheetSelection,
  type SelectionOption,
} from '#/components/sheets/ActionSheetSelection';
import { Touchable } from '#/components/Touchable';
import { uppercase } from '#/labels/uppercase';
import { showActionSheet } from '#/navigation/overlays';
import { Style } from '#/theme/Style';
import { FightText } from '../components/FightText';
import { AthleteWeights, getWeightClassName } from '../weightClasses';

interface WeightFilterProps {
  activeFilter: string;
  onPress: (weightClass: string) => void;
}

export function WeightFilter({ activeFilter, onPress }: WeightFilterProps) {
  const choose = () =>
    showActionSheet(ActionSheetSelection, {
      canDragTopEdge: false,
      onChange: ({ value }: SelectionOption<string>) => onPress(value),
      options: Object.values(AthleteWeights).map(value => ({
        value,
        label: uppercase(getWeightClassName(value)),
      })),
      value: activeFilter,
    });
  return (
    <Touchable onPress={choose} style={styles.button} testID="WEIGHT_FILTER">
      <FightText numberOfLines={1} style={styles.text} variant="title">
        {getWeightClassName(activeFilter)}
      </FightText>
      <Icon height={16} icon="ArrowDown" width={16} />
    </Touchable>
  );
}

const styles = StyleSheet.create({
  button: {
    maxWidth: '100%',
    height: 60,
    flexDirection: 'row',
    alignItems: 'center',
    alignSelf: 'flex-start',
    gap: Style.GUTTER_XX_SMALL,
  },
  text: { flexShrink: 1 },
});
