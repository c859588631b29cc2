import { createContext, useContext } from 'react';
import { useObservable } from '#/lib/useObservable';
import type { PlayerConfig, ViewConfig } from '../config/types';
import type { Emit } from '../engine/Playback';
import type { Player } from '../engine/Player';
import type { PlayerState } from '../engine/PlayerState';
import { RNPlayerViewDisplayType } from '../view/vocabulary';

interface PlayerControls {
  player: Player;
  /** What the application asked the controls to show. */
  view: ViewConfig;
  config?: PlayerConfig;
  emit: Emit;
}

export const PlayerContext = createContext<PlayerControls | undefined>(undefined);

export function usePlayer(): PlayerControls {
  const controls = useContext(PlayerContext);
  if (!controls) throw new Error('Controls stand inside a player');
  return controls;
}

/** While the player is bare its controls are out of sight, and a drag that ends on one presses none. */
export const useIsBare = (): boolean =>
  usePlayer().view.displayType === RNPlayerViewDisplayType.NAKED;

/** Draws again only when the chosen part changes. */
export const usePlayerState = <Part>(choose: (state: PlayerState) => Part): Part =>
  useObservable(usePlayer().player.state, choose);
