import { setupTestStore } from '#/testing/setupTestStore';
import { TextActions } from './actions';
import { textReducer } from './reducer';
import { textSagas } from './sagas';

test('merges responses, with later values winning', async () => {
  const test = setupTestStore({ text: textReducer }, textSagas);
  const fetch = async (translations: object) => {
    test.post.mockResolvedValueOnce({ parsedData: { defaultLocale: 'en_US', translations } });
    await test.dispatch(TextActions.fetchRequest({ page: 'home' }));
  };
  await fetch({ home: { title: 'Home', steps: ['One', 'Two'] }, help: 'Help' });
  await fetch({ home: { title: 'Start', steps: ['First'], hint: null } });
  expect(test.post).toHaveBeenCalledWith('/texts', { body: { page: 'home' } });
  expect(test.getState().text).toEqual({
    defaultLocale: 'en_US',
    translations: { home: { title: 'Start', steps: ['First', 'Two'], hint: null }, help: 'Help' },
    error: false,
    isFetching: false,
  });
});
