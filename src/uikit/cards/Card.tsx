import { type ComponentType, type ReactNode, useEffect, useMemo, useRef } from 'react';
import {
  type Role,
  type StyleProp,
  StyleSheet,
  View,
  type ViewInstance,
  type ViewStyle,
} from 'react-native';
import { focus } from '#/platform/focus';
import { pointer } from '#/platform/pointer';
import { DefaultNavigationWrapper, type NavigationWrapperProps } from '../DefaultNavigationWrapper';
import { parseToNumber } from '../elements/parseToNumber';
import type { ElementStyle } from '../elements/types';
import { FocusIndicatorPosition } from '../elements/vocabulary';
import { useTheme } from '../theme/ThemeProvider';
import type { Theme } from '../theme/types';
import { CardLayoutType, CardSizeType, Viewport } from '../theme/vocabulary';
import { CardContainer, getRowStyle } from './CardContainer';
import { CardContextProvider } from './CardContext';
import { Content } from './Content';
import { getCardGeometry, getDecoratedHeaderWidth } from './cardGeometry';
import { Header } from './Header';

export interface CardProps
  extends Omit<NavigationWrapperProps, 'children' | 'style' | 'id' | 'accessibilityRole'> {
  /** Anything but "vertical" puts the image and content side by side. */
  type?: CardLayoutType | (string & {});
  forceHorizontalMobile?: boolean;
  sizeType?: CardSizeType;
  /** For the default size type: "default", "square" or "auto". */
  variant?: string;
  header?: ReactNode;
  /** The image's share of a horizontal card's width. */
  headerHorizontalWidthPercentage?: number;
  content?: ReactNode;
  hasContent?: boolean;
  startDecorator?: ReactNode;
  id?: string | number;
  /** Set by the wrapper while hovered. */
  isActive?: boolean;
  focused?: boolean;
  /** Takes the focus when it becomes true. */
  shouldFocus?: boolean;
  focusIndicatorPosition?: FocusIndicatorPosition;
  animated?: boolean;
  scale?: number;
  scaleDuration?: number;
  navigationWrapper?: ComponentType<NavigationWrapperProps>;
  style?: ElementStyle;
  contentStyle?: StyleProp<ViewStyle>;
  containerStyle?: StyleProp<ViewStyle>;
  accessibilityRole?: Role;
}

const FOCUS_SCALE = 1.05;
const FOCUS_SCALE_DURATION = 100;

/** The decorator matches the image's height, or the card's if that is unknown. */
function getDecoratorStyle(
  theme: Theme,
  sizeType: string | undefined,
  headerHeight: number | undefined,
): ViewStyle {
  const isPoster = sizeType === CardSizeType.POSTERS;
  const ratio = getCardGeometry(isPoster ? sizeType : CardSizeType.DEFAULT).headerRatio;
  const height = headerHeight || getDecoratedHeaderWidth(theme, sizeType) * ratio;
  return {
    width: `${getCardGeometry(sizeType).decoratorShare}%`,
    height: height || '100%',
  };
}

/** The tile for one content item. */
export function Card({
  type = CardLayoutType.VERTICAL,
  forceHorizontalMobile = false,
  sizeType,
  variant,
  header,
  headerHorizontalWidthPercentage,
  content,
  hasContent = true,
  startDecorator,
  id,
  isActive,
  focused: hasFocus,
  shouldFocus = false,
  focusIndicatorPosition = FocusIndicatorPosition.IMAGE,
  animated = true,
  scale = FOCUS_SCALE,
  scaleDuration = FOCUS_SCALE_DURATION,
  onPress,
  navigationWrapper: Wrapper = DefaultNavigationWrapper,
  style = {},
  contentStyle,
  containerStyle,
  accessibilityRole,
  ...wrapperProps
}: CardProps) {
  const theme = useTheme();
  const elementRef = useRef<ViewInstance>(null);
  useEffect(() => {
    if (shouldFocus) focus.moveTo(elementRef.current);
  }, [shouldFocus]);
  // Memoized: a new object re-renders every context consumer.
  const state = useMemo(() => ({ isActive, id }), [isActive, id]);

  const isForced = forceHorizontalMobile && theme.viewport === Viewport.MOBILE;
  const isHorizontal = type !== CardLayoutType.VERTICAL || isForced;
  const focused = isActive === true || hasFocus === true;
  const width = parseToNumber(style['width']);
  const headerHeight = parseToNumber(style['headerHeight']) ?? parseToNumber(style['height']);
  const borderRadius = parseToNumber(style['borderRadius']);
  const hasStartDecorator = Boolean(startDecorator);
  const shared = {
    autoWidth: Boolean(style['autoWidth']),
    focused,
    focusIndicatorPosition,
    hasStartDecorator,
    isHorizontal,
    sizeType,
  };
  // Phones have no hover, so most cards never animate and can be plain views.
  const canGrow = animated && (pointer.isPossible || hasFocus !== undefined || isActive);

  const body = (
    <>
      <Header
        {...shared}
        hasOnPressAction={onPress !== undefined}
        headerBorderRadius={borderRadius}
        height={headerHeight}
        horizontalWidthPercentage={headerHorizontalWidthPercentage}
        testID="card-header"
        variant={variant}
        width={parseToNumber(style['headerWidth']) ?? width}
      >
        {header}
      </Header>
      {hasContent && (
        <Content
          autoWidth={shared.autoWidth}
          isHorizontal={isHorizontal}
          style={contentStyle}
          testID="card-content"
        >
          {content}
        </Content>
      )}
    </>
  );

  return (
    <CardContextProvider value={state}>
      <Wrapper
        {...wrapperProps}
        disabled={onPress === undefined}
        elementRef={elementRef}
        onPress={onPress}
        role={accessibilityRole}
      >
        <CardContainer
          {...shared}
          borderRadius={borderRadius}
          marginBottom={parseToNumber(style['marginBottom'])}
          marginTop={parseToNumber(style['marginTop'])}
          scaling={canGrow ? { scale: focused ? scale : 1, duration: scaleDuration } : undefined}
          style={containerStyle}
          testID={`card-container-${id}`}
          width={width}
        >
          {hasStartDecorator ? (
            <>
              <View style={getDecoratorStyle(theme, sizeType, headerHeight)}>{startDecorator}</View>
              <View style={[styles.body, isHorizontal && [styles.row, getRowStyle(theme)]]}>
                {body}
              </View>
            </>
          ) : (
            body
          )}
        </CardContainer>
      </Wrapper>
    </CardContextProvider>
  );
}

const styles = StyleSheet.create({ body: { flex: 1 }, row: { flexDirection: 'row' } });
