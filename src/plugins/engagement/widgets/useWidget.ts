import { useEffect, useEffectEvent, useState } from 'react';
import { isRecord } from '#/lib/isRecord';
import { subscribeToChannel } from '../../subscribeToChannel';
import { useRequest } from '../../useRequest';
import { getWidget, postAnswer } from '../api';
import { EngagementEvent, getProgramChannel } from '../channels';
import { readResults } from '../readers';
import type { Widget, WidgetAnswer, WidgetResults } from '../types';
import { useEngagementProfile } from '../useEngagementProfile';
import type { WidgetProps } from './types';

function withNewest(widget: Widget, results?: WidgetResults): Widget {
  return results && results.revision > widget.results.revision ? { ...widget, results } : widget;
}

/** Loads a widget, follows its results, runs its clock and sends its answers. */
export function useWidget({ programId, widgetId, onInteractiveTimeout }: WidgetProps) {
  const profileId = useEngagementProfile()?.id;
  const key = `${widgetId}/${profileId}`;
  const { value: loaded, hasFailed, retry } = useRequest(key, () => getWidget(widgetId));
  const [answered, setAnswered] = useState<{ key: string; widget: Widget }>();
  const [liveResults, setLiveResults] = useState<WidgetResults>();
  const [pending, setPending] = useState<WidgetAnswer>();
  const [hasSendFailed, setHasSendFailed] = useState(false);
  const [hasTimedOut, setHasTimedOut] = useState(false);

  useEffect(() => {
    const subscription = subscribeToChannel(getProgramChannel(programId), ({ event, message }) => {
      const isOwn = isRecord(message) && message['id'] === widgetId;
      if (event !== EngagementEvent.WIDGET_RESULTS || !isOwn) return;
      const results = readResults(message['results']);
      setLiveResults(last => (last && last.revision > results.revision ? last : results));
    });
    return () => subscription.remove();
  }, [programId, widgetId]);

  const secondsLeft = hasTimedOut ? undefined : loaded?.seconds_left;
  const handleTimeout = useEffectEvent(() => {
    setHasTimedOut(true);
    if (onInteractiveTimeout) onInteractiveTimeout();
    // A widget that stays on screen loads its outcome, which was withheld until now.
    else if (secondsLeft) retry();
  });
  useEffect(() => {
    if (secondsLeft === undefined) return undefined;
    const timer = setTimeout(() => handleTimeout(), secondsLeft * 1000);
    return () => clearTimeout(timer);
  }, [secondsLeft]);

  const submit = async (answer: WidgetAnswer) => {
    setPending(answer);
    const widget = await postAnswer(widgetId, answer).catch(() => undefined);
    if (widget) setAnswered({ key, widget });
    setPending(undefined);
    setHasSendFailed(!widget);
    return !!widget;
  };

  const current = answered?.key === key ? answered.widget : loaded;
  const isOver = hasTimedOut || secondsLeft === 0;
  return {
    widget: current && withNewest(current, liveResults),
    canAnswer: !!profileId && !isOver,
    hasFailed,
    hasSendFailed,
    isOver,
    pending,
    retry,
    secondsLeft,
    submit,
  };
}
