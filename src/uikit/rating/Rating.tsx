import { isValidElement, memo, type ReactElement, useState } from 'react';
import {
  type AccessibilityRole,
  Pressable,
  type StyleProp,
  View,
  type ViewStyle,
} from 'react-native';
import { useLabels } from '#/labels/useLabels';
import { isRecord } from '#/lib/isRecord';
import { isWebOnly } from '../buttons/useWebAttributes';
import { type Guards, isBoolean, isNumber, isString } from '../elements/guards';
import {
  DEFAULT_FILLED_ICON_DATA,
  DEFAULT_UNFILLED_ICON_DATA,
  getIcon,
  type IconData,
  isIconData,
} from './iconData';
import { interpolateString } from './interpolateString';
import { type StarPress, useRadioGroupNavigation } from './useRadioGroupNavigation';

export interface RatingProps {
  /** Rounded to a whole star. */
  rating?: number;
  count?: number;
  gap?: number;
  filledData?: IconData | ReactElement;
  unfilledData?: IconData | ReactElement;
  horizontal?: boolean;
  /** Previews a score under the pointer. */
  isHoverActive?: boolean;
  /** The role of each pressable star. */
  accessibilityRole?: AccessibilityRole;
  /** A template with the placeholders `{{rating}}` and `{{count}}`. */
  accessibilityLabelFormat?: string;
  containerAccessibilityRole?: AccessibilityRole;
  containerAccessibilityLabel?: string;
  /** Makes the stars pressable. */
  onPress?: (press: StarPress) => void;
  style?: StyleProp<ViewStyle>;
}

const MAX_STARS = 100;
const TOUCH_AREA = { top: 10, bottom: 10 };

const isIcon = (value: unknown) => isIconData(value) || isValidElement(value);
const renderIcon = (icon: IconData | ReactElement) => (isIconData(icon) ? getIcon(icon) : icon);

/** For the rating props that a page supplies. */
export const RATING_GUARDS: Guards = {
  rating: isNumber,
  count: value => isNumber(value) && value <= MAX_STARS,
  gap: isNumber,
  filledData: isIcon,
  unfilledData: isIcon,
  horizontal: isBoolean,
  isHoverActive: isBoolean,
  accessibilityLabelFormat: isString,
  containerAccessibilityLabel: isString,
  style: isRecord,
};

/** A score in stars: one labelled image, or with `onPress` a group of radio buttons. */
export function Rating({
  rating = 0,
  count = 0,
  gap = 0,
  filledData = DEFAULT_FILLED_ICON_DATA,
  unfilledData = DEFAULT_UNFILLED_ICON_DATA,
  horizontal = true,
  isHoverActive = false,
  accessibilityRole,
  accessibilityLabelFormat: template,
  containerAccessibilityRole = 'image',
  containerAccessibilityLabel,
  onPress,
  style,
}: RatingProps) {
  const [hoveredIndex, setHoveredIndex] = useState(-1);
  const { ttsSelected } = useLabels(['ttsSelected'], { ttsSelected: { character: ',' } });
  const { assignRef, handleKeyDown } = useRadioGroupNavigation(count, onPress);
  const score = Math.round(rating);
  const describe = (stars: number) =>
    template && interpolateString(template, { rating: stars, count });

  const renderStar = (index: number) => {
    const isFilled = index < score || index <= hoveredIndex;
    const isScore = index + 1 === score;
    const icon = renderIcon(isFilled ? filledData : unfilledData);
    // On the web, the group is a single tab stop.
    const isTabStop = !isWebOnly || isScore || (score === 0 && index === 0);
    const keys: object = isWebOnly ? { onKeyDown: handleKeyDown(index) } : {};
    const hover = isHoverActive && {
      onPointerEnter: () => setHoveredIndex(index),
      onPointerLeave: () => setHoveredIndex(-1),
    };
    return (
      <View {...hover} key={index} testID={`rating-item-${isFilled ? 'filled' : 'unfilled'}`}>
        {onPress ? (
          <Pressable
            {...keys}
            accessibilityLabel={
              template && `${describe(index + 1)}${isScore ? ttsSelected.value : ''}`
            }
            accessibilityRole={accessibilityRole}
            accessibilityState={{ selected: isScore }}
            aria-checked={isScore}
            hitSlop={{ ...TOUCH_AREA, left: gap / 2, right: gap / 2 }}
            onPress={() => onPress({ index, rating: index + 1, isFilled })}
            ref={assignRef(index)}
            tabIndex={isTabStop ? 0 : -1}
          >
            {/* Hovering replaces the icon, and a click that began on the old one would be lost. */}
            <View pointerEvents="none">{icon}</View>
          </Pressable>
        ) : (
          <View aria-hidden>{icon}</View>
        )}
      </View>
    );
  };

  return (
    <View
      accessibilityLabel={(!onPress && describe(score)) || containerAccessibilityLabel}
      accessibilityRole={containerAccessibilityRole}
      accessible={!onPress}
      style={[{ flexDirection: horizontal ? 'row' : 'column', gap }, style]}
      testID="rating-container"
    >
      {Array.from({ length: count }, (_, index) => renderStar(index))}
    </View>
  );
}

export const MemoizedRating = memo(Rating);
