import { act, fireEvent, screen } from '@testing-library/react-native';
import { flushPromises } from '#/testing/flushPromises';
import { setupTestApp } from '#/testing/setupTestApp';
import { engagementSession } from '../engagementSession';
import { LLChatMessageComposer } from './LLChatMessageComposer';

it('sends no blank text, keeps a text that failed, and is off without a profile', async () => {
  engagementSession.state.set({
    generation: 0,
    profile: { id: 'p', nickname: '', access_token: 't' },
  });
  const onSend = jest.fn().mockRejectedValueOnce(new Error('offline')).mockResolvedValue(undefined);
  setupTestApp().render(<LLChatMessageComposer onSend={onSend} />);
  const getInput = () => screen.getByTestId('chatInput');
  const send = async (text: string) => {
    fireEvent.changeText(getInput(), text);
    fireEvent(getInput(), 'submitEditing');
    await act(flushPromises);
    return getInput().props['value'];
  };

  expect([await send('  '), await send('Hi '), await send('Hi ')]).toEqual(['  ', 'Hi ', '']);
  expect(onSend.mock.calls).toEqual([['Hi'], ['Hi']]);
  act(engagementSession.end);
  expect(getInput().props['editable']).toBe(false);
});
