import { Platform, StyleSheet } from 'react-native';
import { Colors } from '#/lib/colors/Colors';
import { hexToRGBA } from '#/lib/colors/hexToRGBA';
import { LinearGradient } from '#/platform/gradient';
import { DefaultNavigationWrapper } from '../../DefaultNavigationWrapper';
import type { ElementProps } from '../../elements/types';
import { useTheme } from '../../theme/ThemeProvider';
import { Direction } from '../../theme/vocabulary';
import { MappedTextBlock } from '../MappedTextBlock';

export interface CollapsableActionProps extends Pick<ElementProps, 'context' | 'style'> {
  isExpanded: boolean;
  toggleExpanded: () => void;
  moreText?: string;
  lessText?: string;
  testID?: string;
}

const TOUCH_AREA = { top: 13, bottom: 13, left: 13, right: 13 };

/** "More" on a fade over the end of the last line, or "Less" below the expanded text. */
export function LinearGradientCollapsableAction({
  isExpanded,
  toggleExpanded,
  moreText,
  lessText,
  context,
  style,
  testID,
}: CollapsableActionProps) {
  const { colors, direction } = useTheme();
  const background = colors.background ?? Colors.BLACK;
  const clear = hexToRGBA(background, 0);
  return (
    <LinearGradient
      colors={isExpanded ? ['transparent', 'transparent'] : [clear, background]}
      end={{ x: direction === Direction.RTL ? 0 : 1, y: 0 }}
      locations={[0, 0.4]}
      start={{ x: 0.5, y: 0 }}
      style={isExpanded ? styles.expanded : styles.collapsed}
      testID={testID && `${testID}-linear-gradient`}
    >
      <DefaultNavigationWrapper
        aria-expanded={isExpanded}
        hitSlop={TOUCH_AREA}
        onPress={toggleExpanded}
        role="button"
        testID="collapsable-text-action"
      >
        <MappedTextBlock
          context={context}
          fontWeight={700}
          style={style}
          text={isExpanded ? lessText : moreText}
        />
      </DefaultNavigationWrapper>
    </LinearGradient>
  );
}

const styles = StyleSheet.create({
  collapsed: {
    position: 'absolute',
    bottom: 0,
    end: 0,
    paddingStart: Platform.OS === 'web' ? 50 : 100,
  },
  expanded: { alignSelf: 'flex-start' },
});
