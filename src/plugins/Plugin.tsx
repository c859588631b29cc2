import { useEffect } from 'react';
import { KeyboardAvoidingView, StyleSheet, View } from 'react-native';
import { useSelector } from 'react-redux';
import { isAndroid, isIos } from '#/base/deviceType';
import { dispatch, type RootState } from '#/base/store';
import { ErrorState } from '#/components/ErrorState';
import { ScreenWrapper } from '#/components/frame/ScreenWrapper';
import { Loader } from '#/components/Loader';
import { uppercase } from '#/labels/uppercase';
import { useObservable } from '#/lib/useObservable';
import { NavigationWrapper } from '#/navigation/NavigationWrapper';
import type { ImageSource } from '#/platform/image/types';
import { SafeAreaView, useSafeAreaInsets } from '#/platform/safeArea';
import { Style } from '#/theme/Style';
import { engagementSession } from './engagement/engagementSession';
import { PluginContent } from './PluginContent';
import { PluginSelectors } from './selectors';
import { PluginsThunks } from './thunks';
import { useRequest } from './useRequest';

interface PluginProps {
  componentId: string;
  pluginId?: string;
  tabIcon?: ImageSource;
  tabIconName?: string;
  isBottomTab?: boolean;
  isFromLink?: boolean;
}

const Container = isIos ? KeyboardAvoidingView : View;

/** The screen of one plugin, fetched by id. A copy from an earlier fetch shows meanwhile. */
export function Plugin({
  componentId,
  pluginId = '',
  tabIcon,
  tabIconName,
  isBottomTab,
  isFromLink,
}: PluginProps) {
  const plugin = useSelector((state: RootState) => PluginSelectors.getPlugin(state, pluginId));
  // A purge empties the slice under a screen that stays mounted.
  const generation = useObservable(engagementSession.state, state => state.generation);
  const fetch = useRequest(`${generation}/${pluginId}`, () =>
    dispatch(PluginsThunks.fetchPlugin({ pluginInstanceId: pluginId })),
  );

  const { bottom } = useSafeAreaInsets();
  // A link knows only the id; a menu item has a title of its own.
  const linkTitle = isFromLink ? plugin?.name : undefined;
  useEffect(() => {
    if (!linkTitle || isBottomTab) return;
    NavigationWrapper.mergeOptions(componentId, {
      topBar: { title: { text: uppercase(linkTitle) } },
    });
  }, [componentId, isBottomTab, linkTitle]);

  const renderContent = () => {
    if (fetch.value === false && !fetch.isLoading) {
      return <ErrorState icon={tabIconName} iconImageSource={tabIcon} onRetry={fetch.retry} />;
    }
    if (!plugin) return <Loader />;
    return (
      <Container
        behavior="padding"
        // The keyboard covers the safe area's bottom, too.
        keyboardVerticalOffset={isBottomTab ? 0 : -bottom}
        style={styles.fill}
      >
        <SafeAreaView style={styles.container}>
          {/* A page is placed absolutely, and would ignore the padding. */}
          <View style={styles.fill}>
            <PluginContent placement="screen" plugin={plugin} />
          </View>
        </SafeAreaView>
      </Container>
    );
  };

  return (
    <ScreenWrapper componentId={componentId} isBottomTab={isBottomTab} topbarGradient={false}>
      {renderContent()}
    </ScreenWrapper>
  );
}

const styles = StyleSheet.create({
  fill: { flex: 1 },
  // The safe area clears the status bar, and this the transparent top bar.
  container: {
    flex: 1,
    paddingTop: Style.NAVI_BAR_HEIGHT + (isAndroid ? 0 : Style.GUTTER_X_SMALL),
  },
});
