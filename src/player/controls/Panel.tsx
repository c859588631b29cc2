import { type ReactNode, useEffect, useRef } from 'react';
import { ScrollView, StyleSheet, useWindowDimensions, View, type ViewInstance } from 'react-native';
import { Icon } from '#/components/images/Icon';
import { Touchable } from '#/components/Touchable';
import { getLabel } from '#/labels/getLabel';
import { LABELS } from '#/labels/LABELS';
import { useBackPress } from '#/platform/backPress/useBackPress';
import { focus } from '#/platform/focus';
import { useSafeAreaInsets } from '#/platform/safeArea';
import { Style } from '#/theme/Style';
import { RNPlayerViewDisplayType } from '../view/vocabulary';
import { ControlButton } from './ControlButton';
import { ControlText } from './ControlText';
import { usePlayer } from './PlayerContext';

interface PanelProps {
  title: string;
  onBack: () => void;
  backTestID?: string;
  children: ReactNode;
}

const WIDTH = 320;
const ROW_HEIGHT = 44;

/**
 * A list at the trailing edge of the video. In a narrow window it covers the video above a page, or
 * the bottom of a full-screen one.
 */
export function Panel({ title, onBack, backTestID, children }: PanelProps) {
  const isNarrow = useWindowDimensions().width < 2 * WIDTH;
  const { left, right } = useSafeAreaInsets();
  const notch = Math.max(left, right);
  const isInline = usePlayer().view.displayType === RNPlayerViewDisplayType.REGULAR;
  const panel = useRef<ViewInstance>(null);
  useBackPress(onBack);
  useEffect(() => focus.moveTo(panel.current), []);
  return (
    <View
      aria-label={title}
      ref={panel}
      role="dialog"
      style={[
        styles.panel,
        isNarrow ? styles.atBottom : [styles.atEnd, { width: WIDTH + notch, paddingEnd: notch }],
        isNarrow && isInline && styles.atTop,
      ]}
      tabIndex={-1}
    >
      <View style={styles.header}>
        <ControlButton
          icon="ArrowLeft"
          label={getLabel(LABELS.goBack)}
          onPress={onBack}
          testID={backTestID}
        />
        <ControlText isBold numberOfLines={1} role="heading" style={styles.title}>
          {title}
        </ControlText>
      </View>
      <ScrollView style={styles.rows}>{children}</ScrollView>
    </View>
  );
}

interface PanelRowProps {
  text?: string;
  /** The current value, for a row that opens a submenu. */
  value?: string;
  /** Set for a radio row. */
  isChosen?: boolean;
  onPress: () => void;
  testID?: string;
}

export function PanelRow({ text, value, isChosen, onPress, testID }: PanelRowProps) {
  return (
    <Touchable
      aria-checked={isChosen}
      onPress={onPress}
      role={isChosen === undefined ? 'button' : 'radio'}
      style={styles.row}
      testID={testID}
    >
      <ControlText numberOfLines={2} style={styles.text}>
        {text}
      </ControlText>
      {value && (
        <ControlText numberOfLines={1} style={styles.value}>
          {value}
        </ControlText>
      )}
      {isChosen && <Icon fill={Style.WHITE_COLOR} height={20} icon="Check" width={20} />}
    </Touchable>
  );
}

const styles = StyleSheet.create({
  panel: { position: 'absolute', end: 0, bottom: 0, backgroundColor: 'rgba(20, 20, 20, 0.95)' },
  atEnd: { top: 0 },
  atBottom: { start: 0, maxHeight: '100%' },
  atTop: { top: 0 },
  header: { flexDirection: 'row', alignItems: 'center', paddingEnd: Style.GUTTER },
  title: { flex: 1, fontSize: Style.FONT_SIZE },
  rows: { flexShrink: 1 },
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: Style.GUTTER_SMALL,
    minHeight: ROW_HEIGHT,
    paddingHorizontal: Style.GUTTER,
  },
  text: { flex: 1, fontSize: Style.FONT_SIZE_SMALL },
  value: { flexShrink: 1, color: Style.GREY_COLOR, fontSize: Style.FONT_SIZE_SMALL },
});
