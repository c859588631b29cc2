import { isIos } from '#/base/deviceType';
import { eventBus } from '#/base/eventBus';
import type { LoggerService } from '#/base/logging/LoggerService';
import { files } from '#/platform/files';
import { fonts } from '#/platform/fonts';
import { DependencyManager } from '../DependencyManager';
import type { RealmDataRaw } from '../types';
import { extractFileName, findAssets, processAssets, type ThemeAssets } from './themeAssets';

export const SetupUpdateAction = { ADD: 0, REMOVE: 1 } as const;
export type SetupUpdateAction = (typeof SetupUpdateAction)[keyof typeof SetupUpdateAction];

/** Events that a run emits on the global event bus. */
export const ThemeSetupEvent = {
  BEGIN: 'begin',
  SUCCESS: 'success',
  /** Payload: the error state. */
  FAILURE: 'failure',
  /** Payload: {progress}, in percent. */
  PROGRESS: 'progress',
} as const;
export type ThemeSetupEvent = (typeof ThemeSetupEvent)[keyof typeof ThemeSetupEvent];

/** Identifies the step that failed in an error report. */
export const ThemeSetupStep = {
  START: 'Start theme setup',
  FETCH_REALM_SERVICE: 'Fetch realm service',
  PROCESS_SETTINGS: 'Process settings',
  PROCESS_LANGUAGES: 'Process languages',
  READ_ASSETS: 'Read assets',
  PARSE_DATA: 'Parse data',
  READ_URLS: 'Read URLs',
  COLLECT_FILES_TO_REMOVE: 'Collect files to remove',
  COLLECT_FILES_TO_DOWNLOAD: 'Collect files to download',
  REMOVE_SUPPORT_FILES: 'Remove support files',
  DOWNLOAD_SUPPORT_FILES: 'Download support files',
  READ_ASSETS_AGAIN: 'Read assets again',
  PARSE_DATA_AGAIN: 'Parse data again',
  UPDATE_JSON_WITH_TEMP_DATA: 'Update JSON with temp data',
  CREATE_DIRECTORY: 'Create directory',
  UPDATE_JSON: 'Update JSON',
  UPDATE_ASSETS: 'Update assets',
  BUILD_IMAGES: 'Build images',
  BUILD_FONTS: 'Build fonts',
} as const;
export type ThemeSetupStep = (typeof ThemeSetupStep)[keyof typeof ThemeSetupStep];

/** The only mapping between asset keys and downloaded files. */
interface Manifest {
  partitionKey: string | null;
  assets: ThemeAssets;
}

interface ManifestUpdate {
  manifest: Manifest;
  action?: SetupUpdateAction;
  key?: string;
  url?: string;
}

/** Image registry entries, each with the asset keys that can override it. */
const IMAGE_KEYS = {
  logo: ['LOGO'],
  largeLogo: ['LARGE_LOGO', 'LOGO'],
  landingBg: ['LANDING_BG'],
  heroBg: ['LANDING_BG'],
  loaderRed: ['LOADER'],
  playlistPlaceholder: ['PLAYLIST_THUMBNAIL'],
  videoPlaceholder: ['CARD_THUMBNAIL'],
  sectionThumbnail: ['SECTION_THUMBNAIL'],
};

export type ThemeImages = { [Entry in keyof typeof IMAGE_KEYS]: unknown };

/** Ad tag URLs, not files to download. */
const NO_ASSETS = ['CSAI_VAST_URL', 'CSAI_VOD_VAST_URL', 'CSAI_LIVE_VAST_URL'];

const ASSET_DIRECTORY_PATH = isIos ? files.folders.support : files.folders.documents;
const APP_SUPPORT_DIRECTORY_PATH = `${ASSET_DIRECTORY_PATH.replace(/\/$/, '')}/norv`;
const STORED_ASSETS_FILE_PATH = `${APP_SUPPORT_DIRECTORY_PATH}/themeSetup.json`;

const pathOf = (fileName: string) => `${APP_SUPPORT_DIRECTORY_PATH}/${fileName}`;

function describe(error: unknown): string {
  return JSON.stringify(error instanceof Error ? { message: error.message } : error);
}

function collectAssets({ settings, realmLanguages }: RealmDataRaw): ThemeAssets {
  ThemeSetupManager.setStepInfo(ThemeSetupStep.PROCESS_SETTINGS);
  const assets = findAssets(processAssets(settings), key => !NO_ASSETS.includes(key));
  ThemeSetupManager.setStepInfo(ThemeSetupStep.PROCESS_LANGUAGES);
  return Object.assign(assets, ...realmLanguages.map(processAssets));
}

async function readManifest(steps?: [ThemeSetupStep, ThemeSetupStep]): Promise<Manifest> {
  if (steps) ThemeSetupManager.setStepInfo(steps[0]);
  const text = await files.read(STORED_ASSETS_FILE_PATH);
  if (steps) ThemeSetupManager.setStepInfo(steps[1]);
  return JSON.parse(text);
}

