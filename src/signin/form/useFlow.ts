import { useEffect, useEffectEvent, useState } from 'react';
import type { ErrorContext } from '#/base/logging/ERROR_LABELS';
import { callErrorAlert } from '#/components/alerts/alerts';
import { createFlow, deleteFlow } from '#/session/authentication/createFlow';
import type { AuthenticationProvider } from '#/session/types';
import type { FlowId } from '#/session/vocabulary';

interface FlowOptions {
  /** The context of the alert when the flow can't be created. */
  errorContext: ErrorContext;
  /** Keeps the record after the screen has closed, so that the next visit finds its values. */
  isKept?: boolean;
  onCreated?(): void;
}

/** Mounted screens by flow: a login link can open a second form over the login root. */
const screenCounts = new Map<FlowId, number>();

function retain(flowId: FlowId): () => void {
  screenCounts.set(flowId, (screenCounts.get(flowId) ?? 0) + 1);
  return () => {
    const count = (screenCounts.get(flowId) ?? 1) - 1;
    screenCounts.set(flowId, count);
    if (count === 0) deleteFlow(flowId);
  };
}

/** Creates a screen's flow on mount, and deletes it when its last screen has closed. */
export function useFlow(
  provider: AuthenticationProvider | undefined,
  flowId: FlowId,
  { errorContext, isKept = false, onCreated }: FlowOptions,
): { isPreparing: boolean } {
  const [isPreparing, setPreparing] = useState(true);
  const create = useEffectEvent(async () => {
    try {
      await createFlow(provider, flowId);
    } catch (error) {
      callErrorAlert(error, errorContext);
      setPreparing(false);
      return;
    }
    setPreparing(false);
    onCreated?.();
  });
  useEffect(() => {
    void create();
    return isKept ? undefined : retain(flowId);
  }, [flowId, isKept]);
  return { isPreparing };
}
