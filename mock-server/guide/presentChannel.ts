/*
 * Converts channels and programmes into the records the app receives. A channel takes one of two
 * shapes: a live event with its current and next programme, or a guide entry with all programmes
 * of a period. Both get their schedule from the programme generator and share the same naming,
 * access and programme formatting, so a channel looks consistent in either place.
 */
import type { ContentItem, ServiceProgramme } from '#/content/types';
import type { Catalogue } from '../content/Catalogue';
import { getAccessLevel } from '../content/getAccessLevel';
import { getLibrary } from '../content/presentVideo';
import { socialSharingDetail } from '../content/socialSharingDetail';
import type { Caller } from '../http/ServiceEnv';
import { getSampleImageUrl } from '../images/getSampleImageUrl';
import { translate } from '../labels/translate';
import type { Channel } from './channels';
import { getProgrammes, type Programme } from './programmes';

const DAY = 86_400_000;
/**
 * The minimum length in characters for a live description.
 */
const LONG_DESCRIPTION = 1200;

/** Live broadcasts have a description long enough to scroll. */
function describe({ isLive, video }: Programme, { language }: Caller): string {
  const text = translate(language, video.description);
  // Repeats the text as often as needed to reach the minimum: 500 characters are repeated three
  // times, for 1502 with the spaces between. Recorded programmes keep the text once.
  return isLive ? `${text} `.repeat(Math.ceil(LONG_DESCRIPTION / text.length)).trim() : text;
}

/**
 * A denied channel is refused before the caller is considered, so signing in doesn't open it.
 * Other traits don't restrict access.
 */
function getChannelAccess({ trait }: Channel, caller: Caller) {
  if (trait === 'denied') return 'DENIED';
  return getAccessLevel(trait === 'signIn' ? 'SIGNED_IN' : 'OPEN', caller);
}

/**
 * Dates go out as ISO strings, while the duration stays in milliseconds. A video outside a series
 * uses its own title as the programme name too. Only fights whose video id is divisible by 3 are
 * rated: 9 is, 10 isn't. A live programme has no on-demand id.
 */
export function presentProgramme(programme: Programme, caller: Caller): ServiceProgramme {
  const { endsAt, id, isLive, startsAt, video } = programme;
  return {
    id,
    startDate: new Date(startsAt).toISOString(),
    endDate: new Date(endsAt).toISOString(),
    live: isLive ? 'LIVE' : 'RECORDED',
    duration: endsAt - startsAt,
    episode: translate(caller.language, video.title),
    programme: video.episode?.seriesTitle ?? translate(caller.language, video.title),
    genre: translate(caller.language, video.genre),
    description: describe(programme, caller),
    ...(video.genre === 'genreFights' &&
      video.id % 3 === 0 && { contentRating: { rating: '16+' } }),
    thumbnailUrl: getSampleImageUrl(caller, 'wide', video.subject),
    vodId: isLive ? null : video.id,
  };
}

const getName = ({ name }: Channel, { brand }: Catalogue) => `${brand} ${name}`;

/** The live event that carries a channel. */
export function presentChannelEvent(
  channel: Channel,
  caller: Caller,
  catalogue: Catalogue,
  now: number,
): ContentItem {
  // Programmes that have ended by now are left out, so on a channel without gaps the first is on
  // air. An off-air channel yields neither: its images then fall back to the tour, its description
  // is empty and its dates are undefined.
  const [current, next] = getProgrammes(channel, now, now + DAY, catalogue);
  const subject = current?.video.subject ?? 'tour';
  const logo = getSampleImageUrl(caller, 'logo', getName(channel, catalogue));
  // The id is that of the live event here, whereas the guide entry uses the channel's own; the
  // channel id is found under the programming info.
  return {
    id: channel.liveEventId,
    type: 'LIVE',
    title: getName(channel, catalogue),
    description: current ? translate(caller.language, current.video.title) : '',
    thumbnailUrl: getSampleImageUrl(caller, 'wide', subject),
    posterUrl: getSampleImageUrl(caller, 'poster', subject),
    coverUrl: getSampleImageUrl(caller, 'hero', subject),
    accessLevel: getChannelAccess(channel, caller),
    live: true,
    startDate: current?.startsAt,
    endDate: current?.endsAt,
    displayLiveBadge: 'DISPLAY',
    socialSharingDetail,
    programmingInfo: {
      channelId: channel.id,
      channelLogoUrl: logo,
      channelName: getName(channel, catalogue),
      currentProgramme: current && presentProgramme(current, caller),
      nextProgramme: next && presentProgramme(next, caller),
    },
  };
}

/** A channel with its programmes, in the guide's format. */
export function presentGuideChannel(
  channel: Channel,
  caller: Caller,
  catalogue: Catalogue,
  { from, to }: { from: number; to: number },
): ContentItem {
  // The name also selects the logo image. Without a logo trait both logo fields hold the same
  // address; "secondaryLogo" empties only the first, and "noLogo" empties both, so the app's
  // fallbacks can be seen.
  const name = getName(channel, catalogue);
  const logoUrl = getSampleImageUrl(caller, 'logo', name);
  return {
    id: channel.id,
    type: 'EPG',
    categoryId: channel.categoryId,
    channelId: channel.id,
    liveEventId: channel.liveEventId,
    eventId: channel.liveEventId,
    name,
    title: name,
    logoUrl: channel.trait === 'noLogo' || channel.trait === 'secondaryLogo' ? '' : logoUrl,
    secondaryLogoUrl: channel.trait === 'noLogo' ? '' : logoUrl,
    accessLevel: getChannelAccess(channel, caller),
    favourite: getLibrary(caller)?.favouriteChannels.has(channel.id) ?? false,
    // The API sends programme times as strings; the app's store holds them as numbers.
    programmes: getProgrammes(channel, from, to, catalogue).map(programme =>
      presentProgramme(programme, caller),
    ) as unknown as ContentItem['programmes'],
  };
}
