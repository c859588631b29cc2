import { Corners, GestureTypes, ScreenParts } from '../config/vocabulary';
import type { Size } from './geometry';

/** A gesture's translation, velocity (points per second) and current position. */
export interface DragGesture {
  dx: number;
  dy: number;
  vx: number;
  vy: number;
  moveX: number;
  moveY: number;
}

/** A shorter movement counts as a tap. */
export const TAP_DISTANCE = 10;
const FLING_SPEED = 500;
/** Fraction of the window's width and height a drag must cover to have a clear direction. */
const DIRECTION_THRESHOLD = { x: 0.1, y: 0.05 };

/** Classifies a gesture as a tap, pan or swipe, with its direction. */
function classifyGesture({ dx, dy, vx, vy }: DragGesture): GestureTypes {
  if (Math.hypot(dx, dy) < TAP_DISTANCE) return GestureTypes.TAP;
  const isFling = Math.hypot(vx, vy) > FLING_SPEED;
  const [x, y] = isFling ? [vx, vy] : [dx, dy];
  const kind = isFling ? 'SWIPE' : 'PAN';
  if (Math.abs(x) > Math.abs(y)) return GestureTypes[`${kind}_${x < 0 ? 'LEFT' : 'RIGHT'}`];
  return GestureTypes[`${kind}_${y < 0 ? 'UP' : 'DOWN'}`];
}

function getSide({ dx, moveX }: DragGesture, { width }: Size): 'LEFT' | 'RIGHT' {
  const isClear = Math.abs(dx) > DIRECTION_THRESHOLD.x * width;
  return (isClear ? dx < 0 : moveX < width / 2) ? ScreenParts.LEFT : ScreenParts.RIGHT;
}

function getLevel({ dy, moveY }: DragGesture, { height }: Size): 'TOP_' | 'BOTTOM_' {
  const isClear = Math.abs(dy) > DIRECTION_THRESHOLD.y * height;
  return (isClear ? dy < 0 : moveY < height / 2) ? ScreenParts.TOP : ScreenParts.BOTTOM;
}

/** The corner the mini player snaps to; undefined if it was swiped off screen. */
export function getCornerAfterDrag(
  gesture: DragGesture,
  corner: Corners,
  size: Size,
): Corners | undefined {
  const { moveX, moveY } = gesture;
  switch (classifyGesture(gesture)) {
    case GestureTypes.SWIPE_UP:
      return Corners[`${ScreenParts.TOP}${getSide(gesture, size)}`];
    case GestureTypes.SWIPE_DOWN:
      return Corners[`${ScreenParts.BOTTOM}${getSide(gesture, size)}`];
    case GestureTypes.SWIPE_LEFT:
      return corner.includes(ScreenParts.LEFT)
        ? undefined
        : Corners[`${getLevel(gesture, size)}${ScreenParts.LEFT}`];
    case GestureTypes.SWIPE_RIGHT:
      return corner.includes(ScreenParts.RIGHT)
        ? undefined
        : Corners[`${getLevel(gesture, size)}${ScreenParts.RIGHT}`];
    default: {
      const level = moveY < size.height / 2 ? ScreenParts.TOP : ScreenParts.BOTTOM;
      return Corners[`${level}${moveX < size.width / 2 ? ScreenParts.LEFT : ScreenParts.RIGHT}`];
    }
  }
}
