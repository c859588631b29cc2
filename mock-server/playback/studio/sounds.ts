import { createRandom } from '../../content/createRandom';
import { type Film, getLength, type Noise } from './Shot';

/** At this sample rate a four-second segment is a whole number of AAC frames. */
export const SOUND_RATE = 32_000;

/** A looping audio buffer: sound that runs past the end wraps to the start. */
class Tape {
  readonly samples: Float32Array;

  constructor(seconds: number) {
    this.samples = new Float32Array(seconds * SOUND_RATE);
  }

  /** Mixes in the samples that `play` generates, starting at `at`. */
  add(at: number, seconds: number, play: (since: number) => number): void {
    const start = Math.round(at * SOUND_RATE);
    for (let index = 0; index < seconds * SOUND_RATE; index += 1) {
      const place = (start + index) % this.samples.length;
      this.samples[place] = (this.samples[place] ?? 0) + play(index / SOUND_RATE);
    }
  }
}

const wave = (frequency: number, time: number) => Math.sin(2 * Math.PI * frequency * time);

/** Band-pass filtered noise that loops seamlessly. */
function makeHiss(seed: string, seconds: number, low: number, high: number): Float32Array {
  const random = createRandom(seed);
  const raw = Float32Array.from(
    { length: seconds * SOUND_RATE },
    () => random.below(20_001) / 10_000 - 1,
  );
  const [slow, fast] = [low, high].map(frequency => (2 * Math.PI * frequency) / SOUND_RATE);
  let [under, over, soft] = [0, 0, 0];
  // The first pass only primes the filters, so that the second ends in the state it starts in.
  for (const round of [1, 2]) {
    for (const [index, value] of raw.entries()) {
      over += (value - over) * (fast ?? 0);
      soft += (over - soft) * (fast ?? 0);
      under += (soft - under) * (slow ?? 0);
      if (round === 2) raw[index] = soft - under;
    }
  }
  return raw;
}

/** Crowd murmur: noise bands with independently modulated volume. */
function makeMurmur(seconds: number): Float32Array {
  const murmur = new Float32Array(seconds * SOUND_RATE);
  for (const [low, high] of [
    [200, 420],
    [380, 800],
    [700, 1500],
  ] as const) {
    const random = createRandom(`voices ${low}`);
    const syllables = Array.from({ length: seconds * 5 }, () => 0.35 + random.below(65) / 100);
    const band = makeHiss(`murmur ${low}`, seconds, low, high);
    for (const [index, value] of band.entries()) {
      const place = (index / SOUND_RATE) * 5;
      const [from = 0, to = 0] = [0, 1].map(
        next => syllables[(Math.floor(place) + next) % syllables.length],
      );
      const strength = from + (to - from) * (place % 1);
      murmur[index] = (murmur[index] ?? 0) + value * strength;
    }
  }
  return murmur;
}

const sounds: Record<Noise['kind'], (tape: Tape, at: number, hiss: Float32Array) => void> = {
  blow: (tape, at, hiss) =>
    tape.add(at, 0.3, since => {
      const thump = wave(62 + 60 * Math.exp(-since * 40), since) * Math.exp(-since * 18);
      const slap = (hiss[Math.round(since * SOUND_RATE)] ?? 0) * Math.exp(-since * 60);
      return 0.5 * thump + 1.1 * slap;
    }),
  bell: (tape, at) =>
    tape.add(at, 2.4, since =>
      [1, 1.51, 2.76, 5.4].reduce(
        (sum, part, index) =>
          sum + (0.13 / (index + 1)) * wave(640 * part, since) * Math.exp(-since * (1.8 + index)),
        0,
      ),
    ),
  cheer: (tape, at, hiss) =>
    tape.add(at, 5, since => {
      const swell = Math.min(1, since / 0.7) * Math.exp(-Math.max(0, since - 1) * 0.9);
      return 0.42 * swell * (1 - since / 5) * (hiss[Math.round(since * SOUND_RATE)] ?? 0);
    }),
  step: (tape, at, hiss) =>
    tape.add(
      at,
      0.1,
      since => 0.5 * (hiss[Math.round(since * SOUND_RATE)] ?? 0) * Math.exp(-since * 70),
    ),
  flash: (tape, at, hiss) =>
    tape.add(at, 0.12, since => {
      const shutter = Math.exp(-since * 160) + Math.exp(-Math.abs(since - 0.07) * 160);
      return 0.3 * shutter * (hiss[Math.round(since * SOUND_RATE)] ?? 0);
    }),
};

/** A four-bar loop; at this tempo it fits any film whose length is a multiple of ten seconds. */
const BEAT = 60 / 96;
const ROOTS = [55, 43.65, 65.41, 49];

function addPulse(tape: Tape, seconds: number): void {
  for (let beat = 0; beat * BEAT < seconds; beat += 1) {
    const root = ROOTS[Math.floor(beat / 4) % ROOTS.length] ?? 55;
    tape.add(beat * BEAT, 0.35, since => {
      const kick = wave(46 + 70 * Math.exp(-since * 32), since);
      return 0.2 * kick * Math.exp(-since * 11);
    });
    for (const half of [0, 0.5]) {
      tape.add((beat + half) * BEAT, 0.3, since => {
        const bass = wave(root * 2, since) + 0.4 * wave(root * 4, since);
        return 0.07 * bass * Math.min(1, since * 200) * Math.exp(-since * 9);
      });
    }
    if (beat % 4 > 0) continue;
    tape.add(beat * BEAT, BEAT * 5, since => {
      const swell = Math.min(1, since / 0.8) * Math.min(1, (BEAT * 5 - since) / 0.6);
      const chord = [4, 6, 8].reduce((sum, part) => sum + wave(root * part * 1.001, since), 0);
      return 0.028 * swell * chord;
    });
  }
}

/** A film's soundtrack as 16-bit samples, padded with `lead` seconds of the loop at both ends. */
export function makeSound(film: Film, hasPulse: boolean, lead: number): Buffer {
  const seconds = getLength(film.shots);
  const tape = new Tape(seconds);
  const murmur = makeMurmur(seconds);
  const hiss = makeHiss('hiss', 8, 300, 3200);
  const turns = 2 * Math.PI * Math.round(seconds / 7);
  tape.add(0, seconds, since => {
    const swell = 0.8 + 0.2 * Math.sin((since / seconds) * turns);
    return (0.08 + 0.42 * film.crowd) * swell * (murmur[Math.round(since * SOUND_RATE)] ?? 0);
  });
  let start = 0;
  for (const shot of film.shots) {
    for (const { at, kind } of shot.noises ?? []) sounds[kind](tape, start + at, hiss);
    start += shot.seconds;
  }
  if (hasPulse) addPulse(tape, seconds);

  const { samples } = tape;
  const first = samples.length - lead * SOUND_RATE;
  const output = Buffer.alloc((samples.length + 2 * lead * SOUND_RATE) * 2);
  for (let index = 0; index < output.length / 2; index += 1) {
    const value = Math.tanh(samples[(first + index) % samples.length] ?? 0);
    output.writeInt16LE(Math.round(value * 32_000), index * 2);
  }
  return output;
}