async function download(url: string, fileName: string): Promise<void> {
  const isFont = fileName.endsWith('.ttf') && !url.includes('.ttf');
  await files.remove(pathOf(fileName));
  const status = await files.download(isFont ? `${url}.ttf` : url, pathOf(fileName));
  if (status < 400) return;
  await files.remove(pathOf(fileName));
  throw new Error(`status ${status}`);
}

/** Downloads the realm's images and fonts, so that its theme can change without a new build. */
export class ThemeSetupManager {
  static totalFilesToProcess = 0;
  static totalFilesProcessed = 0;
  static stepInfo: { name: ThemeSetupStep; info?: string } | undefined;
  static readonly extractFileName = extractFileName;
  static readonly findAssets = findAssets;
  static readonly processAssets = processAssets;
  private static error = false;
  private static errorCount = 0;
  private static logger: Pick<typeof LoggerService, 'logMessage'> | undefined;
  private static lastWrite: Promise<void> = Promise.resolve();

  static get appSupportDir(): string {
    return APP_SUPPORT_DIRECTORY_PATH;
  }

  static get errorState(): { error: boolean; errorCount: number } {
    return { error: ThemeSetupManager.error, errorCount: ThemeSetupManager.errorCount };
  }

  static set loggerService(logger: Pick<typeof LoggerService, 'logMessage'>) {
    ThemeSetupManager.logger = logger;
  }

  static clearErrorState(): void {
    ThemeSetupManager.error = false;
    ThemeSetupManager.errorCount = 0;
  }

  static setStepInfo(name: ThemeSetupStep, info?: unknown): void {
    ThemeSetupManager.stepInfo = {
      name,
      info: info === undefined ? undefined : JSON.stringify(info),
    };
  }

  /** Never rejects; the outcome is reported through the events and the error state. */
  static async setup(images: ThemeImages, partitionKey?: string): Promise<void> {
    try {
      await ThemeSetupManager.run(images, partitionKey);
      eventBus.emit(ThemeSetupEvent.SUCCESS);
    } catch (error) {
      ThemeSetupManager.handleFailure(error);
    }
  }

  private static async run(images: ThemeImages, partitionKey: string | undefined): Promise<void> {
    ThemeSetupManager.setStepInfo(ThemeSetupStep.START);
    eventBus.emit(ThemeSetupEvent.BEGIN);
    ThemeSetupManager.setStepInfo(ThemeSetupStep.FETCH_REALM_SERVICE);
    const realmService = DependencyManager.getInstance()?.realmService;
    await realmService?.fetch();
    if (!realmService?.dataRaw) return;

    const assets = collectAssets(realmService.dataRaw);
    if (await files.exists(STORED_ASSETS_FILE_PATH)) {
      await ThemeSetupManager.updateFolder(assets, partitionKey);
    } else {
      await ThemeSetupManager.createFolder(assets, partitionKey);
    }
    ThemeSetupManager.setStepInfo(ThemeSetupStep.BUILD_IMAGES);
    await ThemeSetupManager.buildImages(images);
    ThemeSetupManager.setStepInfo(ThemeSetupStep.BUILD_FONTS);
    await ThemeSetupManager.buildFonts();
  }

  private static async createFolder(assets: ThemeAssets, partitionKey?: string): Promise<void> {
    const manifest: Manifest = { partitionKey: partitionKey ?? null, assets: {} };
    ThemeSetupManager.setStepInfo(ThemeSetupStep.CREATE_DIRECTORY);
    await files.makeFolder(APP_SUPPORT_DIRECTORY_PATH);
    ThemeSetupManager.expectFiles(Object.keys(assets).length);
    ThemeSetupManager.setStepInfo(ThemeSetupStep.UPDATE_JSON);
    await ThemeSetupManager.updateJson({ manifest });
    ThemeSetupManager.setStepInfo(ThemeSetupStep.UPDATE_ASSETS, assets);
    await ThemeSetupManager.updateSupportFiles(assets, manifest, SetupUpdateAction.ADD);
  }

