import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { useEffect } from 'react';
import { Text } from 'react-native';
import { Chunk } from '#/lib/Chunk';
import { navigation } from '#/platform/navigation';
import type { HostProps } from '#/platform/navigation/types';
import { flushPromises } from '#/testing/flushPromises';
import { lazyScreen } from './lazyScreen';
import type { PlaceholderProps } from './ScreenPlaceholder';

const didAppear = jest.fn();

function Page({ componentId }: HostProps) {
  useEffect(() => {
    const subscription = navigation.bindComponent(componentId, { componentDidAppear: didAppear });
    return () => subscription.remove();
  }, [componentId]);
  return <Text>page</Text>;
}

const Placeholder = ({ hasFailed, load }: PlaceholderProps) => (
  <Text onPress={load}>{hasFailed ? 'retry' : 'load'}</Text>
);

it('retries a failed chunk, and gives the late screen its "did appear" exactly once', async () => {
  const importModule = jest.fn().mockRejectedValueOnce(new Error()).mockResolvedValue({ Page });
  const chunk = new Chunk<{ Page: typeof Page }>(importModule);
  const Lazy = lazyScreen(chunk, module => module.Page, { Placeholder });
  const getScreen = () => Lazy;
  navigation.registerScreen('page', getScreen, getScreen);
  const anyDidAppear = jest.fn();
  navigation.onComponentDidAppear(anyDidAppear);
  await navigation.setRoot({ component: { id: 'page', name: 'page' } });
  render(<Lazy componentId="page" componentName="page" />);

  for (const button of ['load', 'retry']) {
    fireEvent.press(screen.getByText(button));
    await act(flushPromises);
  }
  expect(screen.getByText('page')).toBeTruthy();
  expect(didAppear).toHaveBeenCalledTimes(1);
  expect(anyDidAppear).toHaveBeenCalledTimes(1);
});
