/*
 * Decides whether an account may keep a video on a device, and records the outcome in the shared
 * `DownloadGrants`. Each download route turns its request into a slot of account, device and
 * video. A new download must pass both the access check and the limits, whereas the periodic check
 * looks at access alone. The control routes change the limits, the lifetime and the revoked videos
 * on the same object, so the next request already follows them.
 */
import { Hono } from 'hono';
import { INorvShieldErrorCodes as Codes } from '#/platform/downloads/errors';
import type { Backend } from '../Backend';
import { findContent } from '../content/findContent';
import { getCatalog } from '../content/getCatalog';
import { readBody } from '../http/readBody';
import type { ServiceContext, ServiceEnv } from '../http/ServiceEnv';
import { getStreamUrl } from '../playback/streamRoutes';
import { getSession } from '../session/getSession';
import type { Slot } from './DownloadGrants';

/**
 * The account comes from the session, not from the request, so clients can only touch their own
 * slots. The conversions make 21001 in a body and "21001" in a path the same slot; without them, a
 * release would miss what was held.
 */
const getSlot = (context: ServiceContext, deviceId: unknown, videoId: unknown): Slot => ({
  accountId: getSession(context).account.id,
  deviceId: String(deviceId),
  videoId: Number(videoId),
});

/** Grants, renews and releases downloads. */
export function createDownloadRoutes(backend: Backend) {
  const { downloads } = backend;
  // `life` is in seconds and the clock in milliseconds: 60 gives now + 60,000. It is read on each
  // call, so a change affects later answers but not expiry times already sent.
  const getExpiry = () => backend.now() + downloads.life * 1000;

  /** Depends on the account's access, not on earlier grants, which a restart forgets. */
  const isAllowed = (context: ServiceContext, videoId: number): boolean => {
    // Undefined for an unknown video, which then fails the comparison with `GRANTED`.
    const video = findContent(getCatalog(backend, context), false, videoId);
    return (
      !getSession(context).account.isGuest &&
      !downloads.revoked.has(videoId) &&
      video?.accessLevel === 'GRANTED' &&
      video.onlinePlayback === 'AVAILABLE' &&
      video.contentDownload?.permission === 'ALLOWED'
    );
  };

  return new Hono<ServiceEnv>()
    .post('/v1/downloads', async context => {
      const { deviceId, language, videoId } = await readBody(context);
      const slot = getSlot(context, deviceId, videoId);
      // Access goes first, so a video that isn't allowed gives the media error even when a limit
      // is reached as well.
      const code = isAllowed(context, slot.videoId)
        ? downloads.findExceededLimit(slot)
        : Codes.GET_MEDIA_INFORMATION_ERROR;
      if (code) return context.json({ code }, 403);
      // Asking again for a slot that is already held passes the limits and overwrites the same
      // key, so a retry doesn't count twice.
      downloads.hold(slot);
      const { origin } = context.get('caller');
      return context.json({
        url: getStreamUrl(`${origin}/streams/${backend.tickets.issue()}/video/${slot.videoId}`),
        audioLanguage: language === 'spa' ? 'es' : 'en',
        expiresAt: getExpiry(),
      });
    })
    .post('/v1/downloads/check', async context => {
      const { deviceId, ids } = await readBody(context);
      const granted: { id: unknown; expiresAt: number }[] = [];
      const revoked: unknown[] = [];
      // Anything but an array counts as an empty list. The ids go back as they were sent, so the
      // client can match them.
      for (const id of Array.isArray(ids) ? ids : []) {
        const slot = getSlot(context, deviceId, id);
        if (isAllowed(context, slot.videoId)) {
          // Holds without looking at the limits, so that grants forgotten in a restart count
          // again. An account may thus exceed a limit: with `downloads` at 2, a device that
          // reports three allowed videos keeps all three.
          downloads.hold(slot);
          granted.push({ id, expiresAt: getExpiry() });
        } else {
          // Frees the place, so that another video can take it.
          downloads.release(slot);
          revoked.push(id);
        }
      }
      return context.json({ granted, revoked });
    })
    .delete('/v1/downloads/:id', context => {
      // Releasing a slot that isn't held changes nothing and gets the same answer.
      downloads.release(getSlot(context, context.req.query('deviceId'), context.req.param('id')));
      return context.json({});
    });
}

/**
 * curl localhost:4700/control/downloads/limits -X PUT -d '{"downloads":2,"devices":1,"copies":1}'
 * curl localhost:4700/control/downloads/life -X PUT -d '{"seconds":60}'
 * curl localhost:4700/control/downloads/21001/revoke -X POST
 */
export function createDownloadControlRoutes({ downloads }: Backend) {
  return new Hono<ServiceEnv>()
    .put('/limits', async context => {
      // Replaces all limits at once: after `{"downloads":2}`, devices and copies are unlimited,
      // and `{}` lifts every limit.
      downloads.limits = await readBody(context);
      return context.json({});
    })
    .put('/life', async context => {
      // A missing, zero or non-numeric value leaves the lifetime as it was.
      downloads.life = Number((await readBody(context)).seconds) || downloads.life;
      return context.json({});
    })
    .post('/:id/:change{revoke|restore}', context => {
      const id = Number(context.req.param('id'));
      // Slots already held stay until the device's next check, which releases them and reports the
      // video as revoked.
      if (context.req.param('change') === 'revoke') downloads.revoked.add(id);
      else downloads.revoked.delete(id);
      return context.json({});
    });
}
