/*
 * Exposes the shared `Engagement` state over HTTP: programmes, profiles, chat rooms, widgets and a
 * leaderboard. A client first creates a profile and then sends its access token as the bearer of
 * each message or answer. Handlers check the token, the target and the input before they change
 * anything. Messages and results are stored first and then published to the live channels by
 * `Engagement`. The control routes publish through the same methods, but need no profile.
 */
import { Hono } from 'hono';
import type { Backend } from '../Backend';
import { fail } from '../http/fail';
import { readBody } from '../http/readBody';
import type { ServiceContext, ServiceEnv } from '../http/ServiceEnv';
import { translate } from '../labels/translate';
import { getPublicCaller } from '../plugins/getPublicCaller';
import { nicknames } from './audience';
import { presentWidget } from './presentWidget';
import { API_TOKEN, CLIENT_ID, programs } from './programs';
import { readText, type Widget } from './Widget';

const WIDGET_PAGE_SIZE = 10;
const ENTRY_PAGE_SIZE = 20;
/** An answer that was sent in time may arrive a little late. */
const GRACE_TIME = 2000;

/**
 * A fixed leaderboard, one entry per sample fan. The last term makes the gaps uneven: the scores
 * start 2480, 2400, 2300, 2240. It shrinks by at most 30 from one entry to the next, against the
 * steady 70, so scores keep falling and agree with the ranks.
 */
const entries = nicknames.map((profile_nickname, index) => ({
  rank: index + 1,
  profile_id: `sample-${index + 1}`,
  profile_nickname,
  score: 2480 - index * 70 - ((index * index) % 6) * 10,
}));

const getBearer = ({ req }: ServiceContext) => req.header('authorization')?.replace(/^Bearer /, '');
const notFound = (context: ServiceContext) => fail(context, 404, 'notFound404');
const unauthorised = (context: ServiceContext) => fail(context, 401, 'unauthorised');

