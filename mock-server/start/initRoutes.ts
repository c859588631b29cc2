import { Hono } from 'hono';
import type { Backend } from '../Backend';
import { mainChannels } from '../guide/channels';
import type { ServiceEnv } from '../http/ServiceEnv';
import { getLabels } from '../labels/getLabels';
import { getMenus } from '../menus/menus';
import { getProfileList } from '../profiles/profileRoutes';
import type { Session } from '../session/Accounts';

const PAIR = /^Mixed (\S*) (\S*)$/;

/** Returns all start-up data in one response, including the token pair to use. */
export function createInitRoutes({ accounts, events, settings }: Backend) {
  return new Hono<ServiceEnv>().get('/v1/init', context => {
    const caller = context.get('caller');
    const { language, origin, realm } = caller;
    const document = settings.get(realm, origin);
    const [, accessToken, refreshToken] =
      PAIR.exec(context.req.header('authorization') ?? '') ?? [];

    const current = accounts.authorise(accessToken, realm);
    // A pair that can't be refreshed is dropped, and replaced by a guest's if the realm allows
    // guests.
    const pair = current ? undefined : accounts.refresh(refreshToken, realm, accessToken);
    const renewed = accounts.authorise(pair?.authorisationToken, realm);
    const isGuestWelcome = document.fullGuestAccess === 'ALLOWED';
    const guest = !current && !renewed && isGuestWelcome ? accounts.createGuest() : undefined;
    const session: Session | undefined =
      current ?? renewed ?? (guest && { account: guest, profile: guest.mainProfile });
    const authentication = guest ? accounts.issue(guest, realm) : pair;

    const profileStatus = document.profileConfiguration?.status;
    const hasProfiles = profileStatus !== undefined && profileStatus !== 'NONE';
    const wanted = context.req.queries('pk') ?? [];
    const preferences = Object.fromEntries(
      Object.entries(session?.profile.preferences ?? {}).filter(([key]) => wanted.includes(key)),
    );
    return context.json({
      analyticsEvents: { items: [] },
      authentication,
      eventCount: events.getLive().length + mainChannels.length,
      iconStore: { icons: {} },
      labels: getLabels(realm, language),
      menu: { menus: getMenus({ ...caller, session }, settings.presets) },
      preferences,
      readAuthenticationProvidersResponse: {
        authenticationProviders: document.authenticationProviders ?? [],
      },
      settings: document,
      userProfiles:
        hasProfiles && session && !session.account.isGuest
          ? getProfileList(session.account, caller)
          : undefined,
    });
  });
}
