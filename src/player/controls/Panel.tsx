import type { ReactNode } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { Icon } from '#/components/images/Icon';
import { QORText } from '#/components/QORText';
import { Style } from '#/components/Style';
import { Touchable } from '#/components/Touchable';
import { getLabel } from '#/labels/getLabel';
import { LABELS } from '#/labels/LABELS';
import { ControlButton } from './ControlButton';

interface PanelProps {
  title: string;
  onBack: () => void;
  backTestID?: string;
  children: ReactNode;
}

const WIDTH = 320;
const ROW_HEIGHT = 44;

/** A list that covers the end of the picture, or all of a narrow one. */
export function Panel({ title, onBack, backTestID, children }: PanelProps) {
  return (
    <View aria-label={title} role="dialog" style={styles.panel}>
      <View style={styles.header}>
        <ControlButton
          icon="ArrowLeft"
          label={getLabel(LABELS.goBack)}
          onPress={onBack}
          testID={backTestID}
        />
        <QORText numberOfLines={1} role="heading" style={styles.title}>
          {title}
        </QORText>
      </View>
      <ScrollView>{children}</ScrollView>
    </View>
  );
}

interface PanelRowProps {
  text?: string;
  /** What holds now, of a row that leads to further choices. */
  value?: string;
  /** Of a row that is one choice of several. */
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
      <QORText numberOfLines={2} style={styles.text}>
        {text}
      </QORText>
      {value && (
        <QORText numberOfLines={1} style={styles.value}>
          {value}
        </QORText>
      )}
      {isChosen && <Icon fill={Style.WHITE_COLOR} height={20} icon="Check" width={20} />}
    </Touchable>
  );
}

const styles = StyleSheet.create({
  panel: {
    position: 'absolute',
    top: 0,
    bottom: 0,
    end: 0,
    width: WIDTH,
    maxWidth: '100%',
    backgroundColor: 'rgba(20, 20, 20, 0.95)',
  },
  header: { flexDirection: 'row', alignItems: 'center', paddingEnd: Style.GUTTER },
  title: { flex: 1, color: Style.WHITE_COLOR, fontSize: Style.FONT_SIZE, fontWeight: 'bold' },
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: Style.GUTTER_SMALL,
    minHeight: ROW_HEIGHT,
    paddingHorizontal: Style.GUTTER,
  },
  text: { flex: 1, color: Style.WHITE_COLOR, fontSize: Style.FONT_SIZE_SMALL },
  value: { flexShrink: 1, color: Style.GREY_COLOR, fontSize: Style.FONT_SIZE_SMALL },
});
