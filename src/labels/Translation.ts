import type { Http } from '#/realm/http/Http';
import { HTTPHeaders } from '#/realm/http/vocabulary';
import type { StorageProvider } from '#/realm/storage/StorageProvider';
import { getFormattedLabel, type LabelTokens } from './getFormattedLabel';

type Labels = Record<string, string | null | undefined>;
type Translations = Record<string, Labels | undefined>;

export interface LabelResponse {
  default_locale?: string;
  selected_locale?: string;
  translations?: Translations;
}

export interface TranslationListener {
  notifyTranslationChange(): void;
}

export interface TranslationOptions {
  storageProvider: StorageProvider;
  http: Pick<Http, 'get'>;
  /** Skips writing the cache; `hydrate` still reads it. */
  shouldBypassStorageService?: boolean;
}

/** Loads and caches one locale's labels, for callers without the store. The app uses `getLabel`. */
export class Translation {
  static readonly KEY_ROOT = '_LABEL_SERVICE';
  static readonly KEY_DEFAULT_LOCALE = 'DEFAULT_LOCALE';
  static readonly KEY_LAST_UPDATED = 'LAST_UPDATED';
  static readonly KEY_SELECTED_LOCALE = 'SELECTED_LOCALE';
  static readonly KEY_SERIALISED_TRANSLATIONS = 'SERIALISED_TRANSLATIONS';

  readonly listeners = new Set<TranslationListener>();
  readonly #options: TranslationOptions;
  #defaultLocale: string | null = null;
  #selectedLocale: string | null = null;
  #labels: Labels = {};
  #lastUpdated: number | null = null;

  constructor(options: TranslationOptions) {
    this.#options = options;
  }

  get defaultLocale(): string | null {
    return this.#defaultLocale;
  }

  get selectedLocale(): string | null {
    return this.#selectedLocale;
  }

  get labels(): Labels {
    return this.#labels;
  }

  /** When the hydrated cache was written; null if none was loaded. */
  get lastUpdated(): number | null {
    return this.#lastUpdated;
  }

  addListener(listener: TranslationListener): void {
    this.listeners.add(listener);
  }

  removeListener(listener: TranslationListener): void {
    this.listeners.delete(listener);
  }

  /** The response decides which locale is selected, whichever was requested. */
  async fetch(locale?: string): Promise<Labels> {
    const options = locale ? { headers: { [HTTPHeaders.ACCEPT_LANGUAGE]: locale } } : undefined;
    const { parsedData } = await this.#options.http.get<LabelResponse>('/label', options);
    return this.update(parsedData);
  }

  async update({ default_locale, selected_locale, translations }: LabelResponse): Promise<Labels> {
    const labels = this.getSelectedLabels(translations, selected_locale);
    this.#defaultLocale = default_locale ?? null;
    this.#selectedLocale = selected_locale ?? null;
    this.#labels = labels;
    if (!this.#options.shouldBypassStorageService) {
      const cache = {
        [Translation.KEY_DEFAULT_LOCALE]: default_locale,
        [Translation.KEY_LAST_UPDATED]: Date.now(),
        [Translation.KEY_SELECTED_LOCALE]: selected_locale,
        [Translation.KEY_SERIALISED_TRANSLATIONS]: translations,
      };
      await this.#options.storageProvider.set(Translation.KEY_ROOT, JSON.stringify(cache));
    }
    this.#notifyListeners();
    return labels;
  }

  /** Loads the device cache; resolves to false if there is none. */
  async hydrate(): Promise<boolean> {
    const stored = await this.#options.storageProvider.get(Translation.KEY_ROOT);
    if (!stored) return false;
    const cache = JSON.parse(stored);
    this.#defaultLocale = cache[Translation.KEY_DEFAULT_LOCALE] || this.#defaultLocale;
    this.#lastUpdated = cache[Translation.KEY_LAST_UPDATED] || this.#lastUpdated;
    this.#selectedLocale = cache[Translation.KEY_SELECTED_LOCALE] || this.#selectedLocale;
    const translations = cache[Translation.KEY_SERIALISED_TRANSLATIONS];
    if (translations) this.#labels = this.getSelectedLabels(translations, this.#selectedLocale);
    this.#notifyListeners();
    return true;
  }

  get(key: string, tokens: LabelTokens = {}): string {
    const text = Object.hasOwn(this.#labels, key) ? this.#labels[key] : undefined;
    const missing = `__##${key}##__`;
    return Object.keys(tokens).length
      ? getFormattedLabel(text || missing, tokens)
      : (text ?? missing);
  }

  getSelectedLabels(translations?: Translations, locale?: string | null): Labels {
    return (locale && translations?.[locale]) || {};
  }

  #notifyListeners(): void {
    for (const listener of this.listeners) listener.notifyTranslationChange();
  }
}
