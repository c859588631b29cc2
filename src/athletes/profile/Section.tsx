import type { ReactNode } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { Icon } from '#/components/images/Icon';
import { Touchable } from '#/components/Touchable';
import { getLabel } from '#/labels/getLabel';
import { getLinkProps } from '#/platform/form';
import { Style } from '#/theme/Style';
import { FightText } from '../components/FightText';

interface SectionProps {
  /** A label key. */
  title: string;
  titleLink?: ReactNode;
  /** Lets a horizontal list scroll to the screen's edges. */
  isFullBleed?: boolean;
  style?: StyleProp<ViewStyle>;
  children: ReactNode;
}

export function Section({ title, titleLink, isFullBleed = false, style, children }: SectionProps) {
  return (
    <View style={[styles.section, style]}>
      <View style={styles.titleRow}>
        <FightText role="heading" style={styles.title} variant="title">
          {getLabel(title)}
        </FightText>
        {titleLink}
      </View>
      <View style={!isFullBleed && styles.body}>{children}</View>
    </View>
  );
}

export function SectionTitleLink({ text, onPress }: { text?: string; onPress?: () => void }) {
  if (!text || !onPress) return null;
  return (
    <Touchable
      {...getLinkProps(onPress)}
      accessibilityLabel={getLabel(text)}
      hitSlop={Style.hitSlop(12)}
      style={styles.link}
      testID="SECTION_TITLE_LINK"
    >
      <FightText variant="label">{getLabel(text)}</FightText>
      <Icon height={22} icon="ArrowRight" style={styles.arrow} width={22} />
    </Touchable>
  );
}

const styles = StyleSheet.create({
  section: { marginTop: 28 },
  titleRow: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    marginBottom: 10,
    paddingHorizontal: Style.CONTENT_PADDING,
  },
  title: { flexShrink: 1 },
  body: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    columnGap: '4.9%',
    marginHorizontal: Style.CONTENT_PADDING,
  },
  link: { flexDirection: 'row', alignItems: 'center' },
  arrow: { padding: 0 },
});
