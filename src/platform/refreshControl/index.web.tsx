import { type RefObject, useEffect, useEffectEvent, useRef, useState } from 'react';
import { ActivityIndicator, Pressable, StyleSheet, View, type ViewInstance } from 'react-native';
import Svg, { Path } from 'react-native-svg';
import type { RefreshControlProps } from './types';

/** Pull distance, in points, that triggers a refresh. */
const PULL = 90;
/** The refresh button shows when the mouse is this close to the top of an unscrolled list. */
const REACH = 90;
const ARROW = 'M19 12a7 7 0 1 1-2-4.9M19 3v4.5h-4.5';

type Frame = ViewInstance & HTMLElement;

function isAtTop(frame: Frame): boolean {
  return (frame.firstElementChild?.scrollTop ?? 0) <= 0;
}

/** True while the list is pulled past the threshold. */
function usePull(frame: RefObject<Frame | null>, onRefresh: () => void): boolean {
  const [isPulled, setPulled] = useState(false);
  // The list may re-render with a new callback mid-gesture.
  const refresh = useEffectEvent(onRefresh);
  useEffect(() => {
    const element = frame.current;
    if (!element) return undefined;
    let start: number | undefined;
    let isFar = false;
    const update = (far: boolean) => {
      isFar = far;
      setPulled(far);
    };
    const listening = new AbortController();
    const options = { passive: true, signal: listening.signal };
    element.addEventListener(
      'touchstart',
      ({ touches }) => {
        start = isAtTop(element) ? touches[0]?.clientY : undefined;
      },
      options,
    );
    element.addEventListener(
      'touchmove',
      ({ touches }) => {
        if (start === undefined || !isAtTop(element)) return;
        update((touches[0]?.clientY ?? start) - start > PULL);
      },
      options,
    );
    element.addEventListener(
      'touchend',
      () => {
        if (isFar) refresh();
        update(false);
      },
      options,
    );
    element.addEventListener('touchcancel', () => update(false), options);
    return () => listening.abort();
  }, [frame]);
  return isPulled;
}

/** Web has no built-in pull-to-refresh; keyboard and mouse users get a button instead. */
export function RefreshControl({
  refreshing,
  onRefresh,
  color = '#FFFFFF',
  progressViewOffset = 0,
  accessibilityLabel,
  style,
  children,
}: RefreshControlProps) {
  const frame = useRef<Frame>(null);
  const [isWanted, setWanted] = useState(false);
  const isPulled = usePull(frame, onRefresh);
  const isBusy = refreshing || isPulled;
  const place = { top: progressViewOffset + 8 };
  return (
    <View
      onPointerLeave={() => setWanted(false)}
      onPointerMove={({ nativeEvent: { pointerType, clientY } }) => {
        const element = frame.current;
        if (pointerType !== 'mouse' || !element) return;
        const isNear = clientY - element.getBoundingClientRect().top < progressViewOffset + REACH;
        setWanted(isNear && isAtTop(element));
      }}
      ref={frame}
      style={style}
    >
      {children}
      {isBusy && (
        <ActivityIndicator color={color} style={[styles.mark, place, styles.untouchable]} />
      )}
      <Pressable
        accessibilityLabel={accessibilityLabel}
        disabled={refreshing}
        onBlur={() => setWanted(false)}
        onFocus={() => setWanted(true)}
        onPress={onRefresh}
        role="button"
        style={[styles.mark, styles.button, place, (!isWanted || isBusy) && styles.hidden]}
      >
        <Svg fill="none" height={22} viewBox="0 0 24 24" width={22}>
          <Path
            d={ARROW}
            stroke={color}
            strokeLinecap="round"
            strokeLinejoin="round"
            strokeWidth={2}
          />
        </Svg>
      </Pressable>
    </View>
  );
}

const styles = StyleSheet.create({
  mark: {
    position: 'absolute',
    alignSelf: 'center',
    width: 44,
    height: 44,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 22,
    backgroundColor: '#232323',
  },
  // Names and titles stand at the start of a row.
  button: { alignSelf: 'flex-end', end: 8 },
  untouchable: { pointerEvents: 'none' },
  hidden: { opacity: 0, pointerEvents: 'none' },
});
