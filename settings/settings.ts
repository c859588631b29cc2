/**
 * Every build setting with its environment variable, its format and a default that works with the
 * local mock server. Plain TypeScript, so the build, scripts, tests and app all share this table.
 */

export type Variables = Readonly<Record<string, string | undefined>>;

interface Form<Value> {
  /** Parses a string; undefined if it doesn't match this format. */
  read(text: string): Value | undefined;
  /** Completes the sentence "… is not …". */
  name: string;
}

interface Setting<Value> {
  variable: string;
  form: Form<Value>;
  /** Here and in a variable, "{service}" is the service origin. Without it, a setting is optional. */
  fallback: string | undefined;
}

function pattern(expression: RegExp, name: string): Form<string> {
  return { read: text => (expression.test(text) ? text : undefined), name };
}

function choice<const Values extends readonly string[]>(values: Values): Form<Values[number]> {
  return {
    read: text => values.find(value => value === text),
    name: `one of ${values.join(', ')}`,
  };
}

const flag: Form<boolean> = {
  read: text => (text === 'true' ? true : text === 'false' ? false : undefined),
  name: 'true or false',
};

const wholeNumber: Form<number> = {
  read: text => (/^\d{1,9}$/.test(text) ? Number(text) : undefined),
  name: 'a whole number',
};

const list: Form<string[]> = {
  read: text =>
    text
      .split(',')
      .map(item => item.trim())
      .filter(Boolean),
  name: 'a comma-separated list',
};

// Plain HTTP is only allowed for localhost, which is 10.0.2.2 from an Android emulator.
const host = String.raw`(https://[\w.-]+|http://(localhost|127\.0\.0\.1|10\.0\.2\.2))(:\d{1,5})?`;

const origin = pattern(
  new RegExp(`^${host}$`),
  'an https URL without a path (http is for this machine alone)',
);
const url = pattern(
  new RegExp(String.raw`^${host}(/[^\s/?#]+)*$`),
  'an https URL without a slash at its end (http is for this machine alone)',
);
const reportDsn = pattern(
  /^(https:\/\/[0-9a-f]{32}@[\w.-]+|http:\/\/[0-9a-f]{32}@(localhost|127\.0\.0\.1|10\.0\.2\.2))(:\d{1,5})?\/\d+$/,
  'a DSN of the form https://<32 hexadecimal digits>@<host>/<number>',
);
const version = pattern(/^\d+\.\d+\.\d+$/, 'a version such as 13.0.0');
const uuid = '[0-9a-f]{8}-[0-9a-f]{4}-[0-9a-f]{4}-[0-9a-f]{4}-[0-9a-f]{12}';
const apiKey = pattern(new RegExp(`^${uuid}$`), 'a key in the form of a UUID');
const subscribeKey = pattern(
  new RegExp(`^sub-c-${uuid}$`),
  'a subscribe key ("sub-c-" and a UUID)',
);

function required<Value>(
  variable: string,
  form: Form<Value>,
  fallback: string,
): Setting<Value> & { fallback: string } {
  return { variable, form, fallback };
}

function optional<Value>(
  variable: string,
  form: Form<Value>,
): Setting<Value> & { fallback: undefined } {
  return { variable, form, fallback: undefined };
}

function buildSwitch(variable: string, on = false) {
  return required(variable, flag, String(on));
}

/** Origin of the API and related services; other URLs default to it. */
const service = required('APP_SERVICE_ORIGIN', origin, 'http://127.0.0.1:4700');

