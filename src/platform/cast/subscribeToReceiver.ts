import type { CastSession, MediaStatus } from 'react-native-google-cast';
import type { Subscription } from '#/lib/Subscription';
import { CastStream } from './CastStream';
import type { CastReceiver, CastVideo } from './types';

/** Any sender on the network can set the custom data. */
function getVideo(status: MediaStatus | null): CastVideo | undefined {
  if (!status || status.playerState === 'idle') return undefined;
  const { id, isLive }: { id?: unknown; isLive?: unknown } = status.mediaInfo?.customData ?? {};
  return typeof id === 'string' ? { id, isLive: isLive === true } : undefined;
}

async function createReceiver(session: CastSession, isResumed: boolean): Promise<CastReceiver> {
  const { client } = session;
  const getStatus = () => client.requestStatus().then(() => client.getMediaStatus());
  // Playback works without either.
  const [device, status] = await Promise.all([
    session.getCastDevice().catch(() => null),
    isResumed ? getStatus().catch(() => null) : null,
  ]);
  const resumedVideo = getVideo(status);
  let joinable = resumedVideo;
  let stream: CastStream | undefined;
  return {
    name: device?.friendlyName,
    resumedVideo,
    open(request, listener, video) {
      const isJoining = joinable?.id === video.id && joinable.isLive === video.isLive;
      joinable = undefined;
      stream = new CastStream(client, { ...request, video, isJoining }, listener);
      return stream;
    },
    leave: () => stream?.leave(),
  };
}

export function subscribeToReceiver(
  listener: (receiver: CastReceiver | undefined) => void,
): Subscription {
  let subscriptions: Subscription[] = [];
  let isRemoved = false;
  let current: CastSession | undefined;

  async function connect(session: CastSession | null, isResumed: boolean): Promise<void> {
    // A session also resumes after each suspension, with its playback still attached.
    if (!session || current || isRemoved) return;
    current = session;
    const receiver = await createReceiver(session, isResumed);
    if (current === session) listener(receiver);
  }

  function disconnect(): void {
    if (!current) return;
    current = undefined;
    listener(undefined);
  }

  async function start(): Promise<void> {
    const { CastContext } = await import('react-native-google-cast');
    if (isRemoved) return;
    const sessions = CastContext.getSessionManager();
    subscriptions = [
      sessions.onSessionStarted(session => void connect(session, false)),
      sessions.onSessionResumed(session => void connect(session, true)),
      // "Ending" comes while the position is still valid; a lost connection skips it.
      sessions.onSessionEnding(disconnect),
      sessions.onSessionEnded(disconnect),
    ];
    await connect(await sessions.getCurrentCastSession(), true);
  }

  start().catch(() => {
    // Without Play services there is no receiver to report.
  });

  return {
    remove() {
      isRemoved = true;
      current = undefined;
      for (const subscription of subscriptions) subscription.remove();
    },
  };
}
