import type { Phrase } from '../labels/translate';
import { type Bout, endedEarly, type FoughtBout } from './bouts';
import { createRandom } from './createRandom';
import { type Fighter, getFighterName } from './fighters';
import { getResults, type NumberedEvent } from './season';
import type { Access } from './shows';
import type { Video } from './Video';

const DAY = 86_400_000;

export const getBoutTitle = ({ red, blue }: Bout): Phrase => ({
  key: 'versus',
  values: { red: red.lastName, blue: blue.lastName },
});

export const getEventTitle = (brand: string, number: number): Phrase => ({
  key: 'eventName',
  values: { brand, number },
});

const pair = ({ red, blue }: Bout) => `${red.slug}_${blue.slug}`;
const formatFinishTime = (seconds: number) =>
  `${Math.floor(seconds / 60)}:${String(seconds % 60).padStart(2, '0')}`;

type Facts = Omit<Video, 'genre' | 'publishedAt' | 'access' | 'isDownloadable'>;

/** All videos of one numbered event. */
export function makeEventVideos(event: NumberedEvent, brand: string, age: number): Video[] {
  const { number, startsAt, bouts } = event;
  const [mainBout] = bouts;
  if (!mainBout) return [];
  const random = createRandom(`videos ${number}`);
  const eventName = getEventTitle(brand, number);
  const base = number * 100;
  // The latest event is members-only; older fights become free.
  const access: Access = age === 1 ? 'MEMBERS' : age % 3 === 2 ? 'SIGNED_IN' : 'OPEN';

  const finish = (facts: Facts, publishedAt: number, given: Access): Video => ({
    ...facts,
    publishedAt,
    access: given,
    genre: 'genreFights',
    isDownloadable: given !== 'MEMBERS',
  });

  const makeFight = (bout: FoughtBout, place: number): Video => {
    const { blue, division, isTitleFight, red, round, time } = bout;
    const names = { red: getFighterName(red), blue: getFighterName(blue) };
    return finish(
      {
        id: base + place + 1,
        title: getBoutTitle(bout),
        description: {
          key: isTitleFight ? 'titleBoutDescription' : 'boutDescription',
          values: { ...names, division: { key: division.slug }, event: eventName },
        },
        subject: `bout_${pair(bout)}`,
        seconds: (round - 1) * 360 + time + random.between(240, 420),
        fighters: [red, blue],
        division,
        isUltraHd: place === 0,
      },
      startsAt + DAY / 2 - place * 60_000,
      access,
    );
  };

  const makeFinish = (bout: FoughtBout, place: number): Video => {
    const isKnockout = bout.method === 'KO_TKO';
    const { division, loser, round, time, winner } = bout;
    return finish(
      {
        id: base + 20 + place,
        title: {
          key: isKnockout ? 'knockout' : 'submission',
          values: { winner: winner.lastName, loser: loser.lastName },
        },
        description: { key: 'finishDescription', values: { round, time: formatFinishTime(time) } },
        subject: `${isKnockout ? 'knockout' : 'submission'}_${winner.slug}_${loser.slug}`,
        seconds: random.between(38, 140),
        fighters: [winner, loser],
        division,
      },
      startsAt + DAY / 3 - place * 60_000,
      'OPEN',
    );
  };

  const makeTalk = (fighter: Fighter, place: number): Video =>
    finish(
      {
        id: base + 40 + place,
        title: { key: 'afterTheFight', values: { fighter: fighter.lastName } },
        description: {
          key: 'afterTheFightDescription',
          values: { fighter: getFighterName(fighter) },
        },
        subject: `talk_${fighter.slug}`,
        seconds: random.between(180, 620),
        fighters: [fighter],
      },
      startsAt + DAY / 4 - place * 60_000,
      'OPEN',
    );

  const around = [
    { key: 'highlights', id: 50, days: 1, scene: 'event', seconds: [420, 900] },
    { key: 'weighIn', id: 51, days: -1, scene: 'faceoff', seconds: [1200, 2400] },
    { key: 'pressConference', id: 52, days: -2, scene: 'press', seconds: [1800, 3200] },
  ] as const;
  const stories = around.map(({ key, id, days, scene, seconds: [least, most] }) =>
    finish(
      {
        id: base + id,
        title: { key, values: { event: eventName } },
        description: { key: `${key}Description`, values: { event: eventName } },
        subject: `${scene}_${pair(mainBout)}_${number}`,
        seconds: random.between(least, most),
        fighters: [mainBout.red, mainBout.blue],
      },
      startsAt + days * DAY,
      'OPEN',
    ),
  );

  const results = getResults(event);
  return [
    ...results.map(makeFight),
    ...results.flatMap((bout, place) => (endedEarly(bout) ? [makeFinish(bout, place)] : [])),
    ...results.slice(0, 2).map(({ winner }, place) => makeTalk(winner, place)),
    ...stories,
  ];
}

/** The countdown video for the next numbered event. */
export function makeCountdownVideo(event: NumberedEvent, brand: string, now: number): Video {
  const [mainBout] = event.bouts;
  if (!mainBout) throw new Error('Every evening has a main event');
  return {
    id: event.number * 100 + 53,
    title: { key: 'countdown', values: { event: getEventTitle(brand, event.number) } },
    description: { key: 'countdownDescription' },
    subject: `event_${pair(mainBout)}_${event.number}`,
    seconds: 1560,
    publishedAt: now - 2 * DAY,
    access: 'OPEN',
    genre: 'genreDocumentary',
    fighters: [mainBout.red, mainBout.blue],
    isDownloadable: true,
    isUltraHd: true,
  };
}