const table = {
  realm: required(
    'APP_REALM',
    pattern(/^[a-z0-9-]+\.[a-z0-9-]+$/, 'a realm id such as qor.vantor'),
    'qor.vantor',
  ),
  environment: required(
    'APP_ENVIRONMENT',
    choice(['development', 'e2e', 'production', 'staging']),
    'development',
  ),
  buildType: required('APP_BUILD_TYPE', choice(['RELEASE', 'DEBUG', 'E2E']), 'RELEASE'),
  codeVersion: required('APP_CODE_VERSION', version, '13.0.0'),
  buildNumber: required('APP_BUILD_NUMBER', wholeNumber, '1300'),
  /** OTA bundles only: the code version of the store build that they target. */
  parentCodeVersion: optional('APP_PARENT_CODE_VERSION', version),
  playerVersion: required('APP_PLAYER_VERSION', version, '1.0.0'),
  deviceFlavour: optional('APP_DEVICE_FLAVOUR', choice(['galaxy'])),
  isAmazonDevice: required('APP_AMAZON_DEVICE', flag, 'false'),
  /** Unlocks tester mode. */
  testerCode: required('APP_TESTER_CODE', pattern(/^\d{6}$/, 'a code of six digits'), '480516'),

  serviceOrigin: service,
  apiRoots: {
    production: required('APP_API_ROOT_PRODUCTION', url, '{service}/api'),
    development: required('APP_API_ROOT_DEVELOPMENT', url, '{service}/api'),
    qa: required('APP_API_ROOT_QA', url, '{service}/api'),
    staging: required('APP_API_ROOT_STAGING', url, '{service}/api'),
    hackathon: required('APP_API_ROOT_HACKATHON', url, '{service}/api'),
  },
  /** Hosts other than the API root's that may receive the user's token and the API keys. */
  trustedHosts: required('APP_TRUSTED_HOSTS', list, ''),
  apiKeys: {
    IOS_TABLET: required('APP_API_KEY_IOS_TABLET', apiKey, '6b1f0a52-7c3e-4d19-9a64-0e5d2c8f7101'),
    IOS_PHONE: required('APP_API_KEY_IOS_PHONE', apiKey, '6b1f0a52-7c3e-4d19-9a64-0e5d2c8f7102'),
    ANDROID_TABLET: required(
      'APP_API_KEY_ANDROID_TABLET',
      apiKey,
      '6b1f0a52-7c3e-4d19-9a64-0e5d2c8f7103',
    ),
    ANDROID_PHONE: required(
      'APP_API_KEY_ANDROID_PHONE',
      apiKey,
      '6b1f0a52-7c3e-4d19-9a64-0e5d2c8f7104',
    ),
    FIRE_TABLET: required(
      'APP_API_KEY_FIRE_TABLET',
      apiKey,
      '6b1f0a52-7c3e-4d19-9a64-0e5d2c8f7105',
    ),
    GALAXY_PHONE: required(
      'APP_API_KEY_GALAXY_PHONE',
      apiKey,
      '6b1f0a52-7c3e-4d19-9a64-0e5d2c8f7106',
    ),
    GALAXY_TABLET: required(
      'APP_API_KEY_GALAXY_TABLET',
      apiKey,
      '6b1f0a52-7c3e-4d19-9a64-0e5d2c8f7107',
    ),
  },
  updatesRoot: required('APP_UPDATES_ROOT', url, '{service}/updates'),
  downloadsOrigin: required('APP_DOWNLOADS_ORIGIN', origin, '{service}'),

  errorReports: {
    /** Where this build sends reports; `defaultUrl` is the fallback. */
    dsn: optional('APP_ERROR_REPORTS', reportDsn),
    defaultUrl: optional('APP_ERROR_REPORTS_DEFAULT', reportDsn),
    /** Requests to these hosts leave no breadcrumbs in a report. */
    silentHosts: required(
      'APP_ERROR_REPORTS_SILENT_HOSTS',
      list,
      'pndsn.com,app-measurement.com,connectivitycheck.,search.vantor.example,localhost',
    ),
    /** Requests to these hosts are not traced. */
    untracedHosts: required(
      'APP_ERROR_REPORTS_UNTRACED_HOSTS',
      list,
      'pndsn.com,video.vantor.example',
    ),
  },

  liveMessages: {
    origin: required('APP_LIVE_MESSAGES_ORIGIN', origin, '{service}'),
    subscribeKey: required(
      'APP_LIVE_MESSAGES_KEY',
      subscribeKey,
      'sub-c-2d8e4f60-91ab-4c37-8f52-6a0b7c1d3e01',
    ),
    viewerIdSubscribeKey: required(
      'APP_LIVE_MESSAGES_VIEWER_ID_KEY',
      subscribeKey,
      'sub-c-2d8e4f60-91ab-4c37-8f52-6a0b7c1d3e02',
    ),
    annotationsSubscribeKey: required(
      'APP_LIVE_MESSAGES_ANNOTATIONS_KEY',
      subscribeKey,
      'sub-c-2d8e4f60-91ab-4c37-8f52-6a0b7c1d3e03',
    ),
  },
  search: {
    origin: required('APP_SEARCH_ORIGIN', origin, '{service}'),
    appId: required(
      'APP_SEARCH_ID',
      pattern(/^[A-Z0-9]{10}$/, 'an id of ten capitals and digits'),
      'VANTOR0001',
    ),
    appKey: required(
      'APP_SEARCH_KEY',
      pattern(/^[0-9a-f]{32}$/, 'a key of 32 hexadecimal digits'),
      '00000000000000000000000000004700',
    ),
  },
  /** The service behind the search page. */
  searchPageRoots: {
    production: required('APP_SEARCH_PAGE_ROOT_PRODUCTION', url, '{service}/api/v1'),
    staging: required('APP_SEARCH_PAGE_ROOT_STAGING', url, '{service}/api/v1'),
    development: required('APP_SEARCH_PAGE_ROOT_DEVELOPMENT', url, '{service}/api/v1'),
  },
  /** Image hosts and their resizers. */
  images: {
    content: required('APP_IMAGES_CONTENT', origin, '{service}'),
    contentDevelopment: required('APP_IMAGES_CONTENT_DEVELOPMENT', origin, '{service}'),
    video: required('APP_IMAGES_VIDEO', origin, '{service}'),
    contentResizer: required('APP_IMAGES_CONTENT_RESIZER', origin, '{service}'),
    contentDevelopmentResizer: required(
      'APP_IMAGES_CONTENT_DEVELOPMENT_RESIZER',
      origin,
      '{service}',
    ),
    videoResizer: required('APP_IMAGES_VIDEO_RESIZER', origin, '{service}'),
  },
  /** App stores for a forced upgrade. */
  stores: {
    apple: required('APP_STORE_APPLE', origin, 'https://apps.apple.com'),
    google: required('APP_STORE_GOOGLE', origin, 'https://play.google.com'),
  },
  /** Root of the fonts and other assets that the realm's theme references. */
  assetsRoot: required('APP_ASSETS_ROOT', url, '{service}/assets'),
  facebookClientToken: optional(
    'APP_FACEBOOK_CLIENT_TOKEN',
    pattern(/^[0-9a-f]{32}$/, 'a token of 32 hexadecimal digits'),
  ),
  matchEventsRoots: {
    production: required('APP_MATCH_EVENTS_PRODUCTION', url, '{service}/match-events'),
    staging: required('APP_MATCH_EVENTS_STAGING', url, '{service}/match-events'),
    development: required('APP_MATCH_EVENTS_DEVELOPMENT', url, '{service}/match-events'),
  },
  /** Proxies or test servers for the events; without them, events go to the vendors. */
  analytics: {
    amplitudeUrl: optional('APP_AMPLITUDE_SERVER_URL', url),
    mixpanelUrl: optional('APP_MIXPANEL_SERVER_URL', url),
  },
  /** Receives playback progress. */
  beaconUrl: required('APP_BEACON_ADDRESS', url, '{service}/api/v1/beacon'),
  engagementRoot: required('APP_ENGAGEMENT_ROOT', url, '{service}/engagement'),
  bettingPage: required('APP_BETTING_PAGE', url, '{service}/betting'),

  /** The optional SDKs and features included in this build. */
  switches: {
    ADJUST_ENABLED: buildSwitch('APP_ADJUST'),
    ADS_ENABLED: buildSwitch('APP_ADS', true),
    APPLE_LOGIN_ENABLED: buildSwitch('APP_APPLE_LOGIN'),
    APPSFLYER_ENABLED: buildSwitch('APP_APPSFLYER'),
    BATCHDOTCOM_ENABLED: buildSwitch('APP_BATCHDOTCOM'),
    CHROMECAST_ENABLED: buildSwitch('APP_CHROMECAST'),
    CM_SDK_ENABLED: buildSwitch('APP_CM_SDK'),
    DIDOMI_ENABLED: buildSwitch('APP_DIDOMI'),
    FACEBOOK_ANALYTICS_ENABLED: buildSwitch('APP_FACEBOOK_ANALYTICS'),
    FACEBOOK_ENABLED: buildSwitch('APP_FACEBOOK'),
    FIREBASE_AB_TESTING_ENABLED: buildSwitch('APP_FIREBASE_AB_TESTING'),
    FIREBASE_ENABLED: buildSwitch('APP_FIREBASE'),
    FIREBASE_MESSAGING_ENABLED: buildSwitch('APP_FIREBASE_MESSAGING'),
    GOOGLE_LOGIN_ENABLED: buildSwitch('APP_GOOGLE_LOGIN'),
    MEDALLIA_DIGITAL_IN_APP_ENABLED: buildSwitch('APP_MEDALLIA_DIGITAL_IN_APP'),
    MIXPANEL_ENABLED: buildSwitch('APP_MIXPANEL'),
    MPARTICLE_APPSFLYER_ENABLED: buildSwitch('APP_MPARTICLE_APPSFLYER'),
    MPARTICLE_BRAZE_ENABLED: buildSwitch('APP_MPARTICLE_BRAZE'),
    MPARTICLE_ENABLED: buildSwitch('APP_MPARTICLE'),
    MPARTICLE_FIREBASE_ENABLED: buildSwitch('APP_MPARTICLE_FIREBASE'),
    ONE_TRUST_ENABLED: buildSwitch('APP_ONE_TRUST'),
    OTA_UPDATES_ENABLED: buildSwitch('APP_OTA_UPDATES'),
    PARTITIONS_ENABLED: buildSwitch('APP_PARTITIONS'),
    UNITY_REVODARUD_ENABLED: buildSwitch('APP_UNITY_REVODARUD'),
    WIDGET_ENABLED: buildSwitch('APP_WIDGET'),
  },
};

