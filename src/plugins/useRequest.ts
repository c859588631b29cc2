import { useEffect, useEffectEvent, useState } from 'react';

interface Outcome<Value> {
  key: string;
  attempt: number;
  value?: Value;
  hasFailed: boolean;
}

/**
 * Runs a request on mount and whenever `key` changes. Nothing of an earlier key is ever returned; a
 * retry keeps the last value until it has a new one.
 */
export function useRequest<Value>(key: string, request: () => Promise<Value>) {
  const [attempt, setAttempt] = useState(0);
  const [outcome, setOutcome] = useState<Outcome<Value>>();
  const run = useEffectEvent(request);

  useEffect(() => {
    let isCurrent = true;
    run().then(
      value => isCurrent && setOutcome({ key, attempt, value, hasFailed: false }),
      () =>
        isCurrent &&
        setOutcome(last => ({ ...(last?.key === key && last), key, attempt, hasFailed: true })),
    );
    return () => {
      isCurrent = false;
    };
  }, [key, attempt]);

  const current = outcome?.key === key ? outcome : undefined;
  const isLoading = current?.attempt !== attempt;
  return {
    value: current?.value,
    isLoading,
    hasFailed: !isLoading && current?.hasFailed === true,
    retry: () => setAttempt(count => count + 1),
  };
}
