import { useEffect, useEffectEvent, useRef, useState } from 'react';
import type { ContentId } from '#/content/types';
import { pubnubChannels } from '#/live/pubnubChannels';
import { pubnubVCIDConfig } from '#/live/pubnubConfig';
import { Subscriber } from '#/live/Subscriber';
import { appState } from '#/platform/appState';
import { type ExidFormat, VCIDExpiration, VCIDPosition, VCIDVideoType } from './vocabulary';

const JUMP_INTERVAL = 5000;

/** Every field may be missing. */
interface ViewerIdMessage {
  /** The video that the message applies to. */
  video?: number;
  vcidType?: VCIDVideoType;
  exidFormat?: ExidFormat;
  /** Seconds. */
  duration?: number;
  position?: VCIDPosition;
}

interface Shown {
  exidFormat?: ExidFormat;
  position?: VCIDPosition;
}

function readMessage(text: unknown): ViewerIdMessage | undefined {
  try {
    const message: unknown = JSON.parse(String(text));
    return typeof message === 'object' && message ? message : undefined;
  } catch {
    return undefined;
  }
}

function getRandomPosition(): VCIDPosition | undefined {
  const positions = Object.values(VCIDPosition);
  return positions[Math.floor(Math.random() * positions.length)];
}

/** How to display the viewer's id, as requested by the backend; undefined while it is hidden. */
export function useViewerIdMessages(
  isEnabled: boolean,
  video: { id?: ContentId; type?: string },
): Shown | undefined {
  const [isActive, setIsActive] = useState(false);
  const [exidFormat, setExidFormat] = useState<ExidFormat>();
  const [position, setPosition] = useState<VCIDPosition>();
  const end = useRef<ReturnType<typeof setTimeout>>(undefined);
  const jumps = useRef<ReturnType<typeof setInterval>>(undefined);

  const stop = () => {
    clearTimeout(end.current);
    clearInterval(jumps.current);
  };

  const handleMessage = useEffectEvent((text: unknown) => {
    const message = readMessage(text);
    if (!message) return;
    const { vcidType, duration } = message;
    if (message.video && message.video !== video.id) return;
    if (vcidType && vcidType !== VCIDVideoType.ALL && vcidType !== video.type) return;

    // Only the latest message determines the duration and position.
    stop();
    setExidFormat(message.exidFormat);
    setIsActive(true);
    end.current = setTimeout(
      () => {
        setIsActive(false);
        stop();
      },
      duration ? duration * 1000 : VCIDExpiration.BASE_EXPIRATION_TIME,
    );
    if (message.position === VCIDPosition.DYNAMIC) {
      jumps.current = setInterval(() => setPosition(getRandomPosition()), JUMP_INTERVAL);
    } else {
      setPosition(message.position);
    }
  });

  useEffect(() => {
    if (!isEnabled) return undefined;
    const channel = pubnubChannels.vcid();
    const subscriber = new Subscriber({ pubnubConfig: pubnubVCIDConfig });
    subscriber.subscribe({ channel, handler: ({ message }) => handleMessage(message) });
    const { pubnub } = subscriber.manager;
    const listener = appState.addListener(state =>
      state === 'active' ? pubnub.reconnect() : pubnub.disconnect(),
    );
    return () => {
      listener.remove();
      subscriber.unsubscribe({ channel });
      pubnub.disconnect();
      clearTimeout(end.current);
      clearInterval(jumps.current);
    };
  }, [isEnabled]);

  return isActive ? { exidFormat, position } : undefined;
}
