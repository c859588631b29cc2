import { useEffect } from 'react';
import { NorvMessaging } from '#/plugins/messaging/NorvMessaging';
import { PluginEventType } from '#/plugins/vocabulary';
import { PlayerDisplayType } from '../config/vocabulary';
import type { VideoController } from './VideoController';

/** Lets plugin pages play and pause the main player, but not one that is embedded in a page. */
export function usePluginCommands(controller: VideoController): void {
  useEffect(() => {
    const subscription = NorvMessaging.addListener(({ event }) => {
      const { displayType, embed } = controller.props;
      if (embed || displayType === PlayerDisplayType.CLOSED) return;
      if (event === PluginEventType.PLAY_CURRENT_VIDEO) controller.player?.play();
      else controller.player?.pause();
    });
    return () => subscription.remove();
  }, [controller]);
}
