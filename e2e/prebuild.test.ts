/** Generates the native projects and checks what can be checked without compiling them. */
import assert from 'node:assert/strict';
import { execFile } from 'node:child_process';
import {
  cpSync,
  mkdtempSync,
  readdirSync,
  readFileSync,
  rmSync,
  symlinkSync,
  writeFileSync,
} from 'node:fs';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { after, before, describe, test } from 'node:test';
import { promisify } from 'node:util';

const { getAbsentPackages, SDKS } = require('../settings/sdks');

const root = join(__dirname, '..');
const RESOURCES = 'android/app/src/main/res';

const clients = [
  {
    realm: 'qor.vantor',
    name: 'Vantor',
    id: 'com.qor.vantor',
    scheme: 'vantor',
    language: 'ja',
    hosts: ['www.vantor.example', 'go.vantor.example'],
  },
  {
    realm: 'qor.second',
    name: 'Harbour League',
    id: 'com.qor.second',
    scheme: 'harbourleague',
    language: 'ar',
    hosts: ['www.harbour-league.example'],
  },
];

const workspace = mkdtempSync(join(tmpdir(), 'prebuild-'));
const read = (realm: string, file: string) => readFileSync(join(workspace, realm, file), 'utf8');
const findAll = (text: string, pattern: RegExp) => [
  ...new Set([...text.matchAll(pattern)].map(match => match[1])),
];

async function run(
  cwd: string,
  script: string,
  args: string[],
  variables?: Record<string, string>,
) {
  // The default build, whatever switches the developer's shell has.
  const shell = Object.entries(process.env).filter(([name]) => !name.startsWith('APP_'));
  const offline = { CI: '1', EXPO_OFFLINE: '1', EXPO_NO_TELEMETRY: '1', ...variables };
  const env = { ...Object.fromEntries(shell), ...offline } as unknown as NodeJS.ProcessEnv;
  const command = [join(root, 'node_modules', script), ...args];
  return promisify(execFile)(process.execPath, command, { cwd, env });
}

/** Works on a copy, so that it never replaces a developer's own android/ and ios/. */
async function prebuild(name: string, variables: Record<string, string>): Promise<void> {
  const project = join(workspace, name);
  for (const file of ['package.json', 'app.config.js', 'tsconfig.json'])
    cpSync(join(root, file), join(project, file));
  for (const folder of ['node_modules', 'settings', 'src']) {
    symlinkSync(join(root, folder), join(project, folder), 'junction');
  }
  const { stderr } = await run(project, 'expo/bin/cli', ['prebuild', '--no-install'], variables);
  // A config plugin that doesn't find its place only warns.
  assert.doesNotMatch(stderr, /»/);
}

const release = { APP_CODE_VERSION: '13.1.2', APP_BUILD_NUMBER: '1312' };

before(() =>
  Promise.all(clients.map(({ realm }) => prebuild(realm, { APP_REALM: realm, ...release }))),
);
after(() => rmSync(workspace, { recursive: true }));

