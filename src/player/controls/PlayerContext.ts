import { createContext, useContext, useSyncExternalStore } from 'react';
import type { PlayerConfig, ViewConfig } from '../config/types';
import type { Emit } from '../engine/Playback';
import type { Player } from '../engine/Player';
import type { PlayerState } from '../engine/PlayerState';
import { RNPlayerViewDisplayType } from '../view/vocabulary';

interface PlayerControls {
  player: Player;
  /** The app's config for the controls. */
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

/** In the NAKED layout the controls are hidden, and a drag that ends on one doesn't press it. */
export const useAreControlsHidden = (): boolean =>
  usePlayer().view.displayType === RNPlayerViewDisplayType.NAKED;

/** False while nobody can see the controls. They then keep their last state, to save power. */
export const VisibleContext = createContext(true);

const subscribeToNothing = () => () => {};

/** Re-renders only when the selected value changes. */
export function usePlayerState<Part>(choose: (state: PlayerState) => Part): Part {
  const { state } = usePlayer().player;
  const isVisible = useContext(VisibleContext);
  return useSyncExternalStore(isVisible ? state.subscribe : subscribeToNothing, () =>
    choose(state.get()),
  );
}
