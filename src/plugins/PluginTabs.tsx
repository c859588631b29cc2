import { StyleSheet, View } from 'react-native';
import { TestIDs } from '#/base/TestIDs';
import { TabItem } from '#/components/tabs/TabItem';
import { Tabs } from '#/components/tabs/Tabs';
import { buildTabStyle } from '#/components/tabs/tabStyles';
import type { ContentId } from '#/content/types';
import { useIsKeyboardOpen } from '#/platform/keyboard/useIsKeyboardOpen';
import { useRealm } from '#/theme/RealmContext';
import { Style } from '#/theme/Style';
import { PluginContent } from './PluginContent';
import type { NormalisedPlugin } from './types';

interface PluginTabsProps {
  plugins?: NormalisedPlugin[];
  /** The video's id. */
  customId?: ContentId;
}

/** The plugins in the panel beside the full-screen player. */
export function PluginTabs({ plugins = [], customId }: PluginTabsProps) {
  const theme = useRealm()?.theme;
  const isKeyboardOpen = useIsKeyboardOpen();
  const hasTabBar = plugins.length > 1 && !isKeyboardOpen;
  return (
    <View style={styles.container}>
      <View style={[styles.content, hasTabBar && styles.withTabBar]}>
        <Tabs hideTabBar={!hasTabBar} key={customId} styles={theme && buildTabStyle(theme)}>
          {plugins.map((plugin, index) => (
            <TabItem
              customLabel={plugin.name}
              key={plugin.id}
              testID={`${TestIDs.PLUGIN_TAB}_${plugin.id}_${index}`}
            >
              <PluginContent customId={customId} placement="sidebar" plugin={plugin} />
            </TabItem>
          ))}
        </Tabs>
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  container: { flex: 1, backgroundColor: Style.BLACK_COLOR },
  content: { flex: 1 },
  withTabBar: { marginTop: Style.GUTTER_X_SMALL },
});
