import { box, circle, fineLine, type Glyph, line, solid } from './shapes';

const RED = '#FF0D0E';
const YELLOW = '#E2B100';
const GREEN = '#30B14B';

const fist =
  'M5 11.5V8.3a1.8 1.8 0 0 1 3.6-.6V6.5a1.8 1.8 0 0 1 3.6 0v.3a1.8 1.8 0 0 1 3.5.6v.8a1.8 1.8 0 0 1 3.5.7V14c0 4-2.7 6.8-7 6.8S5 18 5 14z';
const thumb = 'M5 11.3h6.7a1.9 1.9 0 0 1 0 3.8H9.5';
const glove =
  'M7.3 17.5V15A3.6 3.6 0 0 1 4 11.4a2.4 2.4 0 0 1 3.3-2.2V9a6 6 0 0 1 6-6h.9a6 6 0 0 1 6 6v2.4c0 2.4-1 4.3-2.7 5.5v.6z';
const cuff = box(7.3, 17.5, 10.2, 3.5, 1);
const ball = line(circle(12, 12, 9));
const patches = fineLine(
  'M12 8l3.8 2.8-1.5 4.4H9.7l-1.5-4.4zM12 8V3.2M15.8 10.8l4.6-1.5M14.3 15.2l2.8 3.9M9.7 15.2l-2.8 3.9M8.2 10.8L3.6 9.3',
);
const watch = [line(circle(12, 13.5, 7.5)), line('M10 3h4')];
const extra = line('M20 3v4M18 5h4');
const whole = solid(circle(12, 13.5, 4.3));
const half = solid('M12 9.2a4.3 4.3 0 0 1 0 8.6z');
const jersey = 'M8.3 3.5L3 7l2.3 4.2 2.2-1.1v10.4h9V10.1l2.2 1.1L21 7l-5.3-3.5a4 4 0 0 1-7.4 0z';
const smallPlayer = line(`${circle(8, 8, 3.2)}M2.5 19.5c0-3.5 2.3-5.5 5.5-5.5`);
const card = box(7, 4, 10, 16, 1.5);
const whistle = 'M9.5 9H21v3.5h-5.3A6 6 0 1 1 9.5 9zM12.5 5.5V9';
const off = 'M7 4.5V19M3.5 15.5L7 19l3.5-3.5';
const on = 'M17 19.5V5M13.5 8.5L17 5l3.5 3.5';

/** Fight and match icons. */
export const sportGlyphs = {
  ExtraFullTime: [...watch, whole, extra],
  ExtraHalfTime: [...watch, half, extra],
  FightCard: [
    line(box(2.5, 4, 19, 16, 2)),
    line('M12 4v16'),
    fineLine(
      `${circle(7.3, 9.7, 1.8)}M4.8 16.3c.3-1.8 1.2-2.6 2.5-2.6s2.2.8 2.5 2.6${circle(16.7, 9.7, 1.8)}M14.2 16.3c.3-1.8 1.2-2.6 2.5-2.6s2.2.8 2.5 2.6`,
    ),
  ],
  Fist: [line(fist), line(thumb)],
  FistFilled: [solid(fist)],
  Football: [ball, patches],
  FootballCard: [solid(card, YELLOW)],
  FootballDoubleCard: [
    solid(box(4, 4, 9.5, 14, 1.5), YELLOW),
    solid(box(10.5, 7, 9.5, 14, 1.5), RED),
  ],
  FullTime: [...watch, whole],
  Glove: [line(glove), line(cuff), line('M7.3 9.2v2.3')],
  Goal: [
    line('M3 19V5h18v14'),
    fineLine('M7.5 5v7M12 5v6M16.5 5v7M3 9h18'),
    line(circle(12, 17, 3)),
  ],
  HalfTime: [...watch, half],
  KickOff: [ball, patches],
  PenaltyMissed: [line(circle(12, 12, 9), RED), line('M8.7 8.7l6.6 6.6M15.3 8.7l-6.6 6.6', RED)],
  PenaltyScored: [line(circle(12, 12, 9), GREEN), solid(circle(12, 12, 4.2), GREEN)],
  Player: [line(jersey)],
  PlayerLineUp: [
    line(box(3.5, 3, 17, 18, 2)),
    line('M3.5 12h17'),
    solid(circle(12, 7.2, 1.4) + circle(8, 16, 1.4) + circle(16, 16, 1.4)),
  ],
  PlayerScores: [smallPlayer, line('M8 14c3.2 0 5.5 2 5.5 5.5'), line(circle(17.8, 8, 3.4))],
  PlayerStat: [smallPlayer, line('M13 20v-5M17 20v-9M21 20V7')],
  RedYellowCard: [solid(box(4, 4, 9.5, 14, 1.5), YELLOW), solid(box(10.5, 7, 9.5, 14, 1.5), RED)],
  RefereeCard: [solid(card, YELLOW)],
  StartPhase: [line(whistle)],
  SubOff: [line('M12 4.5V19M6.5 13.5L12 19l5.5-5.5', RED)],
  SubOn: [line('M12 19.5V5M6.5 10.5L12 5l5.5 5.5', GREEN)],
  Substitution: [line(off, RED), line(on, GREEN)],
} satisfies Record<string, Glyph>;
