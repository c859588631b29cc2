import type { ComponentType, ReactElement, ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { useLabels } from '#/labels/useLabels';
import { Colors } from '#/lib/colors/Colors';
import { Button } from '../buttons/Button';
import { ButtonType } from '../buttons/ButtonType';
import { HoverWrapper } from '../hover/HoverWrapper';
import { Close } from '../icons/artwork/Close';
import { TitleText } from '../text/TitleText';
import { useTheme } from '../theme/ThemeProvider';

interface CloseButtonProps {
  /** Set by the wrapper while hovered. */
  isActive?: boolean;
  onPress?: () => void;
}

function ButtonWrapper({ isActive, onPress }: CloseButtonProps) {
  const { close } = useLabels(['close']);
  return (
    <Button
      buttonContainerStyle={styles.closeButton}
      icon={<Close fill={isActive ? Colors.BLACK : Colors.GREY} height={23} width={23} />}
      isActive={isActive}
      label={close.value}
      onPress={onPress}
      testID="close-panel-button"
      type={ButtonType.ICON_SECONDARY}
    />
  );
}

interface PanelTitleProps {
  title?: ReactNode;
  onPress?: () => void;
  navigationWrapper?: ComponentType<{ children: ReactElement<{ isActive?: boolean }> }>;
}

/** A panel's title and close button. */
export function PanelTitle({
  title,
  onPress,
  navigationWrapper: Wrapper = HoverWrapper,
}: PanelTitleProps) {
  const { gap } = useTheme();
  return (
    <View style={[styles.row, { marginBottom: gap / 2 }]} testID="panel-title">
      <View accessibilityRole="header" accessible style={styles.title}>
        <TitleText>{title}</TitleText>
      </View>
      <Wrapper>
        <ButtonWrapper onPress={onPress} />
      </Wrapper>
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between', gap: 10 },
  title: { flexShrink: 1 },
  closeButton: { borderColor: 'transparent' },
});
