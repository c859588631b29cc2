import type { Subscription } from '#/lib/Subscription';

async function getSessions() {
  const { CastContext } = await import('react-native-google-cast');
  return CastContext.getSessionManager();
}

/** Without Play services, or with a connection that has just ended, there is nothing to stop. */
const attempt = (work: () => Promise<void>) => () => work().catch(() => {});

export const stopVideo = attempt(async () => {
  const session = await (await getSessions()).getCurrentCastSession();
  await session?.client.stop();
});

export const disconnect = attempt(async () => {
  const sessions = await getSessions();
  if (await sessions.getCurrentCastSession()) {
    await sessions.endCurrentSession(true);
    return;
  }
  // After a launch, the SDK takes a moment to resume the session of the last one.
  let subscriptions: Subscription[] = [];
  const stopWaiting = () => {
    for (const subscription of subscriptions) subscription.remove();
  };
  subscriptions = [
    sessions.onSessionStarted(stopWaiting),
    sessions.onSessionResumed(() => {
      stopWaiting();
      void disconnect();
    }),
  ];
});
