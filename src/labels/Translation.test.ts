import { MemoryStorageProvider } from '#/realm/storage/MemoryStorageProvider';
import { Translation } from './Translation';

const response = {
  default_locale: 'en_US',
  selected_locale: 'es_MX',
  translations: { en_US: { hello: 'Hi' }, es_MX: { hello: 'Hola {{name}} {{name}}', empty: '' } },
};

function setup(storageProvider = new MemoryStorageProvider(), shouldBypassStorageService = false) {
  const get = jest.fn().mockResolvedValue({ parsedData: response });
  const translation = new Translation({
    http: { get },
    storageProvider,
    shouldBypassStorageService,
  });
  const notifyTranslationChange = jest.fn();
  translation.addListener({ notifyTranslationChange });
  return { get, notifyTranslationChange, storageProvider, translation };
}

it('keeps the locale that the response selects, and restores it on the next launch', async () => {
  const first = setup();
  expect(await first.translation.hydrate()).toBe(false);
  await first.translation.fetch('fr_FR');
  expect(first.get).toHaveBeenCalledWith('/label', { headers: { 'Accept-Language': 'fr_FR' } });
  expect(first.notifyTranslationChange).toHaveBeenCalledTimes(1);
  expect(first.translation.lastUpdated).toBeNull();

  const { translation } = setup(first.storageProvider);
  expect(await translation.hydrate()).toBe(true);
  expect(translation.labels).toEqual(response.translations.es_MX);
  expect(translation.defaultLocale).toBe('en_US');
  expect(translation.lastUpdated).toBeGreaterThan(0);
});

it.each([
  ['hello', { name: 'Ana' }, 'Hola Ana {{name}}'],
  ['empty', undefined, ''],
  ['empty', { name: 'Ana' }, '__##empty##__'],
  ['constructor', undefined, '__##constructor##__'],
])('translates %s with %j as %j', async (key, tokens, text) => {
  const { translation } = setup();
  await translation.update(response);
  expect(translation.get(key, tokens)).toBe(text);
});

it('writes no cache when bypassing the storage', async () => {
  const { translation } = setup(undefined, true);
  await translation.fetch();
  expect(await translation.hydrate()).toBe(false);
});

it('notifies nobody when the cache cannot be written', async () => {
  const { notifyTranslationChange, storageProvider, translation } = setup();
  jest.spyOn(storageProvider, 'set').mockRejectedValue(new Error('full'));
  await expect(translation.fetch()).rejects.toThrow('full');
  expect(translation.selectedLocale).toBe('es_MX');
  expect(notifyTranslationChange).not.toHaveBeenCalled();
});
