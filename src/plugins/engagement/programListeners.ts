import { isRecord } from '#/lib/isRecord';
import type { Subscription } from '#/lib/Subscription';
import { subscribeToChannel } from '../subscribeToChannel';
import { EngagementEvent, getProgramChannel } from './channels';
import { readSummaries } from './readers';
import { request } from './request';
import type { WidgetSummary } from './types';

export type ProgramListener = (update: { event: string; message: WidgetSummary }) => void;

interface Program {
  programId: string;
}

const registrations = new Set<
  Program & { listener: ProgramListener; subscription: Subscription }
>();

/** Notifies the listener of each widget that is published from now on, once. */
export function addProgramListener({ programId }: Program, listener: ProgramListener): void {
  // A channel that joins the connection replays its recent messages, which aren't new.
  const start = request(['programs', programId, 'latest']).then(
    ({ sequence }) => Number(sequence) || 0,
    () => 0,
  );
  let latest = 0;
  const subscription = subscribeToChannel(getProgramChannel(programId), ({ event, message }) => {
    const [widget] = readSummaries([message]);
    if (event !== EngagementEvent.WIDGET_CREATED || !widget || !isRecord(message)) return;
    const sequence = Number(message['sequence']);
    void start.then(first => {
      if (!registrations.has(registration) || sequence <= Math.max(first, latest)) return;
      latest = sequence || latest;
      listener({ event, message: widget });
    });
  });
  const registration = { programId, listener, subscription };
  registrations.add(registration);
}

export function removeProgramListener({ programId }: Program, listener: ProgramListener): void {
  for (const registration of registrations) {
    if (registration.programId !== programId || registration.listener !== listener) continue;
    registration.subscription.remove();
    registrations.delete(registration);
  }
}
