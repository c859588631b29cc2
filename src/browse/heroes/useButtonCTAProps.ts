import { useSelector } from 'react-redux';
import { AnalyticsManager } from '#/analytics/AnalyticsManager';
import { navigateToVideoIfHasAccess } from '#/components/access/navigateToVideoIfHasAccess';
import { CtaLinkTypes, CtaViewTypes, EContentType, LinkTypes } from '#/content/vocabulary';
import { getLabel } from '#/labels/getLabel';
import { LABELS } from '#/labels/LABELS';
import {
  navigateToCustomSection,
  navigateToPlaylist,
  navigateToSeason,
  navigateToSeries,
} from '#/navigation/collections';
import { openLink } from '#/navigation/links/openLink';
import type { AdConfig, RelatedVideoPayload } from '#/player/video/types';
import { AuthenticationSelectors } from '#/session/authentication/selectors';
import { navigateToInitialAuthScreen } from '#/session/navigation';
import { AnimatedHeroState } from './AnimatedHeroState';
import { type CtaData, type CtaEvent, type CtaTrackingData, HERO_BUCKET_ID } from './cta';

export interface ButtonCTAParams {
  componentId: string;
  data?: CtaData;
  trackingData: CtaTrackingData;
  adConfig?: AdConfig;
  relatedVideoPayload?: RelatedVideoPayload;
}

/** The context for handling a press: the button's props and the user's state. */
interface Press extends ButtonCTAParams {
  data: CtaData;
  text: string;
  isGuest: boolean;
  skipInterstitial: boolean;
}

function getText({ ctaText, link }: CtaData): string {
  if (ctaText) return ctaText;
  switch (link?.view?.viewType) {
    case CtaViewTypes.LOGIN:
      return getLabel(LABELS.login);
    case CtaViewTypes.SIGNUP:
      return getLabel(LABELS.signUp);
    default:
      return getLabel(LABELS.watchNow);
  }
}

function track({ data: { link = {} }, trackingData, text }: Press): void {
  const { name, bucketId, linkTarget, linkTargetType, gridPosition } = trackingData;
  const isExternal = link.type === CtaLinkTypes.EXTERNAL;
  const isInHero = bucketId === HERO_BUCKET_ID;
  AnalyticsManager.track(name, {
    ...(isInHero && {
      animatedHeroPlaying:
        AnimatedHeroState.isPlaying(trackingData.animatedBackgroundEntityId) ?? false,
    }),
    id: isExternal ? undefined : link.event?.id,
    bucketId,
    linkTarget,
    linkTargetType,
    gridPosition,
    ctaText: text,
    sectionName: isExternal ? link.url : (link.name ?? link.event?.title ?? link.view?.viewType),
    type: link.type,
  });
}

function openVideo(press: Press, id: CtaEvent['id'], event: CtaEvent, type?: string): void {
  const { componentId, adConfig, relatedVideoPayload, trackingData, skipInterstitial } = press;
  if (!id || !type) return;
  const video = {
    adConfig,
    bucketTitle: trackingData.bucketId === undefined ? undefined : String(trackingData.bucketId),
    id,
    playlistId: event.playlistId,
    seasonId: event.seasonId,
    relatedVideoPayload,
    type,
    // A hero's video resumes from its preview position.
    resumePosition: AnimatedHeroState.getProgress(id),
  };
  void navigateToVideoIfHasAccess(componentId, video, { skipInterstitial });
}

function openContent(press: Press, event: CtaEvent): void {
  const { componentId } = press;
  const { id, type, sectionName, liveEventId } = event;
  if (type === LinkTypes.EPG) openVideo(press, liveEventId, event, EContentType.LIVE);
  else if (type === LinkTypes.SECTION_LINK) {
    if (sectionName) void navigateToCustomSection(componentId, { sectionName });
  } else if (!id) return;
  else if (type === LinkTypes.PLAYLIST) {
    navigateToPlaylist(componentId, { playlistInfo: { ...event, id } });
  } else if (type === LinkTypes.VOD_SEASON) void navigateToSeason(componentId, { seasonId: id });
  else if (type === LinkTypes.VOD_SERIES) void navigateToSeries(componentId, { seriesId: id });
  else openVideo(press, id, event, type);
}

function openRoute({ componentId, isGuest }: Press, viewType?: string): void {
  const isRegister = viewType === CtaViewTypes.SIGNUP;
  if (!isGuest || !(isRegister || viewType === CtaViewTypes.LOGIN)) return;
  navigateToInitialAuthScreen({ componentId, isRegister });
}

function handlePress(press: Press): void {
  const { componentId } = press;
  const { type, url, name, view, event } = press.data.link ?? {};
  switch (type) {
    case CtaLinkTypes.EXTERNAL:
      void openLink(componentId, { link: url });
      break;
    case CtaLinkTypes.SECTION:
      if (name) void navigateToCustomSection(componentId, { sectionName: name });
      break;
    case CtaLinkTypes.ROUTE:
      openRoute(press, view?.viewType);
      break;
    case CtaLinkTypes.CONTENT:
      if (event) openContent(press, event);
      break;
  }
}

/**
 * Returns the text and press handler of an API-configured button, or undefined without data. Other
 * props are passed through.
 */
export function useButtonCTAProps<ExtraProps extends object>({
  componentId,
  data,
  trackingData,
  adConfig,
  relatedVideoPayload,
  ...buttonProps
}: ButtonCTAParams & ExtraProps) {
  const isGuest = useSelector(AuthenticationSelectors.getIsGuest) ?? false;
  if (!data) return undefined;
  const text = getText(data);
  const props = { componentId, data, trackingData, adConfig, relatedVideoPayload };
  return {
    ...buttonProps,
    text,
    /**
     * `skipInterstitial` is for a hero that opens automatically: that isn't tracked as a press and
     * skips the video's interstitial.
     */
    createOnPress:
      (skipInterstitial = false) =>
      () => {
        const press = { ...props, text, isGuest, skipInterstitial };
        if (!skipInterstitial) track(press);
        handlePress(press);
      },
  };
}
