import { getAvatarUrls } from '../images/drawAvatar';
import { MAX_PROFILES } from '../profiles/profileRoutes';
import { getTvProvider } from '../tv/tvProviderRoutes';
import type { Preset } from './types';

export const profiles: Preset = {
  description: 'Profiles with avatars, child profiles and a PIN: sign in as family@vantor.example',
  document: (document, context) => {
    const avatars = getAvatarUrls(context);
    return {
      ...document,
      profileConfiguration: {
        status: 'ALL',
        flow: 'CREATE_PROFILE',
        maxAvailable: MAX_PROFILES,
        defaultAvatar: avatars[0],
        avatars,
      },
    };
  },
};

export const accountMenu: Preset = {
  description: 'The account screen lists the account menu instead of its default rows',
  document: document => ({ ...document, accountNavigationType: 'MENU_API', pinLoginEnabled: true }),
};

export const parentalControls: Preset = {
  description: 'Preferences have a parental control PIN, unless the realm has profiles',
  document: document => ({ ...document, parentalControlStatus: 'ENABLED' }),
};

const withTvProvider =
  (mandatory?: boolean): Preset['document'] =>
  (document, { origin }) => ({
    ...document,
    authenticationProviders: [
      ...(document.authenticationProviders ?? []),
      { ...getTvProvider(origin), mandatory },
    ],
  });

export const tvProvider: Preset = {
  description: 'The account screen offers sign-in with one of twelve TV providers',
  document: withTvProvider(),
};

export const tvProviderMandatory: Preset = {
  description: 'Every sign-in is followed by the TV provider prompt',
  isExclusive: true,
  document: withTvProvider(true),
};