/** The engagement service's API. Anyone may read; writing needs a profile's token. */
export function createEngagementRoutes({ engagement, now }: Backend) {
  // Without a header the lookup uses an empty string, which finds no profile because each token
  // starts with `fan+/`.
  const getProfile = (context: ServiceContext) => engagement.profiles.get(getBearer(context) ?? '');
  // `Engagement` keeps a limited number of widgets, so an old id can stop being found.
  const findWidget = ({ req }: ServiceContext) =>
    engagement.widgets.find(({ id }) => id === req.param('id'));
  const sendWidget = (context: ServiceContext, widget: Widget) => {
    // Not read from the widget directly, because a follow-up shows the answer given to its
    // prediction. Callers without a profile are served too, just without an answer.
    const answer = engagement.getAnswer(widget, getProfile(context)?.id);
    return context.json(presentWidget(widget, answer, getPublicCaller(context), now()));
  };
  // A blank or overlong nickname isn't refused: it becomes undefined, and a new profile gets a
  // numbered `Fan` name. For a custom id that is already known, the nickname is ignored.
  const createProfile = async (context: ServiceContext, customId?: string) =>
    context.json(
      engagement.createProfile(readText((await readBody(context))['nickname']), customId),
    );

  return new Hono<ServiceEnv>()
    .get(`/program-by-custom-id/${CLIENT_ID}/:id`, context => {
      const program = programs.find(({ id }) => id === context.req.param('id'));
      if (!program) return notFound(context);
      const { language } = getPublicCaller(context);
      return context.json({
        id: program.id,
        chat_rooms: program.rooms.map(room => ({
          ...room,
          title: translate(language, room.title),
        })),
        leaderboards: program.leaderboards.map(({ id, name }) => ({
          id,
          name: translate(language, name),
        })),
      });
    })
    .post(`/profile-by-custom-id/${CLIENT_ID}/:id`, context =>
      getBearer(context) === API_TOKEN
        ? createProfile(context, context.req.param('id'))
        : unauthorised(context),
    )
    .post(`/profiles/${CLIENT_ID}`, context => createProfile(context))
    .get(`/profiles/${CLIENT_ID}/me`, context => {
      const profile = getProfile(context);
      return profile ? context.json(profile) : unauthorised(context);
    })
    .get('/chat-rooms/:id/messages', context => {
      const messages = engagement.messages.get(context.req.param('id'));
      return messages ? context.json({ messages }) : notFound(context);
    })
    .post('/chat-rooms/:id/messages', async context => {
      const profile = getProfile(context);
      if (!profile) return unauthorised(context);
      const text = readText((await readBody(context))['text']);
      if (!text) return fail(context, 422, 'incorrectValue');
      // Of the profile, only the id and nickname go into the message, so the access token isn't
      // shown to the room.
      const message = engagement.postMessage(context.req.param('id'), profile, text);
      return message ? context.json(message) : notFound(context);
    })
    .get('/programs/:id/latest', context => context.json({ sequence: engagement.sequence }))
    .get('/programs/:id/widgets', context => {
      // The cursor is the sequence of the last widget already sent and is itself excluded.
      // Missing, zero or non-numeric, it starts from the newest.
      const before = Number(context.req.query('cursor')) || Number.POSITIVE_INFINITY;
      const rest = engagement.widgets.filter(
        ({ programId, sequence }) => programId === context.req.param('id') && sequence < before,
      );
      // 25 widgets come as pages of 10, 10 and 5, the last with `next` null. As the cursor is a
      // sequence and not an offset, a widget published in between doesn't shift the pages.
      const page = rest.slice(0, WIDGET_PAGE_SIZE);
      return context.json({
        widgets: page.map(({ id, kind }) => ({ id, kind })),
        next: rest.length > page.length ? page.at(-1)?.sequence : null,
      });
    })
    .get('/widgets/:id', context => {
      const widget = findWidget(context);
      return widget ? sendWidget(context, widget) : notFound(context);
    })
    .post('/widgets/:id/answers', async context => {
      const profile = getProfile(context);
      const widget = findWidget(context);
      if (!profile) return unauthorised(context);
      if (!widget) return notFound(context);
      const body = await readBody(context);
      // With `seconds` 10, answers count until 12 seconds after publication. This comes before the
      // check for repeats, so a late retry is refused as well.
      if (widget.time && now() > widget.time.endsAt + GRACE_TIME) {
        return fail(context, 409, 'The time for answers is over');
      }
      // A retry after a lost response gets the answer that counts.
      if (widget.isAnsweredOnce && widget.answers.has(profile.id))
        return sendWidget(context, widget);
      // Other kinds reach this line again and again: a new choice replaces the old one, and taps
      // are added.
      if (!widget.answer(profile.id, body)) return fail(context, 422, 'incorrectValue');
      // After storing, so that the published results include this answer. A repeated answer
      // returned earlier and publishes nothing.
      engagement.publishResults(widget);
      return sendWidget(context, widget);
    })
    .get('/leaderboards/season/entries', context => {
      // Here the cursor is an offset, which works because the entries don't change. The 30 entries
      // make two pages: `next` is 20 after the first and null after the second.
      const start = Number(context.req.query('cursor')) || 0;
      const end = start + ENTRY_PAGE_SIZE;
      const count = entries.length;
      return context.json({
        results: entries.slice(start, end),
        count,
        next: end < count ? end : null,
      });
    });
}

/**
 * Publishes at once, for example:
 *
 * curl localhost:4700/control/widgets -d '{"programme":"main","kind":"text-quiz","seconds":20}'
 * curl localhost:4700/control/chat -d '{"room":"main","text":"Hello"}'
 */
export function createEngagementControlRoutes({ engagement }: Backend) {
  return new Hono<ServiceEnv>()
    .post('/widgets', async context => {
      const { kind, programme = 'main', seconds } = await readBody(context);
      // Without `seconds`, `Number` gives NaN, which `Engagement` treats like 0: no time limit.
      const widget = engagement.publishWidget(String(programme), String(kind), Number(seconds));
      return widget
        ? context.json({ id: widget.id })
        : fail(context, 404, 'There is no such programme or kind');
    })
    .post('/chat', async context => {
      const { room = 'main', text } = await readBody(context);
      const line = readText(text);
      if (!line) return fail(context, 400, 'A message needs a text');
      // The author has no id, so the message's `profile_id` is undefined and drops out of the
      // JSON.
      const message = engagement.postMessage(String(room), { nickname: 'Studio' }, line);
      return message ? context.json(message) : fail(context, 404, 'There is no such room');
    });
}
