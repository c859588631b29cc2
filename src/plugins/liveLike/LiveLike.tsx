import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { TestIDs } from '#/base/TestIDs';
import { ErrorState } from '#/components/ErrorState';
import { Loader } from '#/components/Loader';
import { TabItem, type TabItemProps } from '#/components/tabs/TabItem';
import { Tabs } from '#/components/tabs/Tabs';
import { buildTabStyle } from '#/components/tabs/tabStyles';
import { LABELS } from '#/labels/LABELS';
import { useIsKeyboardOpen } from '#/platform/keyboard/useIsKeyboardOpen';
import { useRealm } from '#/theme/RealmContext';
import { Style } from '#/theme/Style';
import { LLChat } from '../engagement/chat/LLChat';
import type { PluginAddOn } from '../types';
import { LiveLikeAddOn } from './LiveLikeAddOn';
import { LiveLikeLeaderboard } from './LiveLikeLeaderboard';
import { LiveLikeTimeline } from './LiveLikeTimeline';
import { MessageComposer } from './MessageComposer';
import { type EngagementProps, useEngagement } from './useEngagement';
import { useTimeline } from './useTimeline';

interface LiveLikeProps extends EngagementProps {
  addOns?: PluginAddOn[];
}

/** `Tabs` renders every content in the same place, so each needs a key to get its own state. */
const renderTab = (key: string, tab: TabItemProps, content: ReactNode) => (
  <TabItem {...tab} key={key}>
    <View key={key} style={styles.fill}>
      {content}
    </View>
  </TabItem>
);

/** A programme's public chat rooms, widget timeline and leaderboards, and the plugin's add-ons. */
export function LiveLike({ addOns = [], ...props }: LiveLikeProps) {
  const theme = useRealm()?.theme;
  const { hasFailed, isLoading, profile, program, retry, retryProfile } = useEngagement(props);
  const isKeyboardOpen = useIsKeyboardOpen();
  const timeline = useTimeline(program?.id, profile?.id);
  const { chat_rooms: rooms = [], id: programId, leaderboards = [] } = program ?? {};

  const chatTabs = rooms.map(
    ({ id, title, visibility }) =>
      id &&
      visibility === 'everyone' &&
      renderTab(
        `livelikeTab-${id}`,
        { customLabel: title, testID: `${TestIDs.LIVE_LIKE_CHAT}_${id}` },
        <LLChat MessageComposerComponent={MessageComposer} roomId={id} />,
      ),
  );
  const timelineTab =
    programId &&
    renderTab(
      'livelikeTabTimeline',
      { label: LABELS.liveLikeTimeline, testID: TestIDs.LIVE_LIKE_TIMELINE },
      <LiveLikeTimeline
        onRetry={profile ? timeline.retry : retryProfile}
        programId={programId}
        timeline={timeline}
      />,
    );
  const leaderboardTabs = leaderboards.map(
    ({ id, name }) =>
      id &&
      renderTab(
        `livelikeTab-leaderboard-${id}`,
        { customLabel: name, testID: `${TestIDs.LIVE_LIKE_LEADERBOARD}_${id}` },
        <LiveLikeLeaderboard leaderboardId={id} />,
      ),
  );
  const addOnTabs = addOns.map(
    ({ name, url }) =>
      url &&
      renderTab(
        `pluginTab-addon-${url}`,
        { customLabel: name, testID: `${TestIDs.PLUGIN_TAB}-addon-${url}` },
        <LiveLikeAddOn accessToken={profile?.access_token} url={url} />,
      ),
  );
  const tabs = [...chatTabs, timelineTab, ...leaderboardTabs, ...addOnTabs].filter(Boolean);

  const renderContent = () => {
    if (isLoading) return <Loader />;
    if (!tabs.length) {
      return (
        <ErrorState
          isFullScreen={false}
          onRetry={retry}
          showDownloads={false}
          title={LABELS.liveLikeFailedToFetchProgram}
        />
      );
    }
    return (
      <Tabs
        // Above a keyboard, a small phone has room for little more than the input.
        hideTabBar={tabs.length < 2 || isKeyboardOpen}
        styles={theme && { ...buildTabStyle(theme), headerItemContainer: styles.tab }}
      >
        {tabs}
      </Tabs>
    );
  };

  // The add-ons take the place of the error state, but the programme must stay within reach.
  const offersRetry = hasFailed && !isLoading && tabs.length > 0;
  return (
    <View style={styles.fill}>
      {renderContent()}
      {offersRetry && (
        <ErrorState
          isFullScreen={false}
          isSmallIcon
          onRetry={retry}
          showDownloads={false}
          style={styles.error}
        />
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  fill: { flex: 1 },
  error: { flexGrow: 0, marginBottom: 0, paddingVertical: 0 },
  // Closer together than the tabs above them, so that more of them fit on a phone.
  tab: { marginStart: Style.GUTTER, overflow: 'hidden' },
});
