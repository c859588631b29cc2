import { type ReactNode, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import Animated from 'react-native-reanimated';
import { Icon } from '#/components/images/Icon';
import { CollapsableContainer } from '#/components/markdown/CollapsableContainer';
import { Touchable } from '#/components/Touchable';
import { Style } from '#/theme/Style';
import { getBuiltElements, getHeadings } from '../builtElements';

interface FilterSectionProps {
  title?: ReactNode;
  isExpanded?: boolean;
  collapsable?: boolean;
  children?: ReactNode;
}

const TURN = { transitionProperty: 'transform', transitionDuration: 300 } as const;

/** A titled group of filter or sort options. */
export function FilterSection({
  title,
  isExpanded = true,
  collapsable,
  children,
}: FilterSectionProps) {
  const [expanded, setExpanded] = useState(isExpanded);
  if (!collapsable) {
    return (
      <View style={styles.section}>
        <View style={styles.header}>
          <View style={styles.title}>{getHeadings(title)}</View>
        </View>
        {children}
      </View>
    );
  }
  return (
    <View>
      <Touchable
        aria-expanded={expanded}
        onPress={() => setExpanded(!expanded)}
        style={styles.header}
      >
        <View style={styles.title}>{getBuiltElements(title)}</View>
        <Animated.View style={[TURN, { transform: [{ rotate: expanded ? '180deg' : '0deg' }] }]}>
          <Icon height={Style.FONT_SIZE} icon="ArrowDown" width={Style.FONT_SIZE} />
        </Animated.View>
      </Touchable>
      <CollapsableContainer isCollapsed={!expanded}>{children}</CollapsableContainer>
    </View>
  );
}

const styles = StyleSheet.create({
  section: { flexShrink: 1 },
  header: { minHeight: 44, flexDirection: 'row', alignItems: 'center' },
  title: { flex: 1, alignItems: 'flex-start' },
});
