import { box, circle, fineLine, type Glyph, line, solid } from './shapes';

const person = [line(circle(12, 8, 4)), line('M4 20.5c0-4 3.4-6.5 8-6.5s8 2.5 8 6.5')];
const smallPerson = line(`${circle(9, 8, 3.5)}M2.5 20c0-3.8 2.9-6 6.5-6`);
const guarded = [
  smallPerson,
  line('M9 14c.9 0 1.8.1 2.5.4'),
  line(box(14, 16.5, 7.5, 5, 1)),
  line('M15.8 16.5V15a2 2 0 0 1 4 0v1.5'),
];

/** User, device and service icons. */
export const deviceGlyphs = {
  Account: person,
  AccountCircle: [
    line(circle(12, 12, 9)),
    line(circle(12, 10, 3)),
    line('M6.3 18.7c1-2.3 3.2-3.7 5.7-3.7s4.7 1.4 5.7 3.7'),
  ],
  Apple: [
    line(
      'M12 7.7C10.3 6.6 5.5 6.4 4.5 11.2 3.7 15.2 6.7 21 9.5 21c1 0 1.5-.5 2.5-.5s1.5.5 2.5.5c2.8 0 5.8-5.8 5-9.8-1-4.8-5.8-4.6-7.5-3.5zM12 7.7C12 5 13.3 3.3 15.8 2.8',
    ),
  ],
  Console: [
    line(
      'M7 7.5h10a5 5 0 0 1 5 5c0 3-1.4 5.2-3.2 5.2-1.6 0-2.3-2.2-3.8-2.2H9c-1.5 0-2.2 2.2-3.8 2.2-1.8 0-3.2-2.2-3.2-5.2a5 5 0 0 1 5-5z',
    ),
    fineLine('M8 10v3.4M6.3 11.7h3.4'),
    solid(circle(16, 11.7, 1.2)),
  ],
  CreateProfile: [
    line(circle(10, 8, 4)),
    line('M2.8 20.5c0-4 3.1-6.5 7.2-6.5 1.2 0 2.3.2 3.3.6M18 14v7M14.5 17.5h7'),
  ],
  Desktop: [line(box(2.5, 4, 19, 13, 2)), line('M8 21h8M12 17v4')],
  Email: [line(box(3, 5, 18, 14, 2)), line('M3.5 7l8.5 6 8.5-6')],
  Facebook: [line(box(3, 3, 18, 18, 4)), line('M16 8h-1.3A2.2 2.2 0 0 0 12.5 10.2V21M9.5 13.3h6')],
  Google: [line('M18.4 6.3A8.5 8.5 0 1 0 20.5 12h-8')],
  LanguageOriented: [
    line(circle(12, 12, 9)),
    line('M3 12h18M12 3c2.7 2.8 3.8 5.8 3.8 9s-1.1 6.2-3.8 9c-2.7-2.8-3.8-5.8-3.8-9S9.3 5.8 12 3z'),
  ],
  Mobile: [line(box(7, 2.5, 10, 19, 2)), line('M11 18.3h2')],
  People: [
    line(`${circle(9, 8, 3.5)}M2.5 20c0-3.8 2.9-6 6.5-6s6.5 2.2 6.5 6`),
    line('M15.8 4.8a3.5 3.5 0 0 1 0 6.4M18.2 14.6c2.1.8 3.3 2.7 3.3 5.4'),
  ],
  Phone: [
    line(
      'M5 3.5h3.6l1.8 4.7-2.2 1.6a12 12 0 0 0 6 6l1.6-2.2 4.7 1.8V19a1.5 1.5 0 0 1-1.5 1.5C10.7 20.5 3.5 13.3 3.5 5A1.5 1.5 0 0 1 5 3.5z',
    ),
  ],
  Profile: person,
  Shared: [
    line(`${circle(9, 9.5, 3.5)}M2.5 21c0-3.6 2.9-5.5 6.5-5.5s6.5 1.9 6.5 5.5`),
    line('M15 9.5c0-3.3 1.8-5.2 5.5-5.2M18 1.8l2.8 2.5L18 6.8'),
  ],
  SignInLock: guarded,
  TV: [line(box(2.5, 6.5, 19, 13, 2)), line('M8.3 2.8L12 6.5l3.7-3.7')],
  Tablet: [line(box(5, 2.5, 14, 19, 2)), line('M11 18.3h2')],
  TvLogin: [line(box(2.5, 4, 19, 13, 2)), line('M8 21h8M7.5 10.5h8M12.5 7.5l3 3-3 3')],
  UserLock: guarded,
} satisfies Record<string, Glyph>;
