import { useEffect, useRef } from 'react';
import { AnalyticsManager } from '#/analytics/AnalyticsManager';
import { InterstitialEvents } from '#/analytics/events';
import { ViewType } from '#/content/pageVocabulary';
import { AccessibilityTags } from '#/content/vocabulary';
import type { CMSView, ViewTarget } from '../view/types';

export const INTERSTITIAL_VIEW_TYPES: readonly string[] = [
  ViewType.VOD,
  ViewType.PLAYLIST,
  ViewType.SEASON,
  ViewType.SERIES,
  ViewType.INTERSTITIAL,
];

/** Tracks that a content page has loaded, once per content id. */
export function useInterstitialAnalytics({
  type,
  id,
  view,
}: ViewTarget & { view?: CMSView }): void {
  const trackedId = useRef<number>(undefined);
  const metadata = view?.metadata;
  useEffect(() => {
    const contentId = Number(id);
    if (!id || !metadata || !Number.isFinite(contentId) || contentId === trackedId.current) return;
    if (!INTERSTITIAL_VIEW_TYPES.includes(type.toLowerCase())) return;
    trackedId.current = contentId;
    const { accessibilityTags = [], pageTitle = '' } = metadata;
    AnalyticsManager.track(InterstitialEvents.LOADED, {
      contentId,
      contentType: type,
      title: pageTitle,
      hasAudioDescription: accessibilityTags.includes(AccessibilityTags.DESCRIPTIVE_AUDIO),
      hasClosedCaption: accessibilityTags.includes(AccessibilityTags.CLOSED_CAPTIONS),
    });
  }, [type, id, metadata]);
}