for (const { realm, name, id, scheme, language, hosts } of clients) {
  describe(realm, () => {
    const readManifest = () => read(realm, 'android/app/src/main/AndroidManifest.xml');

    test('Android has its name, id, scheme and link domains', () => {
      assert.match(read(realm, `${RESOURCES}/values/strings.xml`), RegExp(`"app_name">${name}<`));
      const gradle = read(realm, 'android/app/build.gradle');
      assert.match(gradle, RegExp(`applicationId '${id}'`));
      assert.match(gradle, /versionCode 1312\s+versionName "13\.1\.2"/);
      const manifest = readManifest();
      assert.deepEqual(findAll(manifest, /android:scheme="([^"]+)"/g), ['https', scheme]);
      assert.deepEqual(findAll(manifest, /android:host="([^"]+)"/g), hosts);
      assert.match(manifest, /android:pathPrefix="\/video"/);
      assert.match(manifest, /SYSTEM_ALERT_WINDOW" tools:node="remove"/);
      assert.match(manifest, /FOREGROUND_SERVICE_DATA_SYNC"/);
      assert.match(manifest, /RNBackgroundActionsTask" android:foregroundServiceType="dataSync"/);
      assert.match(manifest, /configChanges="[^"]*\|orientation\|[^"]*\|fontScale\|navigation[|"]/);
      assert.match(manifest, /ALLOW_RESTRICTED_RESIZABILITY" android:value="true"/);
    });

    test('Android opens new links only, and pauses without headphones', () => {
      const folder = `android/app/src/main/java/${id.replaceAll('.', '/')}`;
      const activity = read(realm, `${folder}/MainActivity.kt`);
      assert.match(activity, /savedInstanceState != null[^}]*ACTION_MAIN[^}]*super\.onCreate/);
      assert.match(
        activity,
        /onNewIntent[^}]*setIntent\(intent\)\s*super\.onNewIntent\(intent\)\s*}/,
      );
      assert.match(activity, /super\.onResume\(\)[^}]*VideoManager\.onModuleCreated/);
      const application = read(realm, `${folder}/MainApplication.kt`);
      assert.match(application, /onCreate\(\)[\s\S]*"headphonesUnplugged"[\s\S]*BECOMING_NOISY/);
    });

    test('Android backs up no file, nor copies one to a new phone', () => {
      const manifest = readManifest();
      for (const [attribute, file, parent] of [
        ['fullBackupContent', 'backup_rules', 'full-backup-content'],
        ['dataExtractionRules', 'data_extraction_rules', 'cloud-backup'],
        ['dataExtractionRules', 'data_extraction_rules', 'device-transfer'],
      ]) {
        assert.ok(manifest.includes(`android:${attribute}="@xml/${file}"`), attribute);
        const rules = read(realm, `${RESOURCES}/xml/${file}.xml`);
        const excluded = RegExp(`<${parent}>(?:<exclude domain="\\w+" path="."/>)+</${parent}>`);
        const [section = ''] = rules.match(excluded) ?? [];
        const domains = findAll(section, /domain="(\w+)"/g);
        assert.deepEqual(domains, ['root', 'file', 'database', 'sharedpref', 'external'], parent);
      }
    });

    test('every resource that the Android project names exists', () => {
      const defined = new Set<string>();
      let xml = readManifest();
      for (const folder of readdirSync(join(workspace, realm, RESOURCES))) {
        for (const file of readdirSync(join(workspace, realm, RESOURCES, folder))) {
          defined.add(`${folder.split('-')[0]}/${file.split('.')[0]}`);
          if (file.endsWith('.xml')) xml += read(realm, `${RESOURCES}/${folder}/${file}`);
        }
      }
      for (const [, type, key] of xml.matchAll(/<(color|string|style) name="([^"]+)"/g)) {
        defined.add(`${type}/${key}`);
      }
      const named = findAll(xml, /[">]@(\w+\/[\w.]+)/g);
      // AppCompat brings its own.
      const missing = named.filter(key => !defined.has(key ?? '') && !/\/abc_/.test(key ?? ''));
      assert.ok(named.includes('drawable/splashscreen_logo'));
      assert.deepEqual(missing, []);
    });

    test('iOS has its name, id, scheme and link domains, and obeys orientation locks', () => {
      const target = `ios/${name.replaceAll(' ', '')}`;
      const plist = read(realm, `${target}/Info.plist`).replace(/>\s+</g, '><');
      for (const entry of [
        `<key>CFBundleDisplayName</key><string>${name}</string>`,
        `<key>CFBundleURLSchemes</key><array><string>${scheme}</string>`,
        '<key>CFBundleShortVersionString</key><string>13.1.2</string>',
        '<key>CFBundleVersion</key><string>1312</string>',
        '<key>CFBundleLocalizations</key><array><string>en</string>',
        '<key>ITSAppUsesNonExemptEncryption</key><false/>',
        '<key>UIRequiresFullScreen</key><true/>',
        '<key>UIUserInterfaceStyle</key><string>Dark</string>',
        '<key>UIBackgroundModes</key><array><string>audio</string>',
      ]) {
        assert.ok(plist.includes(entry), entry);
      }
      const usages = findAll(plist, /(NS\w+)UsageDescription/g).sort();
      for (const usage of ['NSCamera', 'NSMicrophone', 'NSMotion', 'NSPhotoLibrary']) {
        assert.ok(usages.includes(usage), usage);
      }
      const folders = readdirSync(join(workspace, realm, target, 'Supporting')).filter(name =>
        name.endsWith('.lproj'),
      );
      assert.ok(folders.includes(`${language}.lproj`));
      for (const folder of folders) {
        const texts = read(realm, `${target}/Supporting/${folder}/InfoPlist.strings`);
        assert.deepEqual(findAll(texts, /(NS\w+)UsageDescription/g).sort(), usages, folder);
      }
      const project = read(realm, `${target}.xcodeproj/project.pbxproj`);
      assert.deepEqual(findAll(project, /PRODUCT_BUNDLE_IDENTIFIER = "?([\w.]+)/g), [id]);
      const entitlements = read(realm, `${target}/${name.replaceAll(' ', '')}.entitlements`);
      assert.deepEqual(findAll(entitlements, /applinks:([^<]+)/g), hosts);
      const delegate = read(realm, `${target}/AppDelegate.swift`);
      assert.match(delegate, /"downloads"[\s\S]*isExcludedFromBackup = true/);
      assert.match(delegate, /switchControlStatusDidChange[\s\S]*= ReactNativeDelegate\(\)/);
    });
  });
}

test('each client has its own icons', () => {
  const [first, second] = clients.map(({ realm, name }) =>
    [
      `${RESOURCES}/mipmap-xhdpi/ic_launcher_foreground.webp`,
      `ios/${name.replaceAll(' ', '')}/Images.xcassets/AppIcon.appiconset/App-Icon-1024x1024@1x.png`,
    ].map(file => read(realm, file)),
  );
  assert.ok(first?.every((icon, index) => icon !== second?.[index]));
});

test('every SDK finds its place in the native projects', async () => {
  const androidFile = join(workspace, 'google-services.json');
  const iosFile = join(workspace, 'GoogleService-Info.plist');
  writeFileSync(androidFile, '{}');
  writeFileSync(iosFile, '<plist version="1.0"><dict/></plist>');
  const switches: string[] = SDKS.flatMap((sdk: { switches: string[] }) => sdk.switches);
  await prebuild('sdks', {
    ...Object.fromEntries(switches.map(name => [name, 'true'])),
    APP_BATCHDOTCOM_ANDROID_KEY: 'A'.repeat(30),
    APP_BATCHDOTCOM_IOS_KEY: 'A'.repeat(30),
    APP_CHROMECAST_RECEIVER_ID: '12345678',
    APP_FACEBOOK_APP_ID: '12345',
    APP_FACEBOOK_CLIENT_TOKEN: 'a'.repeat(32),
    APP_FIREBASE_ANDROID_FILE: androidFile,
    APP_FIREBASE_IOS_FILE: iosFile,
    APP_GOOGLE_IOS_URL_SCHEME: 'com.googleusercontent.apps.1',
  });

  const delegate = 'ios/Vantor/AppDelegate.swift';
  const main = 'android/app/src/main';
  const expected: [file: string, content: RegExp][] = [
    [delegate, /didFinish[\s\S]*FirebaseApp\.configure\(\)[\s\S]*= ReactNativeDelegate\(\)/],
    [delegate, /didFinish[\s\S]*RNBatch\.start\(\)[\s\S]*= ReactNativeDelegate\(\)/],
    [delegate, /didFinish[\s\S]*GCKCastContext\.set[\s\S]*= ReactNativeDelegate\(\)/],
    [delegate, /open url: URL[^}]*AppsFlyerAttribution[^}]*return super\./],
    [delegate, /continue userActivity[^}]*AppsFlyerAttribution[^}]*return super\./],
    [delegate, /#else\s*return OtaHotUpdate\.getBundle\(\)/],
    // Not the package's own text, which is in English only.
    ['ios/Vantor/Info.plist', /NSLocalNetworkUsageDescription<\/key>\s*<string>Finds/],
    // It forwards links to the AppDelegate.
    ['ios/Vantor/SceneDelegate.swift', /: ExpoAppSceneDelegate/],
    ['android/app/proguard-rules.pro', /-keep class \* implements [\w.]+\.OptionsProvider \{/],
    ['android/build.gradle', /onetrust[\s\S]*ext\.destinationDir =/],
    // AppsFlyer's library names backup rules of its own.
    [`${main}/AndroidManifest.xml`, /<application[^>]*tools:replace="[^"]*:fullBackupContent/],
    [`${main}/AndroidManifest.xml`, /RECEIVER_APPLICATION_ID[^>]*@string\/cast_receiver_id/],
    [`${RESOURCES}/values/strings.xml`, /"cast_receiver_id"[^>]*>12345678</],
    [
      `${main}/java/com/qor/vantor/MainActivity.kt`,
      /fun onNewIntent[^?}]*setIntent[^}]*super\.onNewIntent[^}]*Batch\.onNewIntent/,
    ],
    [
      `${main}/java/com/qor/vantor/MainActivity.kt`,
      /fun onPause\(\) \{[^}]*Batch\.Push\.refreshRegistration\(\)[^}]*super\.onPause/,
    ],
    [`${main}/java/com/qor/vantor/MainApplication.kt`, /OtaHotUpdate\.bundleJS/],
  ];
  for (const [file, content] of expected) assert.match(read('sdks', file), content);
});

for (const platform of ['android', 'ios']) {
  test(`${platform} links the packages that the app needs, and no SDK that is off`, async () => {
    const list = async (command: string) => {
      const args = [command, '-p', platform, '--json'];
      return JSON.parse((await run(root, 'expo/bin/autolinking', args)).stdout);
    };
    const [expo, reactNative] = await Promise.all([list('resolve'), list('react-native-config')]);
    // Expo's own autolinking on iOS takes its exclusions from the Podfile.
    const excluded = platform === 'ios' ? read('qor.vantor', 'ios/Podfile') : '';
    const linked: string[] = [
      ...expo.modules
        .map(({ packageName }: { packageName: string }) => packageName)
        .filter((name: string) => !excluded.includes(`"${name}"`)),
      ...Object.keys(reactNative.dependencies),
    ];
    for (const name of ['expo-sensors', 'expo-video', 'react-native-background-actions']) {
      assert.ok(linked.includes(name), `${name} is not linked`);
    }
    const unwanted = [...getAbsentPackages({}), 'expo-updates'];
    assert.deepEqual(
      linked.filter(name => unwanted.includes(name)),
      [],
    );
  });
}
