/*
 * Builds a four-second shot of one fighter over a background supplied by the caller. The moves
 * drive the stance but are not given to `film`, so no sparks appear.
 */
import type { Palette } from '../../images/palettes';
import { film, look } from './cameras';
import { drawDusk, WIDTH } from './hall';
import { fight, type Move } from './moves';
import type { Shot } from './Shot';

interface CloseUp {
  slug: string;
  palette: Palette;
  moves: Move[];
  drawBackground: (time: number) => string;
  isMirrored?: boolean;
}

/** Close-up of a fighter's head and gloves. */
export const closeUp = (options: CloseUp): Shot => {
  const { drawBackground, isMirrored, moves, palette, slug } = options;
  // Mirrors the layout: the unmirrored fighter stands at x 570 and the mirrored one at 710, with
  // opposite camera drifts.
  const side = isMirrored ? -1 : 1;
  return {
    seconds: 4,
    draw: time => {
      const fighter = film(time, {
        slug,
        palette,
        getStance: at => fight(at, moves, isMirrored ? 0.4 : 0),
        x: WIDTH / 2 - 70 * side,
        y: 322,
        scale: 2.5,
        isMirrored,
      });
      return [
        drawBackground(time),
        look(fighter, [WIDTH / 2 + 6 * time * side, 360], 1 + time * 0.012),
        drawDusk('night'),
      ].join('');
    },
  };
};
