import type { ReactElement, ReactNode } from 'react';
import { StyleSheet } from 'react-native';
import { FightCard } from '#/athletes/fightCard/FightCard';
import { TestIDs } from '#/base/TestIDs';
import { TabItem } from '#/components/tabs/TabItem';
import { isContentLive } from '#/content/vocabulary';
import { DownloadList } from '#/downloads/list/DownloadList';
import { ExternalEPG } from '#/guide/external/ExternalEPG';
import { EPGVertical } from '#/guide/vertical/EPGVertical';
import { LABELS } from '#/labels/LABELS';
import { filterVideoDetailsPlugins } from '#/plugins/filterPlugins';
import { getBettingClientId } from '#/plugins/getBettingClientId';
import { normalisePlugins } from '#/plugins/normalisePlugin';
import { PluginContent } from '#/plugins/PluginContent';
import { PluginManager } from '#/plugins/PluginManager';
import { EmbetWebView } from '#/plugins/web/EmbetWebView';
import { SupportedFeatures } from '#/realm/SupportedFeatures';
import { Style } from '#/theme/Style';
import { Annotations } from '../sidebar/Annotations';
import type { SessionVideo } from '../video/types';
import { RelatedVideoList } from './RelatedVideoList';
import type { VideoDetailsProps } from './VideoDetails';

type Subject = VideoDetailsProps & { content: Partial<SessionVideo> };

function getPluginTabs({ content }: Subject): ReactElement[] {
  if (!PluginManager.isEnabled()) return [];
  const plugins = filterVideoDetailsPlugins(normalisePlugins(content.plugins));
  return plugins.map(plugin => (
    <TabItem
      customLabel={plugin.name}
      key={`pluginTab-${plugin.id}`}
      testID={`${TestIDs.PLUGIN_TAB}_${plugin.id}`}
    >
      <PluginContent
        customId={content.id}
        isLive={isContentLive(content)}
        placement="vertical"
        plugin={plugin}
      />
    </TabItem>
  ));
}

const getFightCard = ({ componentId, content: { subEvents } }: Subject): ReactNode =>
  subEvents?.length ? (
    <FightCard componentId={componentId} grid shouldOpenInNewScreen={false} subEvents={subEvents} />
  ) : null;

/** The current channel's EPG, or else an external one. */
function getGuide({ content, epgId, navigateToLiveVideo }: Subject): ReactNode {
  if (isContentLive(content) && content.programmingInfo !== undefined) {
    return (
      <EPGVertical
        initialChannelId={content.programmingInfo?.channelId}
        navigateToLiveVideo={navigateToLiveVideo}
      />
    );
  }
  return epgId ? <ExternalEPG epgId={epgId} /> : null;
}

function getRelatedVideos(subject: Subject): ReactNode {
  const { componentId, content, relatedVideos } = subject;
  const isLive = isContentLive(content);
  if (!relatedVideos.length) return null;
  return (
    <RelatedVideoList
      adConfig={subject.adConfig}
      componentId={componentId}
      contentContext={subject.contentContext}
      excludeContentId={content.id}
      playlistId={subject.playlistId}
      relatedBucket={isLive ? undefined : { contentList: relatedVideos }}
      relatedVideoPayload={subject.relatedVideoPayload}
      seasonId={subject.seasonId}
      shouldFetchMore={isLive}
      videoContentContainerStyle={styles.videos}
    />
  );
}

const getChapters = ({ annotations }: Subject): ReactNode =>
  SupportedFeatures.static.enableAnnotations && annotations?.length ? (
    <Annotations annotations={annotations} />
  ) : null;

/** Only for events that are live now, and not in full screen. */
function getBets({ content, isFullScreen }: Subject): ReactNode {
  const clientId = getBettingClientId();
  const isOnAir = isContentLive(content) && content.live === true;
  if (isFullScreen || !clientId || !content.id || !isOnAir) return null;
  return <EmbetWebView clientId={clientId} customId={content.id} key={content.id} />;
}

const getDownloads = ({
  componentId,
  selectedDownloadGroup,
  shouldPlayOffline,
}: Subject): ReactNode =>
  shouldPlayOffline ? (
    <DownloadList
      componentId={componentId}
      isDownloadable={false}
      isFullScreen={false}
      selectedDownloadGroup={selectedDownloadGroup}
    />
  ) : null;

const TABS: [label: string, testID: string, getContent: (subject: Subject) => ReactNode][] = [
  [LABELS.fightCardsTab, TestIDs.FIGHTCARD_TAB, getFightCard],
  [LABELS.programmeGuideTab, TestIDs.EPG_TAB, getGuide],
  [LABELS.videosTab, TestIDs.VIDEOS_TAB, getRelatedVideos],
  [LABELS.annotationsTab, TestIDs.ANNOTATIONS_TAB, getChapters],
  [LABELS.embetTab, TestIDs.EMBET_TAB, getBets],
  [LABELS.downloads, TestIDs.DOWNLOADS_TAB, getDownloads],
];

/** Returns a tab for each section that has content, in display order. */
export function getDetailTabs(subject: Subject): ReactElement[] {
  const tabs = TABS.flatMap(([label, testID, getContent]) => {
    const content = getContent(subject);
    return content
      ? [
          <TabItem key={testID} label={label} testID={testID}>
            {content}
          </TabItem>,
        ]
      : [];
  });
  return [...getPluginTabs(subject), ...tabs];
}

const styles = StyleSheet.create({
  // Not `paddingVertical`: the list's own `paddingTop` would override it.
  videos: { paddingTop: Style.GUTTER, paddingBottom: Style.GUTTER },
});
