import { Fragment, type ReactNode } from 'react';
import { type StyleProp, View, type ViewStyle } from 'react-native';
import { DefaultWrapper } from '../hover/DefaultWrapper';
import { useTheme } from '../theme/ThemeProvider';
import { Direction, Viewport } from '../theme/vocabulary';
import { PanelTitle } from './PanelTitle';
import type { PanelProps } from './types';

interface PanelFrameProps extends PanelProps {
  isVisible?: boolean;
  onClose?: () => void;
  style?: StyleProp<ViewStyle>;
  children?: ReactNode;
}

/** A panel's wrappers, background and title row. */
export function Panel({
  title,
  isVisible,
  onClose,
  animationWrapper: AnimationWrapper = DefaultWrapper,
  customWrapper: CustomWrapper = Fragment,
  style,
  testID,
  children,
}: PanelFrameProps) {
  const { viewport, direction, colors } = useTheme();
  return (
    <AnimationWrapper
      isMobile={viewport === Viewport.MOBILE}
      isRtL={direction === Direction.RTL}
      isVisible={isVisible}
      onClose={onClose}
    >
      <CustomWrapper>
        <View style={[{ padding: 20, backgroundColor: colors.background }, style]} testID={testID}>
          <PanelTitle onPress={onClose} title={title} />
          {children}
        </View>
      </CustomWrapper>
    </AnimationWrapper>
  );
}
