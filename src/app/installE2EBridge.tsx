import { useEffect, useState } from 'react';
import { ScrollView, StyleSheet, Text, View } from 'react-native';
import { store } from '#/base/store';
import { showContentSheet } from '#/browse/contentSheet/showContentSheet';
import type { VideoParams } from '#/components/access/types';
import { askForSelection } from '#/components/sheets/questions';
import { showActionSheetMenu } from '#/components/sheets/showActionSheetMenu';
import { DownloadManager } from '#/downloads/DownloadManager';
import { MenuSelectors } from '#/flows/menu/selectors';
import { getLabel, hasLabel } from '#/labels/getLabel';
import { LanguageThunks } from '#/labels/language/thunks';
import { showWatchlistSheet } from '#/lists/sheets/showWatchlistSheet';
import { LazyLiveActionSheet } from '#/live/sheet/LazyLiveActionSheet';
import { openLink } from '#/navigation/links/openLink';
import { NavigationState } from '#/navigation/NavigationState';
import { navigate } from '#/navigation/navigate';
import * as overlays from '#/navigation/overlays';
import { e2eBridge } from '#/platform/e2eBridge';
import { navigation } from '#/platform/navigation';
import type { HostProps, ScreenProps } from '#/platform/navigation/types';
import { SupportedFeatures } from '#/realm/SupportedFeatures';

const ROWS = Array.from({ length: 60 }, (_, row) => row);
const counts = { mounted: 0 };

interface ProbeProps extends HostProps {
  title?: string;
  throws?: boolean;
  /** Covers only a small area, like a toast. */
  isSmall?: boolean;
}

/** A minimal test screen that shows its title and counts its mounts. */
function Probe({ title = '', throws = false, isSmall = false, componentId }: ProbeProps) {
  const [taps, setTaps] = useState(0);
  useEffect(() => {
    counts.mounted += 1;
    return () => {
      counts.mounted -= 1;
    };
  }, []);
  if (throws) throw new Error('A probe that throws while rendering');
  const content = (
    <Text
      role="button"
      onPress={() => setTaps(taps + 1)}
      style={{ padding: 16, color: 'white', backgroundColor: '#333' }}
    >
      {`${title} ${taps}`}
    </Text>
  );
  if (isSmall) return <View style={styles.beside}>{content}</View>;
  return (
    <ScrollView testID={`probe-${componentId}`} style={{ backgroundColor: '#111' }}>
      {content}
      {ROWS.map(row => (
        <Text key={row} style={{ padding: 16, color: 'white' }}>{`${title}, row ${row}`}</Text>
      ))}
    </ScrollView>
  );
}

const styles = StyleSheet.create({ beside: { pointerEvents: 'box-none', paddingTop: 300 } });

/** The title of the menu item that opens the screen. */
function getMenuTitle(screen: string): string | undefined {
  const toKey = (name: unknown) => String(name).replaceAll('_', '').toLowerCase();
  const items = MenuSelectors.getState(store.getState()).menus?.flatMap(menu => menu.items);
  return items?.find(({ data }) => toKey(data['view']) === toKey(screen))?.title;
}

/**
 * Exposes app internals so that end-to-end tests can drive and inspect it. Call it in e2e builds
 * only.
 */
export function installE2EBridge(): void {
  navigation.registerScreen(
    'probe',
    () => Probe,
    () => Probe,
  );
  e2eBridge.open('navigation', navigation);
  e2eBridge.open('NavigationState', NavigationState);
  e2eBridge.open('openScreen', (screen: string, passProps?: ScreenProps) =>
    navigate({
      componentId: NavigationState.componentId,
      screen,
      passProps,
      title: hasLabel(screen) ? getLabel(screen) : getMenuTitle(screen),
    }),
  );
  e2eBridge.open('DownloadManager', DownloadManager);
  e2eBridge.open('SupportedFeatures', SupportedFeatures);
  e2eBridge.open('store', store);
  e2eBridge.open('LanguageThunks', LanguageThunks);
  e2eBridge.open('overlays', overlays);
  e2eBridge.open('sheets', {
    askForSelection,
    showActionSheetMenu,
    showContentSheet,
    showWatchlistSheet,
    openLink,
    showLiveSheet: (videoParams: VideoParams) =>
      overlays.showActionSheet(LazyLiveActionSheet, { videoParams }),
    showTooltip: (text: string) => {
      const Component = <Text style={{ padding: 16, backgroundColor: 'white' }}>{text}</Text>;
      overlays.showTooltip({ Component, x: 150, y: 400, width: 90, height: 40 });
    },
  });
  e2eBridge.open('counts', counts);
}
