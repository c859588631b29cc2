import { type StyleProp, StyleSheet, type TextStyle, type ViewStyle } from 'react-native';
import { TestIDs } from '#/base/TestIDs';
import { Button } from '#/components/Button';
import { Icon } from '#/components/images/Icon';
import { StyledButton } from '#/components/StyledButton';
import { getLabel } from '#/labels/getLabel';
import { LABELS } from '#/labels/LABELS';
import { SupportedFeatures } from '#/realm/SupportedFeatures';
import { ButtonType as AppButtonType } from '#/theme/ButtonType';
import { useRealm } from '#/theme/RealmContext';
import { Style } from '#/theme/Style';
import { ButtonType } from '#/uikit/buttons/ButtonType';
import { addToCalendar, type CalendarEvent } from './addToCalendar';

interface AddToCalendarButtonProps {
  calendarEvent: CalendarEvent;
  /** Uses the realm's primary colour. */
  primary?: boolean;
  style?: StyleProp<ViewStyle>;
  textStyle?: StyleProp<TextStyle>;
  /** Hides the button: a live event needs no reminder. */
  isLive?: boolean;
}

const ICON = 'AddToCalendar';
const ICON_SIZE = 22;

export function AddToCalendarButton({
  calendarEvent,
  primary = false,
  style,
  textStyle,
  isLive = false,
}: AddToCalendarButtonProps) {
  const theme = useRealm()?.theme;
  if (!SupportedFeatures.static.enableAddToCalendar || isLive) return null;

  const button = {
    // It shows its own error alerts.
    onPress: () => void addToCalendar(calendarEvent),
    testID: TestIDs.ADD_TO_CALENDAR_BUTTON,
    text: getLabel(LABELS.addToCalendar),
  };
  if (!primary) {
    return (
      <StyledButton
        {...button}
        beforeElement={<Icon icon={ICON} width={ICON_SIZE} height={ICON_SIZE} />}
        type={ButtonType.TERTIARY}
      />
    );
  }
  return (
    <Button
      {...button}
      icon={ICON}
      type={AppButtonType.PRIMARY}
      style={[styles.box, style]}
      textStyle={[styles.text, { fontFamily: theme?.fonts.primaryName }, textStyle]}
    />
  );
}

const styles = StyleSheet.create({
  box: {
    height: 3 * Style.FONT_SIZE_SMALL,
    marginTop: Style.FONT_SIZE,
    marginHorizontal: 0,
    borderRadius: 1.5 * Style.FONT_SIZE_SMALL,
  },
  text: { fontSize: Style.FONT_SIZE, textAlign: 'center' },
});