  private static async updateFolder(assets: ThemeAssets, partitionKey?: string): Promise<void> {
    const manifest = await readManifest([ThemeSetupStep.READ_ASSETS, ThemeSetupStep.PARSE_DATA]);
    ThemeSetupManager.setStepInfo(ThemeSetupStep.READ_URLS);
    const wanted = Object.values(assets);
    const held = Object.values(manifest.assets);
    if (JSON.stringify([...wanted].sort()) === JSON.stringify([...held].sort())) return;

    ThemeSetupManager.setStepInfo(ThemeSetupStep.COLLECT_FILES_TO_REMOVE);
    const dropped = findAssets(manifest.assets, (_, url) => !wanted.includes(url as string));
    ThemeSetupManager.setStepInfo(ThemeSetupStep.COLLECT_FILES_TO_DOWNLOAD);
    const added = findAssets(assets, (_, url) => !held.includes(url as string));
    ThemeSetupManager.expectFiles(Object.keys(dropped).length + Object.keys(added).length);

    // Remove before downloading: an image whose URL changed only in its query keeps its file name.
    ThemeSetupManager.setStepInfo(ThemeSetupStep.REMOVE_SUPPORT_FILES, dropped);
    await ThemeSetupManager.updateSupportFiles(dropped, manifest, SetupUpdateAction.REMOVE);
    ThemeSetupManager.setStepInfo(ThemeSetupStep.DOWNLOAD_SUPPORT_FILES, added);
    await ThemeSetupManager.updateSupportFiles(added, manifest, SetupUpdateAction.ADD);
    const written = await readManifest([
      ThemeSetupStep.READ_ASSETS_AGAIN,
      ThemeSetupStep.PARSE_DATA_AGAIN,
    ]);
    ThemeSetupManager.setStepInfo(ThemeSetupStep.UPDATE_JSON_WITH_TEMP_DATA);
    await ThemeSetupManager.updateJson({
      manifest: { ...written, partitionKey: partitionKey ?? null },
    });
  }

  private static expectFiles(count: number): void {
    ThemeSetupManager.totalFilesToProcess = count;
    ThemeSetupManager.totalFilesProcessed = 0;
  }

  /** Downloads or deletes all entries in parallel; rejects on the first failure. */
  static async updateSupportFiles(
    assets: ThemeAssets,
    manifest: Manifest,
    action: SetupUpdateAction,
  ): Promise<void> {
    const updates = Object.entries(assets).map(async ([key, url]) => {
      const fileName = extractFileName(url);
      if (!fileName) return;
      try {
        if (action === SetupUpdateAction.ADD) await download(url, fileName);
        else await files.remove(pathOf(fileName)).catch(() => undefined);
        await ThemeSetupManager.updateJson({ manifest, action, key, url });
      } catch (error) {
        throw new Error(`Error updating file: ${url} (${describe(error)})`);
      }
      ThemeSetupManager.countFile();
    });
    await Promise.all(updates);
  }

  private static countFile(): void {
    ThemeSetupManager.totalFilesProcessed += 1;
    const share = ThemeSetupManager.totalFilesProcessed / ThemeSetupManager.totalFilesToProcess;
    eventBus.emit(ThemeSetupEvent.PROGRESS, { progress: Math.round(share * 10000) / 100 });
  }

  /** Updates one entry, if given, and writes the manifest. Writes are serialized. */
  static updateJson({ manifest, action, key, url }: ManifestUpdate): Promise<void> {
    if (key && url) {
      if (action === SetupUpdateAction.ADD) manifest.assets[key] = url;
      else delete manifest.assets[key];
    }
    const write = () => files.write(STORED_ASSETS_FILE_PATH, JSON.stringify(manifest));
    ThemeSetupManager.lastWrite = ThemeSetupManager.lastWrite.then(write, write);
    return ThemeSetupManager.lastWrite;
  }

  /**
   * Replaces the built-in images with the downloaded ones; components read the registry on render.
   */
  static async buildImages(images: ThemeImages): Promise<void> {
    const { assets } = await readManifest();
    const entries = Object.entries(IMAGE_KEYS) as [keyof ThemeImages, string[]][];
    const replacements = entries.map(async ([entry, keys]) => {
      const key = keys.find(candidate => assets[candidate]);
      const fileName = key && extractFileName(assets[key]);
      if (fileName && (await files.exists(pathOf(fileName)))) images[entry] = pathOf(fileName);
    });
    await Promise.allSettled(replacements);
  }

  static async buildFonts(): Promise<void> {
    const { assets } = await readManifest();
    for (const [key, url] of Object.entries(assets)) {
      const fileName = extractFileName(url);
      if (!/font/i.test(key) || !fileName?.endsWith('.ttf')) continue;
      const path = pathOf(fileName);
      if (await files.exists(path)) await fonts.load(fileName.replace(/\.ttf$/, ''), path);
    }
  }

  private static handleFailure(error: unknown): void {
    const stackTrace = `{"error":${describe(error)},"step":${JSON.stringify(ThemeSetupManager.stepInfo)}}`;
    ThemeSetupManager.logger
      ?.logMessage({
        message: 'Failed setting up theme at runtime',
        level: 'ERROR',
        payload: { stackTrace },
      })
      ?.catch(() => undefined);
    ThemeSetupManager.error = true;
    ThemeSetupManager.errorCount += 1;
    eventBus.emit(ThemeSetupEvent.FAILURE, ThemeSetupManager.errorState);
  }
}
