import { Fragment } from 'react';
import { StyleSheet, View } from 'react-native';
import { AnalyticsManager } from '#/analytics/AnalyticsManager';
import { SignupEvents } from '#/analytics/events';
import { TestIDs } from '#/base/TestIDs';
import { Icon } from '#/components/images/Icon';
import { Touchable } from '#/components/Touchable';
import { getLabel } from '#/labels/getLabel';
import { LABELS } from '#/labels/LABELS';
import { hexToRGBA } from '#/lib/colors/hexToRGBA';
import { highlight } from '#/lib/colors/highlight';
import { toReadable } from '#/lib/colors/toReadable';
import { QORText } from '#/text/QORText';
import { useRealm } from '#/theme/RealmContext';
import { Style } from '#/theme/Style';

interface StepMarkersProps {
  count: number;
  activeStepIndex: number;
  onBackStepPress(): void;
  onNextStepPress(): void;
}

const DIAMETER = 24;
const MUTED = hexToRGBA(Style.WHITE_COLOR, 0.6);

function Marker({ index, activeStepIndex }: { index: number; activeStepIndex: number }) {
  const theme = useRealm()?.theme;
  const primary = theme?.colors.primary ?? Style.DARK_GREY_COLOR;
  if (index < activeStepIndex) {
    return (
      <View style={[styles.circle, { backgroundColor: primary, borderColor: primary }]}>
        <Icon
          fill={highlight(primary)}
          height={Style.ICON_SIZE_XS}
          icon="Tick"
          width={Style.ICON_SIZE_XS}
        />
      </View>
    );
  }
  const isActive = index === activeStepIndex;
  const color = isActive ? toReadable(primary, Style.WHITE_COLOR) : MUTED;
  return (
    <View style={[styles.circle, isActive && styles.active]}>
      <QORText style={[styles.number, { color, fontFamily: theme?.fonts.secondaryBoldName }]}>
        {index + 1}
      </QORText>
    </View>
  );
}

/** Any earlier marker goes one step back, and any later one acts as Next. */
export function StepMarkers({
  count,
  activeStepIndex,
  onBackStepPress,
  onNextStepPress,
}: StepMarkersProps) {
  if (count < 2) return null;
  const press = (index: number) => {
    AnalyticsManager.track(SignupEvents.STEP_PRESSED);
    if (index < activeStepIndex) onBackStepPress();
    else onNextStepPress();
  };
  return (
    <View style={styles.row}>
      {[...Array(count).keys()].map(index => (
        <Fragment key={index}>
          {index > 0 && <View style={styles.line} />}
          <Touchable
            accessibilityLabel={`${index + 1}, ${getLabel(index < activeStepIndex ? LABELS.goBack : LABELS.next)}`}
            disabled={index === activeStepIndex}
            hitSlop={{ left: 4, right: 4 }}
            onPress={() => press(index)}
            style={styles.button}
            testID={`${TestIDs.FORM_SECTION_ITEM}_${index}`}
          >
            <Marker activeStepIndex={activeStepIndex} index={index} />
          </Touchable>
        </Fragment>
      ))}
    </View>
  );
}

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    alignItems: 'center',
    justifyContent: 'center',
    marginBottom: Style.GUTTER_SMALL,
  },
  button: { width: 36, height: 44, alignItems: 'center', justifyContent: 'center' },
  circle: {
    width: DIAMETER,
    height: DIAMETER,
    alignItems: 'center',
    justifyContent: 'center',
    borderWidth: 1,
    borderColor: MUTED,
    borderRadius: DIAMETER / 2,
  },
  active: { backgroundColor: Style.WHITE_COLOR, borderColor: Style.WHITE_COLOR },
  number: { fontSize: Style.FONT_SIZE_SMALLER },
  line: { width: Style.GUTTER_SMALL, height: 1, backgroundColor: MUTED },
});