const batchKey = pattern(/^[0-9A-Z]{20,40}$/, 'a key of 20 to 40 capitals and digits');

/** Keys and files that only the native projects need; they stay out of the JS bundle. */
const nativeTable = {
  googleIosUrlScheme: optional(
    'APP_GOOGLE_IOS_URL_SCHEME',
    pattern(
      /^com\.googleusercontent\.apps\.[\w-]+$/,
      'a reversed client id (com.googleusercontent.apps.<id>)',
    ),
  ),
  facebookAppId: optional('APP_FACEBOOK_APP_ID', pattern(/^\d{5,20}$/, 'a numeric app id')),
  firebaseAndroidFile: optional('APP_FIREBASE_ANDROID_FILE', pattern(/\.json$/, 'a .json file')),
  firebaseIosFile: optional('APP_FIREBASE_IOS_FILE', pattern(/\.plist$/, 'a .plist file')),
  batchAndroidKey: optional('APP_BATCHDOTCOM_ANDROID_KEY', batchKey),
  batchIosKey: optional('APP_BATCHDOTCOM_IOS_KEY', batchKey),
  /** Defaults to Google's Default Media Receiver. */
  castReceiverId: required(
    'APP_CHROMECAST_RECEIVER_ID',
    pattern(/^[0-9A-F]{8}$/, 'an id of eight hexadecimal digits'),
    'CC1AD845',
  ),
};

