import { act, fireEvent, screen } from '@testing-library/react-native';
import { DependencyManager } from '#/realm/DependencyManager';
import { flushPromises } from '#/testing/flushPromises';
import { setupTestApp } from '#/testing/setupTestApp';
import { Plugin } from './Plugin';

jest.mock('#/components/frame/ScreenWrapper', () => ({ ScreenWrapper: 'ScreenWrapper' }));
jest.mock('#/platform/webView/BridgeWebView', () => ({ BridgeWebView: 'BridgeWebView' }));

it('encodes the id, and shows a failure only on the screen whose fetch failed', async () => {
  const { render } = setupTestApp();
  const good = {
    id: 7,
    type: 'iframe',
    payload: { pluginSource: 'https://a.example/{{lang}}/{{lang}}' },
  };
  const get = jest.fn(async (url: string) => ({
    parsedData: url.endsWith('good') ? good : { payload: '{' },
  }));
  Object.assign(DependencyManager.instance ?? {}, {
    httpService: { baseUrl: 'https://s.example/v2', get },
  });
  render(
    <>
      <Plugin componentId="tab" pluginId="good" />
      <Plugin componentId="link" pluginId="../user?x" />
    </>,
  );
  await act(flushPromises);
  expect(get).toHaveBeenLastCalledWith('https://s.example/v1/plugins/..%2Fuser%3Fx');
  expect(screen.getByTestId('pluginPage').props['url']).toBe('https://a.example/en/{{lang}}');
  expect(screen.getAllByText(/something went wrong/i)).toHaveLength(1);

  get.mockResolvedValue({ parsedData: good });
  fireEvent.press(screen.getByRole('button'));
  await act(flushPromises);
  expect(screen.getAllByTestId('pluginPage')).toHaveLength(2);
});
