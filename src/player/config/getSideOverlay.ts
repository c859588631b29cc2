import { isContentEPGLive } from '#/content/vocabulary';
import { getLabel } from '#/labels/getLabel';
import { LABELS } from '#/labels/LABELS';
import { uppercase } from '#/labels/uppercase';
import { Screens } from '#/navigation/Screens';
import { filterSidebarPlugins, isValidBrelvaPlugin } from '#/plugins/filterPlugins';
import { getMatchEventsPluginConfig } from '#/plugins/getMatchEventsPluginConfig';
import { normalisePlugins } from '#/plugins/normalisePlugin';
import { PluginManager } from '#/plugins/PluginManager';
import type { NormalisedPlugin } from '#/plugins/types';
import { SupportedFeatures } from '#/realm/SupportedFeatures';
import { SidebarType } from '../sidebar/SidebarType';
import type { Chapter, SessionVideo, VideoSessionView } from '../video/types';
import type { SideOverlay } from './types';

/** Returns the side panel for a video, or undefined if it doesn't apply. */
type Offer = (subject: {
  video: Partial<SessionVideo>;
  sidePlugins: NormalisedPlugin[];
  annotations?: Chapter[];
  navigationProps?: unknown;
}) =>
  | (Omit<SideOverlay, 'component'> & { screen?: string; props: Record<string, unknown> })
  | undefined;

const statistics: Offer = ({ sidePlugins, video }) => {
  const [plugin, ...others] = sidePlugins;
  const matchId = plugin?.configuration?.brelvaMatchId;
  if (!plugin || !matchId || others.length || !isValidBrelvaPlugin(plugin)) {
    return undefined;
  }
  const config = getMatchEventsPluginConfig(matchId);
  return {
    buttonIconUrl: 'ic_brelva_stats',
    buttonTTSIdentifier: getLabel(LABELS.ttsStats),
    screen: Screens.NORV_MESSAGING_OVERLAY,
    props: {
      sidebarType: SidebarType.NATIVE,
      sender: 'BRELVAStatsPlugin',
      type: 'sidebar',
      passProps: { matchId, isLive: video.live ?? false, config },
    },
  };
};

const chapters: Offer = ({ annotations }) =>
  SupportedFeatures.static.enableAnnotations && annotations?.length
    ? {
        buttonIconUrl: 'ic_annotations',
        buttonTTSIdentifier: getLabel(LABELS.ttsAnnotations),
        props: { sidebarType: SidebarType.ANNOTATIONS, annotations },
      }
    : undefined;

const plugins: Offer = ({ sidePlugins, video }) =>
  PluginManager.isEnabled() && sidePlugins.length
    ? {
        buttonIconUrl: 'ic_info',
        buttonTTSIdentifier: getLabel(LABELS.ttsInfo),
        props: { sidebarType: SidebarType.PLUGIN, plugins: sidePlugins, customId: video.id },
      }
    : undefined;

const fightCard: Offer = ({ video: { subEvents } }) =>
  SupportedFeatures.static.showSubEvents && subEvents?.length
    ? {
        buttonIconUrl: 'ic_info',
        buttonTTSIdentifier: getLabel(LABELS.ttsFightCard),
        props: { sidebarType: SidebarType.FIGHT_CARD, subEvents },
      }
    : undefined;

const guide: Offer = ({ video, navigationProps }) =>
  isContentEPGLive(video)
    ? {
        buttonIconUrl: 'ic_schedule',
        buttonTTSIdentifier: getLabel(LABELS.ttsSchedule),
        props: {
          sidebarType: SidebarType.VERTICAL_EPG,
          navigationProps,
          initialChannelId: video.programmingInfo?.channelId,
        },
      }
    : undefined;

const externalGuide: Offer = ({ video: { live, epgId } }) =>
  live && epgId
    ? {
        buttonIconUrl: 'ic_schedule',
        buttonTTSIdentifier: getLabel(LABELS.ttsSchedule),
        props: { sidebarType: SidebarType.EXTERNAL_EPG, epgId },
      }
    : undefined;

const OFFERS = [statistics, chapters, plugins, fightCard, guide, externalGuide];

/** Returns the first side panel that the video has content for. */
export function getSideOverlay(
  session: VideoSessionView | undefined,
  navigationProps: unknown,
): SideOverlay | undefined {
  if (!session) return undefined;
  const { video, annotations } = session;
  const sidePlugins = filterSidebarPlugins(normalisePlugins(video.plugins));
  for (const getOffer of OFFERS) {
    const offer = getOffer({ video, sidePlugins, annotations, navigationProps });
    if (!offer) continue;
    const { screen = Screens.VIDEO_SIDEBAR, props, ...button } = offer;
    const title = video.title && uppercase(video.title);
    const initialProps = { componentId: Screens.VIDEO_SIDEBAR, title, ...props };
    return { ...button, component: { name: screen, initialProps } };
  }
  return undefined;
}
