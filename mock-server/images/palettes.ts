/*
 * Holds the colour sets for the drawings and picks one for a style with the caller's random
 * source, so the choice depends on that source's state. Palettes are shared objects that scenes
 * compare by identity; change a colour by spreading a copy, as the cutouts do with mix, not by
 * writing to the object.
 */
import type { Random } from '../content/createRandom';

export interface Palette {
  /** Nearly black. */
  ground: string;
  field: string;
  /** A darker shade of `field`. */
  deep: string;
  accent: string;
  light: string;
}

export type StyleName = 'vantor' | 'harbour';

const red = {
  ground: '#14050a',
  field: '#d90d1f',
  deep: '#8d0614',
  accent: '#ff7a45',
  light: '#fff1e4',
};
const cobalt = {
  ground: '#050a1c',
  field: '#1c45e0',
  deep: '#10267f',
  accent: '#4fd0ff',
  light: '#eef6ff',
};
export const amber: Palette = {
  ground: '#1a0e02',
  field: '#f29a05',
  deep: '#a55a00',
  accent: '#ffe066',
  light: '#fff8e3',
};
const sea = {
  ground: '#03140f',
  field: '#009e7b',
  deep: '#00584a',
  accent: '#8affc1',
  light: '#ecfff5',
};
export const violet: Palette = {
  ground: '#12051f',
  field: '#7326d9',
  deep: '#40107f',
  accent: '#ff5fb0',
  light: '#faedff',
};
/**
 * Stands in neither style's list, so it is reached through classicPalette and not by a random
 * pick.
 */
const bone = {
  ground: '#191512',
  field: '#d9cdb8',
  deep: '#a3937a',
  accent: '#e03a24',
  light: '#fffaf1',
};
const steel = {
  ground: '#0c1116',
  field: '#3f6b8c',
  deep: '#22405a',
  accent: '#ffb81c',
  light: '#f2f7fa',
};

/** One realm is mostly red, the other mostly amber; the other palettes add variety to rows. */
const palettes: Record<StyleName, readonly Palette[]> = {
  vantor: [red, cobalt, red, amber, red, sea, violet],
  harbour: [amber, steel, amber, sea, steel],
};

export const classicPalette: Palette = bone;

export const pickPalette = (style: StyleName, random: Random): Palette =>
  random.pick(palettes[style]);

/** The palettes of the red and blue corners. */
export const corners = { red, blue: cobalt };

/** Interpolates between two colours. */
export function mix(from: string, to: string, share: number): string {
  // Reads red, green and blue from "#rrggbb"; shorter forms do not work. With a share of 0.2 from
  // #14050a to #fff1e4, red goes from 20 to 20 + 235 * 0.2 = 67, and the result is #433436.
  const parts = [1, 3, 5].map(at => {
    const [start, end] = [from, to].map(colour => Number.parseInt(colour.slice(at, at + 2), 16));
    const value = Math.round((start ?? 0) + ((end ?? 0) - (start ?? 0)) * share);
    // Padding keeps small values at two digits, so 5 becomes "05" and the colour stays seven
    // characters long.
    return value.toString(16).padStart(2, '0');
  });
  return `#${parts.join('')}`;
}
