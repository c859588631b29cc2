import { useEffect, useEffectEvent } from 'react';
import { NavigationWrapper } from '#/navigation/NavigationWrapper';
import { dismissModal } from '#/navigation/navigate';
import { getBackButton, getCloseButton } from '#/navigation/presets';
import { backPress } from '#/platform/backPress';
import { navigation } from '#/platform/navigation';
import { getScreenPosition } from '#/platform/navigation/getScreenPosition';
import { getProvidersInfo } from '#/session/providers/getValidProviders';
import type { FlowId } from '#/session/vocabulary';
import { canCancelAuthenticationFlow } from '#/signin/canCancelAuthenticationFlow';
import { isPasswordResetFlow } from '#/signin/flowKinds';

interface FlowNavigation {
  componentId: string;
  flowId?: FlowId;
  /** Undefined on the first step. */
  onBackStep?(): void;
  /** Called before the screen is popped or dismissed. */
  onLeave?(): void;
}

function getLeftButtons(componentId: string, flowId: FlowId | undefined, hasBackStep: boolean) {
  const { canPop, isInModal } = getScreenPosition(componentId);
  if (hasBackStep || canPop) return [getBackButton()];
  // A reset form that a link opened has no other way out on iOS.
  const canClose =
    canCancelAuthenticationFlow() ||
    getProvidersInfo().multipleProviders ||
    isPasswordResetFlow(flowId);
  return isInModal && canClose ? [getCloseButton()] : [];
}

/** Owns a sign-in screen's left top-bar button and the back press. */
export function useFlowNavigation({
  componentId,
  flowId,
  onBackStep,
  onLeave,
}: FlowNavigation): void {
  const hasBackStep = onBackStep !== undefined;
  useEffect(() => {
    NavigationWrapper.mergeOptions(componentId, {
      topBar: {
        backButton: { visible: false, popStackOnPress: false },
        leftButtons: getLeftButtons(componentId, flowId, hasBackStep),
      },
    });
  }, [componentId, flowId, hasBackStep]);

  /** Returns false for a covered screen and for the root, where the press is someone else's. */
  const goBack = useEffectEvent((): boolean => {
    const { canPop, isFront, isInModal } = getScreenPosition(componentId);
    if (!isFront || !(onBackStep || canPop || isInModal)) return false;
    if (onBackStep) {
      onBackStep();
      return true;
    }
    onLeave?.();
    if (canPop) NavigationWrapper.withBackwardsNavigation().pop(componentId);
    else dismissModal(componentId, { withBackwardsNavigation: true });
    return true;
  });

  useEffect(() => {
    const subscriptions = [
      backPress.addListener(() => goBack()),
      navigation.bindComponent(componentId, { navigationButtonPressed: () => goBack() }),
    ];
    return () => {
      for (const subscription of subscriptions) subscription.remove();
    };
  }, [componentId]);
}
