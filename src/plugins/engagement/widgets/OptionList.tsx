import { StyleSheet, View } from 'react-native';
import Animated from 'react-native-reanimated';
import { Icon } from '#/components/images/Icon';
import { Touchable } from '#/components/Touchable';
import { getLabel } from '#/labels/getLabel';
import { LABELS } from '#/labels/LABELS';
import { hexToRGBA } from '#/lib/colors/hexToRGBA';
import { haptics } from '#/platform/haptics';
import { Style } from '#/theme/Style';
import { LLText } from '../LLText';
import { useLLTheme } from '../themeStore';
import type { WidgetOption } from '../types';
import { getShares } from './getShares';
import { OptionImage } from './OptionImage';
import type { WidgetBodyProps } from './types';

interface OptionProps {
  option: WidgetOption;
  isChosen: boolean;
  /** A percentage; undefined while the results are hidden. */
  share?: number;
  onPress?: () => void;
}

const growing = { transitionProperty: 'width', transitionDuration: '300ms' } as object;

function Option({ option, isChosen, share, onPress }: OptionProps) {
  const theme = useLLTheme();
  const percentage = `${share ?? 0}%` as const;
  const isWrong = isChosen && option.is_correct === false;
  const verdict = (option.is_correct && theme.correct) || (isWrong && theme.incorrect);
  const plainFill = isChosen ? theme.widgetSelectedOption : hexToRGBA(theme.text, 0.1);
  const fill = verdict ? hexToRGBA(verdict, 0.45) : plainFill;
  const borderColor = verdict || (isChosen ? theme.primaryButtonBackground : theme.border);
  return (
    <Touchable
      aria-checked={isChosen}
      disabled={!onPress}
      onPress={onPress}
      role="radio"
      style={[styles.option, { backgroundColor: theme.widgetOption, borderColor }]}
      testID={`widgetOption-${option.id}`}
    >
      <Animated.View style={[styles.fill, growing, { width: percentage, backgroundColor: fill }]} />
      <View style={[styles.content, !!option.image_url && styles.withImage]}>
        <OptionImage option={option} />
        <LLText style={styles.label} variant={isChosen ? 'bold' : 'body'}>
          {option.label}
        </LLText>
        {!!verdict && (
          <Icon
            accessibilityLabel={{
              value: getLabel(isWrong ? LABELS.engagementIncorrect : LABELS.engagementCorrect),
            }}
            fill={theme.correctIncorrectText}
            height={16}
            icon={isWrong ? 'Close' : 'Check'}
            width={16}
          />
        )}
        <View style={styles.gap} />
        {share !== undefined && <LLText variant="bold">{percentage}</LLText>}
      </View>
    </Touchable>
  );
}

/** A single choice. The shares show once the user has answered or can't any more. */
export function OptionList({ widget, canAnswer, isOver, pending, submit }: WidgetBodyProps) {
  const { answer, options, results, title } = widget;
  const chosen = (pending ?? answer)?.option_id;
  const shares = getShares(options.map(({ id }) => Number(results.counts[id]) || 0));

  const choose = ({ id }: WidgetOption) => {
    if (pending || id === chosen) return;
    haptics.selection();
    void submit({ option_id: id });
  };

  return (
    <View aria-label={title} role="radiogroup" style={styles.list}>
      {options.map((option, index) => (
        <Option
          isChosen={option.id === chosen}
          key={option.id}
          onPress={canAnswer ? () => choose(option) : undefined}
          option={option}
          share={answer || isOver ? shares[index] : undefined}
        />
      ))}
    </View>
  );
}

const styles = StyleSheet.create({
  list: { gap: Style.GUTTER_X_SMALL },
  option: { overflow: 'hidden', borderWidth: 1, borderRadius: Style.BORDER_RADIUS_L },
  fill: { position: 'absolute', top: 0, bottom: 0, start: 0 },
  content: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: Style.GUTTER_X_SMALL,
    minHeight: 44,
    paddingVertical: Style.GUTTER_XX_SMALL,
    paddingStart: Style.GUTTER_SMALL,
    paddingEnd: Style.GUTTER_SMALL,
  },
  withImage: { gap: 10, paddingStart: Style.GUTTER_XX_SMALL },
  label: { flexShrink: 1 },
  gap: { flexGrow: 1 },
});
