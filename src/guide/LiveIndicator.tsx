import { StyleSheet } from 'react-native';
import { LeanView } from '#/platform/leanViews';
import { Style } from '#/theme/Style';

export const LIVE_INDICATOR_WIDTH = 12;

/** The dot before the title of a programme that is broadcast live. */
export function LiveIndicator({ lineHeight = 20 }) {
  return (
    <LeanView frame={{ height: lineHeight }} styles={[styles.box]}>
      <LeanView styles={[styles.dot]} />
    </LeanView>
  );
}

const styles = StyleSheet.create({
  box: { width: LIVE_INDICATOR_WIDTH, justifyContent: 'center' },
  dot: { width: 7, height: 7, borderRadius: 3.5, backgroundColor: Style.ERROR_COLOR },
});
