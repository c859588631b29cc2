import type { ContentItem, SubEvent } from '#/content/types';
import { TOUR_FEED_ID } from '../guide/getExternalItems';
import type { Caller } from '../http/ServiceEnv';
import { getSampleImageUrl, type Shape } from '../images/getSampleImageUrl';
import { type Phrase, translate } from '../labels/translate';
import type { Bout } from './bouts';
import { getBoutTitle, getEventTitle } from './boutVideos';
import { type Fighter, getExternalId, getFighterName } from './fighters';
import { getAccessLevel } from './getAccessLevel';
import { getLocalBroadcasters } from './getLocalBroadcasters';
import { isGuest, type Show } from './shows';
import { socialSharingDetail } from './socialSharingDetail';

const scenes: Record<Show['kind'], string> = {
  NUMBERED: 'event',
  TOUR: 'tour',
  WEIGH_IN: 'faceoff',
  OPEN_WORKOUT: 'camp',
  PRESS_CONFERENCE: 'press',
};

export function getShowSubject({ bouts: [bout], city, kind, number }: Show): string {
  const names = bout ? `${bout.red.slug}_${bout.blue.slug}` : '';
  return [scenes[kind], names, number ?? city].filter(Boolean).join('_');
}

function getShowTexts(show: Show, brand: string): { title: Phrase; description: Phrase } {
  const { bouts, city = '', kind, number = 0 } = show;
  const [main] = bouts;
  if (!main) throw new Error('Every show has a bout to speak of');
  const bout = getBoutTitle(main);
  const count = bouts.length;
  switch (kind) {
    case 'NUMBERED':
      return {
        title: { key: 'eventTitle', values: { event: getEventTitle(brand, number), bout } },
        description: {
          key: 'eventDescription',
          values: { count, division: { key: main.division.slug } },
        },
      };
    case 'TOUR':
      return {
        title: { key: 'tourShow', values: { brand, city } },
        description: { key: 'tourDescription', values: { count, city, bout } },
      };
    case 'WEIGH_IN':
      return {
        title: { key: 'weighInLive', values: { bout } },
        description: { key: 'sideShowDescription' },
      };
    case 'OPEN_WORKOUT':
      return {
        title: { key: 'openWorkoutLive', values: { fighter: getFighterName(main.red) } },
        description: { key: 'sideShowDescription' },
      };
    case 'PRESS_CONFERENCE':
      return {
        title: { key: 'pressConferenceLive', values: { bout } },
        description: { key: 'sideShowDescription' },
      };
  }
}

function presentBout(bout: Bout, index: number, show: Show, caller: Caller): SubEvent {
  const presentParticipant = (fighter: Fighter) => ({
    fighterId: `fm${getExternalId(fighter)}`,
    name: getFighterName(fighter),
    ...(!isGuest(fighter) && {
      description: `${fighter.wins}-${fighter.losses}-${fighter.draws}`,
      thumbnailUrl: getSampleImageUrl(caller, 'portrait', fighter.slug),
    }),
  });
  return {
    id: show.id * 10 + index,
    title: translate(caller.language, bout.division.slug),
    details: {
      type: 'PARTICIPANTS',
      participants: [presentParticipant(bout.red), presentParticipant(bout.blue)],
    },
  };
}

/** Serializes a live event for the caller in the API's format. */
export function presentShow(
  show: Show,
  caller: Caller,
  { brand, isLive }: { brand: string; isLive: boolean },
): ContentItem {
  const { title, description } = getShowTexts(show, brand);
  const subject = getShowSubject(show);
  const image = (shape: Shape) => getSampleImageUrl(caller, shape, subject);
  const hasCard = show.kind === 'NUMBERED' || show.kind === 'TOUR';
  return {
    id: show.id,
    type: 'LIVE',
    title: translate(caller.language, title),
    description: translate(caller.language, description),
    thumbnailUrl: image('wide'),
    posterUrl: image('poster'),
    coverUrl: image('hero'),
    smallCoverUrl: image('cover'),
    accessLevel: getAccessLevel(show.access, caller),
    live: isLive,
    startDate: show.startsAt,
    endDate: show.endsAt,
    displayLiveBadge: 'DISPLAY',
    maxHeight: show.kind === 'NUMBERED' ? 2160 : 1080,
    audioOnly: false,
    socialSharingDetail,
    subEvents: hasCard
      ? show.bouts.map((bout, index) => presentBout(bout, index, show, caller))
      : [],
    ...(show.kind === 'TOUR' && { epgId: TOUR_FEED_ID }),
    ...(show.access === 'ELSEWHERE' && { localBroadcasters: getLocalBroadcasters(caller) }),
  };
}
