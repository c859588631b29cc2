import { toOrientation } from './tilt';

it.each([
  [{ x: 0, y: 1, z: 0.1 }, 'PORTRAIT'],
  [{ x: 0.1, y: -0.98, z: 0 }, 'PORTRAIT-UPSIDEDOWN'],
  [{ x: 0.95, y: 0.2, z: 0.2 }, 'LANDSCAPE-LEFT'],
  [{ x: -0.95, y: 0.2, z: 0.2 }, 'LANDSCAPE-RIGHT'],
  [{ x: 0, y: 0.1, z: 1 }, 'FACE-UP'],
  [{ x: 0, y: 0.1, z: -1 }, 'FACE-DOWN'],
  // Halfway between two orientations is unknown, so that the video doesn't flip back and forth.
  [{ x: 0.7, y: 0.7, z: 0 }, 'UNKNOWN'],
])('maps acceleration %j to %s', (force, orientation) => {
  expect(toOrientation(force)).toBe(orientation);
});
