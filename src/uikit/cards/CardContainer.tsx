import { View, type ViewProps } from 'react-native';
import { Colors } from '#/lib/colors/Colors';
import { hexToRGBA } from '#/lib/colors/hexToRGBA';
import { ScalingView } from '#/platform/scalingView';
import { FocusIndicatorPosition } from '../elements/vocabulary';
import { createThemedStyles } from '../styling/createThemedStyles';
import { variant } from '../styling/variant';
import { useTheme } from '../theme/ThemeProvider';
import type { Theme } from '../theme/types';
import { getCardGeometry } from './cardGeometry';

interface CardContainerProps extends ViewProps {
  isHorizontal?: boolean;
  sizeType?: string;
  width?: number;
  autoWidth?: boolean;
  marginTop?: number;
  marginBottom?: number;
  hasStartDecorator?: boolean;
  focused?: boolean;
  focusIndicatorPosition?: FocusIndicatorPosition;
  borderRadius?: number;
  /** Target scale (1 or more) and animation duration; undefined disables scaling. */
  scaling?: { scale: number; duration: number };
}

const GAPS = { mobile: 12, tablet: 12, desktop: 20, tv: 20 };

/** Row layout for a card's image and content. */
export const getRowStyle = (theme: Theme) =>
  ({ alignItems: 'center', gap: variant(theme, GAPS) }) as const;

const getStyles = createThemedStyles(
  (
    theme,
    sizeType: string | undefined,
    isHorizontal: boolean,
    hasStartDecorator: boolean,
    width: number | undefined,
    autoWidth: boolean,
  ) => {
    const geometry = getCardGeometry(sizeType);
    const ownWidth = (hasStartDecorator && geometry.decoratedWidth(theme)) || geometry.width(theme);
    return {
      box: {
        flexDirection: isHorizontal || hasStartDecorator ? 'row' : 'column',
        flexGrow: 1,
        flexShrink: 1,
        width: autoWidth ? '100%' : (width ?? ownWidth),
        ...(isHorizontal && !hasStartDecorator && getRowStyle(theme)),
      },
    };
  },
);

/** The outer container of a card. */
export function CardContainer({
  isHorizontal = false,
  sizeType,
  width,
  autoWidth = false,
  marginTop,
  marginBottom,
  hasStartDecorator = false,
  focused = false,
  focusIndicatorPosition,
  borderRadius,
  scaling,
  style,
  ...viewProps
}: CardContainerProps) {
  const theme = useTheme();
  const styles = getStyles(theme, sizeType, isHorizontal, hasStartDecorator, width, autoWidth);
  const isLit = focused && focusIndicatorPosition === FocusIndicatorPosition.CARD;
  const boxStyle = [
    styles.box,
    !!marginTop && { marginTop },
    !!marginBottom && { marginBottom },
    isLit && { borderRadius, backgroundColor: hexToRGBA(Colors.WHITE, 0.05) },
    style,
  ];
  return scaling ? (
    <ScalingView {...viewProps} {...scaling} style={boxStyle} />
  ) : (
    <View {...viewProps} style={boxStyle} />
  );
}