interface Table {
  [member: string]: Setting<unknown> | Table;
}

type Read<Entry> = Entry extends { form: Form<infer Value>; fallback: infer Fallback }
  ? Fallback extends string
    ? Value
    : Value | undefined
  : { readonly [Member in keyof Entry]: Read<Entry[Member]> };

export type Settings = Read<typeof table>;

function isSetting(entry: Setting<unknown> | Table): entry is Setting<unknown> {
  return typeof entry['variable'] === 'string';
}

function readSetting({ variable, form, fallback }: Setting<unknown>, variables: Variables) {
  // Shells and CI use an empty variable to mean "not set".
  const given = variables[variable] || undefined;
  const url = () => readSetting(service, variables) as string;
  const value = (given ?? fallback)?.replace('{service}', url);
  if (value === undefined) return undefined;
  const result = form.read(value);
  if (result === undefined) throw new Error(`The setting ${variable} is not ${form.name}.`);
  return result;
}

function readTable(entries: Table, variables: Variables): Record<string, unknown> {
  return Object.fromEntries(
    Object.entries(entries).map(([member, entry]) => [
      member,
      isSetting(entry) ? readSetting(entry, variables) : readTable(entry, variables),
    ]),
  );
}

/** Parses the settings from environment variables; throws an error that names any invalid one. */
export function readSettings(variables: Variables): Settings {
  return readTable(table, variables) as Settings;
}

/** Like `readSettings`, for the settings of the native projects. */
export function readNativeSettings(variables: Variables): Read<typeof nativeTable> {
  return readTable(nativeTable, variables) as Read<typeof nativeTable>;
}

function listSettings(entries: Table): Setting<unknown>[] {
  return Object.values(entries).flatMap(entry => (isSetting(entry) ? entry : listSettings(entry)));
}

const OTHER_ENVIRONMENT = /_(DEVELOPMENT|HACKATHON|QA|STAGING)(_|$)/;

/**
 * Throws if a production build leaves the service origin out. The URLs that default to it would then be
 * the mock server's, and fail on a phone without an error.
 */
export function checkProductionSettings(variables: Variables): void {
  if (variables['APP_ENVIRONMENT'] !== 'production' || variables[service.variable]) return;
  const missing = listSettings(table)
    .filter(({ fallback }) => fallback?.includes('{service}'))
    .map(({ variable }) => variable)
    .filter(variable => !variables[variable] && !OTHER_ENVIRONMENT.test(variable));
  const list = missing.length > 0 ? ` These default to it: ${missing.join(', ')}.` : '';
  throw new Error(`A production build needs the setting ${service.variable}.${list}`);
}

/** Picks the variables that are settings and have a value, to embed in a build. */
export function pickSettings(variables: Variables): Record<string, string> {
  const picked: Record<string, string> = {};
  for (const { variable } of listSettings(table)) {
    const value = variables[variable];
    if (value) picked[variable] = value;
  }
  return picked;
}
