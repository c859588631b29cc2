import { useEffect, useEffectEvent, useState } from 'react';
import { Observable } from '#/lib/Observable';
import { useObservable } from '#/lib/useObservable';
import { navigation } from '#/platform/navigation';

interface OwnRecord<Value> {
  componentId?: string;
  /** The record's name; the store holds one at a time. */
  name: string;
  /** Identifies what this screen requests. */
  request: string;
  /** The stored record. Undefined while it loads, after it failed, and if it is known to be another. */
  stored?: Value;
  fetch: () => void;
}

/** The request that each shared record answers, by the record's name. */
const requests = new Observable<Readonly<Record<string, string>>>({});

export const claimRecord = (name: string, request: string): void =>
  requests.set({ ...requests.get(), [name]: request });

/**
 * Returns a record that the store holds only once, and the function that fetches it. When another
 * screen of the back stack or of another tab replaces the record with its own, this one keeps its
 * last copy. It fetches the record again as it reappears, with the copy still on screen.
 */
export function useOwnRecord<Value>({
  componentId,
  name,
  request,
  stored,
  fetch,
}: OwnRecord<Value>): [record: Value | undefined, fetch: () => void] {
  const isOwn = useObservable(requests, all => all[name] === request);
  /** Another screen's record, which is still stored as this one's request starts. */
  const [replaced, setReplaced] = useState<Value>();
  const current = isOwn && stored !== replaced ? stored : undefined;
  const key = `${name}/${request}`;
  const [copy, setCopy] = useState<{ key: string; record: Value }>();
  const isKept = copy?.key === key;
  if (current !== undefined && !(isKept && copy.record === current)) {
    setCopy({ key, record: current });
  }

  const isClaimed = () => requests.get()[name] === request;
  const claimAndFetch = () => {
    if (!isClaimed()) setReplaced(stored);
    claimRecord(name, request);
    fetch();
  };
  const restore = useEffectEvent(() => {
    if (!isClaimed() || (isKept && stored === undefined)) claimAndFetch();
  });
  useEffect(() => {
    if (!componentId) return undefined;
    const subscription = navigation.bindComponent(componentId, {
      componentDidAppear: () => restore(),
    });
    return () => subscription.remove();
  }, [componentId]);

  return [current ?? (isKept ? copy.record : undefined), claimAndFetch];
}
