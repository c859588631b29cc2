import type { Step, Stop } from './types';

const SECOND = 'qor.second';

const fill = (values: Record<string, string>): Step[] =>
  Object.entries(values).map(([name, text]) => ({ fill: `FORM_${name}`, text }));

const signedOut = (name: string, screen: string, steps: Step[], more?: Partial<Stop>): Stop => ({
  name: `signin-${name}`,
  user: null,
  steps,
  screens: [screen],
  ...more,
});

const openSignUp: Step[] = [{ link: 'signup' }, { waitFor: 'REGISTER_SCREEN' }];
const openReset: Step[] = [
  { link: 'login' },
  { press: 'NAVIGATE_TO_FORGOT_PASSWORD_SCREEN' },
  { waitFor: 'FORM_EMAIL' },
];
const openConsent: Step[] = [
  ...openSignUp,
  ...fill({
    FULLNAME: 'Noor Haddad',
    EMAIL: 'noor@vantor.example',
    PASSWORD: 'bell',
    PASSWORDCONFIRM: 'bell',
  }),
  { press: 'SUBMIT_BUTTON' },
  { waitFor: 'CONSENT_CONTAINER' },
];
const longForm = { preset: 'signup' };

export const signInStops: Stop[] = [
  signedOut('login', 'login', [{ link: 'login' }, { waitFor: 'FORM_EMAIL' }]),
  signedOut('login-root', 'login', fill({ EMAIL: 'fan@', PASSWORD: 'bell' }), { realm: SECOND }),
  signedOut('welcome', 'welcome', [], { ...longForm, realm: SECOND }),
  signedOut('options', 'authOptions', [{ link: 'login' }, { waitFor: 'AUTH_OPTIONS_SCREEN' }], {
    preset: 'providers',
  }),
  signedOut(
    'register',
    'register',
    [...openSignUp, ...fill({ FIRSTNAME: 'Noor', PREFERREDNAME: 'n', PHONENUMBER: '7700900123' })],
    {
      ...longForm,
      scrolls: 1,
    },
  ),
  signedOut(
    'register-country',
    'actionSheet',
    [...openSignUp, { press: 'FORM_PHONECOUNTRYCODE' }],
    longForm,
  ),
  signedOut(
    'register-date',
    'register',
    [...openSignUp, { press: 'DATE_PICKER_SELECT_BUTTON' }],
    longForm,
  ),
  signedOut(
    'register-partition',
    'register',
    [...openSignUp, { press: 'PARTITION_OPTION_ironquay' }],
    { preset: 'partitions' },
  ),
  signedOut('consent', 'consentPopup', openConsent, { realm: 'qor.vantor' }),
  signedOut('register-confirm', 'registerConfirm', [
    {
      call: ({ navigation }) =>
        navigation.showModal?.({
          children: [{ name: 'registerConfirm', passProps: { provider: { name: 'ID' } } }],
        }),
    },
  ]),
  // The next episode is locked for guests.
  signedOut('from-player', 'login', [
    { link: 'video/21301?seasonId=213' },
    { press: 'haldenPlaylistNext' },
    { waitFor: 'FORM_EMAIL' },
  ]),
  signedOut('reset', 'passwordReset', openReset),
  signedOut('reset-confirm', 'passwordResetConfirmation', [
    ...openReset,
    ...fill({ EMAIL: 'fan@vantor.example' }),
    { press: 'SUBMIT_BUTTON' },
    { waitFor: 'PASSWORD_RESET_CONFIRM_BUTTON' },
  ]),
  // A browser has no social sign-in, so this borrows the flow of the login form.
  signedOut('linking', 'accountLink', [
    { link: 'login' },
    { waitFor: 'FORM_EMAIL' },
    {
      call: ({ navigation }) =>
        navigation.showModal?.({
          children: [
            {
              name: 'accountLink',
              passProps: {
                accountLink: {
                  flowId: 'corvaneIdLogin',
                  provider: { name: 'ID' },
                  socialPayload: {},
                },
              },
            },
          ],
        }),
    },
  ]),
  ...['registerGenericOauth', 'registerGigya', 'registerOpenId'].map(screen =>
    signedOut(screen, screen, [
      { open: screen, props: { provider: { name: 'GENERIC_OAUTH', clientName: 'tidewater' } } },
    ]),
  ),
  {
    name: 'signin-missing-information',
    user: 'optional@vantor.example',
    steps: [{ waitFor: 'FORM_PREFERREDNAME' }],
    screens: ['missingInformation'],
  },
  {
    name: 'signin-missing-consent',
    user: 'consent@vantor.example',
    steps: [{ waitFor: 'CONSENT_CONTAINER' }],
    screens: ['consentPopup'],
  },
  {
    name: 'signin-partitions',
    preset: 'partitions',
    steps: [{ press: 'SUBMIT_BUTTON' }, { press: 'PARTITION_OPTION_lightweight' }],
    screens: ['partitions'],
  },
  {
    name: 'signin-partitions-pushed',
    preset: 'partitions',
    steps: [
      { press: 'SUBMIT_BUTTON' },
      { press: 'PARTITION_OPTION_lightweight' },
      { press: 'SUBMIT_BUTTON' },
      { waitFor: 'PARTITION_OPTION_highlights' },
      { press: 'SUBMIT_BUTTON' },
      { open: 'accountInformation' },
      { press: 'PREFERENCES_BUTTON_PREFIX_PARTITION_CLB' },
      { press: 'SUBMIT_BUTTON' },
      { waitFor: 'PARTITION_OPTION_lightweight' },
    ],
    screens: ['partitions'],
  },
];
