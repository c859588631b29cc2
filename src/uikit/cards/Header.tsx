import { View, type ViewProps, type ViewStyle } from 'react-native';
import { Colors } from '#/lib/colors/Colors';
import { hexToRGBA } from '#/lib/colors/hexToRGBA';
import { FocusIndicatorPosition } from '../elements/vocabulary';
import { createThemedStyles } from '../styling/createThemedStyles';
import { useTheme } from '../theme/ThemeProvider';
import type { Theme } from '../theme/types';
import { CardSizeType, Viewport } from '../theme/vocabulary';
import { getCardGeometry, getDecoratedHeaderWidth } from './cardGeometry';

interface HeaderProps extends ViewProps {
  isHorizontal?: boolean;
  autoWidth?: boolean;
  width?: number;
  height?: number;
  sizeType?: string;
  /** For the default size type: the image's shape. */
  variant?: string;
  hasStartDecorator?: boolean;
  focused?: boolean;
  hasOnPressAction?: boolean;
  /** The image's share of a horizontal card's width. */
  horizontalWidthPercentage?: number;
  headerBorderRadius?: number;
  focusIndicatorPosition?: FocusIndicatorPosition;
}

const WIDE = 16 / 9;
const DEFAULT_SHARE = 0.4;

const isDecoratedByTheme = (sizeType: string | undefined) =>
  sizeType === CardSizeType.POSTERS || sizeType === CardSizeType.DEFAULT;

/** The image shape of a default-size card; sizes are fixed on TV. */
function getShape(theme: Theme, variant: string, width: number | undefined): ViewStyle {
  if (variant === 'auto') return { alignItems: 'center' };
  const aspectRatio = variant === 'square' ? 1 : WIDE;
  const isFixed = theme.viewport === Viewport.TV && (variant === 'square' || variant === 'default');
  return isFixed ? { height: (width ?? theme.cardWidth) / aspectRatio } : { aspectRatio };
}

const getStyles = createThemedStyles(
  (
    theme,
    sizeType: string | undefined,
    variant: string,
    width: number | undefined,
    height: number | undefined,
    hasStartDecorator: boolean,
    isHorizontal: boolean,
    autoWidth: boolean,
    share: number,
  ) => {
    const getSize = (): ViewStyle => {
      if (height !== undefined) return { height };
      if (sizeType === CardSizeType.DEFAULT) return getShape(theme, variant, width);
      const { headerRatio, width: getWidth } = getCardGeometry(sizeType);
      const ownWidth =
        hasStartDecorator && isDecoratedByTheme(sizeType)
          ? getDecoratedHeaderWidth(theme, sizeType)
          : getWidth(theme);
      return { height: (width ?? ownWidth) * headerRatio };
    };
    const getPart = (): ViewStyle => {
      const part = (width ?? theme.cardWidth) * share;
      const size = theme.viewport === Viewport.TV ? { height: part / WIDE } : { width: part };
      return autoWidth ? { width: 'auto' } : { flexGrow: 1, ...size };
    };
    const box: ViewStyle = {
      flexGrow: 0,
      flexShrink: 0,
      ...getSize(),
      ...(isHorizontal && getPart()),
    };
    return { box };
  },
);

/** The image area of a card. */
export function Header({
  isHorizontal = false,
  autoWidth = false,
  width,
  height,
  sizeType,
  variant = 'default',
  hasStartDecorator = false,
  focused = false,
  hasOnPressAction = false,
  horizontalWidthPercentage = DEFAULT_SHARE,
  headerBorderRadius,
  focusIndicatorPosition = FocusIndicatorPosition.IMAGE,
  style,
  ...viewProps
}: HeaderProps) {
  const theme = useTheme();
  const styles = getStyles(
    theme,
    sizeType,
    variant,
    width,
    height,
    hasStartDecorator,
    isHorizontal,
    autoWidth,
    horizontalWidthPercentage,
  );
  const isOutlined =
    focused &&
    hasOnPressAction &&
    theme.focusIndicatorWidth > 0 &&
    focusIndicatorPosition === FocusIndicatorPosition.IMAGE;
  const outline = isOutlined && {
    borderRadius: headerBorderRadius ?? getCardGeometry(sizeType).borderRadius,
    outlineStyle: 'solid' as const,
    outlineWidth: theme.focusIndicatorWidth,
    outlineColor: theme.viewport === Viewport.TV ? Colors.WHITE : hexToRGBA(Colors.WHITE, 0.3),
  };
  return <View {...viewProps} style={[styles.box, outline, style]} />;
}
