import { AnalyticsManager } from '#/analytics/AnalyticsManager';
import { InterstitialEvents } from '#/analytics/events';
import { NavigationState } from '#/navigation/NavigationState';
import { withActionData } from '../../engine/elements';
import { useContentView } from '../ContentViewContext';
import type { ComposedButtonProps } from './types';

export function trackClickEvent({ action, label }: ComposedButtonProps): void {
  AnalyticsManager.track(InterstitialEvents.CTA_CLICK, {
    buttonText: label,
    contentId: action?.data?.id,
    title: action?.data?.title,
    contentType: action?.data?.type,
    previousView: NavigationState.prevComponentName,
  });
}

/** Returns a function that tracks the press, emits the action and returns its handler's result. */
export function useButtonPress(button: ComposedButtonProps): (data?: object) => unknown {
  const { pageManager } = useContentView();
  return (data = {}) => {
    trackClickEvent(button);
    return pageManager?.handleAction(withActionData(button.action, data));
  };
}
