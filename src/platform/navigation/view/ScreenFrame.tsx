import { memo, useEffect } from 'react';
import { StyleSheet, View } from 'react-native';
import { useObservable } from '#/lib/useObservable';
import { keyboard } from '#/platform/keyboard';
import { usePageTitle } from '#/platform/pageTitle';
import { useSafeAreaInsets } from '#/platform/safeArea';
import type { ScreenInstance } from '../core/ScreenInstance';
import { getBarHeights } from '../metrics';
import type { ScreenOptions } from '../types';
import { fill } from './fill';
import { ScreenInstanceView } from './ScreenInstanceView';
import { TopBar } from './TopBar';

interface ScreenFrameProps {
  screen: ScreenInstance;
  canGoBack: boolean;
}

const isTopBarHidden = ({ topBar }: ScreenOptions): boolean =>
  topBar?.visible === false || topBar?.height === 0;

const getTitle = ({ bottomTab, topBar }: ScreenOptions): string | undefined =>
  topBar?.title?.text || bottomTab?.text;

/** Content padding for the bars that don't overlay the content. */
function useContentPadding(screen: ScreenInstance) {
  const insets = useSafeAreaInsets();
  const isUnderBar = useObservable(screen.options, ({ topBar }) => topBar?.drawBehind === true);
  const hasNoBar = useObservable(screen.options, isTopBarHidden);
  const isAboveTabs = useObservable(
    screen.options,
    ({ bottomTabs }) => bottomTabs?.visible !== false && !bottomTabs?.drawBehind,
  );
  const { topBarHeight, bottomTabsHeight } = getBarHeights();
  return {
    paddingTop: isUnderBar || hasNoBar ? 0 : topBarHeight + insets.top,
    paddingBottom: screen.stack?.isInTabs && isAboveTabs ? bottomTabsHeight + insets.bottom : 0,
  };
}

/** A screen with its top bar; memoised so that a push doesn't re-render the screens below. */
export const ScreenFrame = memo(function ScreenFrame({ screen, canGoBack }: ScreenFrameProps) {
  const backgroundColor = useObservable(screen.options, ({ layout }) => layout?.backgroundColor);
  const isBarHidden = useObservable(screen.options, isTopBarHidden);
  const padding = useContentPadding(screen);
  usePageTitle(useObservable(screen.options, getTitle));

  useEffect(
    () => () => {
      if (screen.options.get().blurOnUnmount) keyboard.dismiss();
    },
    [screen],
  );

  return (
    <View style={[fill, { backgroundColor }]}>
      {!isBarHidden && <TopBar screen={screen} canGoBack={canGoBack} />}
      <View role="main" style={[styles.content, padding]}>
        <ScreenInstanceView component={screen} />
      </View>
    </View>
  );
});

const styles = StyleSheet.create({ content: { flex: 1 } });
