import { useEffect, useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useObservable } from '#/lib/useObservable';
import { useSafeAreaInsets } from '#/platform/safeArea';
import type { Tabs } from '../core/Tabs';
import { host } from '../index';
import { getBarHeights } from '../metrics';
import { Layer } from './Layer';
import { TabButton } from './TabButton';
import { TransitionView, type TransitionViewHandle } from './TransitionView';
import { tabKeys } from './tabKeys';

const DURATION = 200;

/** Slides down when a screen hides it, and back up on the tab's root screen. */
export function TabBar({ tabs }: { tabs: Tabs }) {
  const selected = useObservable(tabs, state => state.selected);
  const options = useObservable(host.tree.centre, ({ bottomTabs }) => bottomTabs);
  const isShown = options?.visible !== false;
  const { bottom } = useSafeAreaInsets();
  const height = getBarHeights().bottomTabsHeight + bottom;
  const view = useRef<TransitionViewHandle>(null);
  const wasShown = useRef(true);
  // Android doesn't clip it at the window's edge, so it would stay visible below the app.
  const [isGone, setGone] = useState(false);

  useEffect(() => {
    if (wasShown.current === isShown) return;
    wasShown.current = isShown;
    const [from, to] = isShown ? [height, 0] : [0, height];
    const duration = options?.animate === false ? 0 : DURATION;
    setGone(false);
    view.current?.play({ translationY: { from, to, duration } }, () => setGone(!isShown));
  });

  return (
    <TransitionView ref={view} pointerEvents="box-none" style={[styles.place, { height }]}>
      <Layer isActive={isShown} isPassThrough isVisible={!isGone}>
        <View
          {...tabKeys}
          role="tablist"
          style={[styles.bar, { backgroundColor: options?.backgroundColor, paddingBottom: bottom }]}
          testID={options?.testID}
        >
          {tabs.homes.map(
            (home, index) =>
              home && (
                <TabButton
                  key={home.key}
                  home={home}
                  isSelected={index === selected}
                  onPress={() => host.pressTab(index)}
                />
              ),
          )}
        </View>
      </Layer>
    </TransitionView>
  );
}

const styles = StyleSheet.create({
  place: { position: 'absolute', bottom: 0, start: 0, end: 0 },
  bar: {
    flex: 1,
    flexDirection: 'row',
    borderTopWidth: StyleSheet.hairlineWidth,
    borderTopColor: 'rgba(255, 255, 255, 0.12)',
  },
});
