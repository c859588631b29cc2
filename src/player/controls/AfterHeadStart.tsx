import { type ReactNode, useEffect, useState } from 'react';
import { useObservable } from '#/lib/useObservable';
import { STREAM_HEAD_START_MS } from '../config/vocabulary';
import type { Player } from '../engine/Player';

/** Mounts its children once the stream has loaded or has had its head start, and then keeps them. */
export function AfterHeadStart({ player, children }: { player: Player; children: ReactNode }) {
  const isStarting = useObservable(
    player.state,
    ({ phase, time }) => (phase === 'idle' || phase === 'loading') && !time.end,
  );
  const [isDue, setDue] = useState(!isStarting);
  if (!isStarting && !isDue) setDue(true);
  useEffect(() => {
    const timer = setTimeout(() => setDue(true), STREAM_HEAD_START_MS);
    return () => clearTimeout(timer);
  }, []);
  return isDue ? children : null;
}
