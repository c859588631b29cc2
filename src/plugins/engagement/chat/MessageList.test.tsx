import { act, fireEvent, screen } from '@testing-library/react-native';
import { useState } from 'react';
import { AccessibilityInfo, Pressable } from 'react-native';
import { setupTestApp } from '#/testing/setupTestApp';
import { MessageList } from './MessageList';

const messages = ['Hello', 'What a punch', 'Wow', 'Again', 'He is down'].map((text, sequence) => ({
  id: String(sequence),
  nickname: 'Ann',
  sequence,
  text,
}));

function Chat() {
  const [count, setCount] = useState(1);
  return (
    <>
      <MessageList messages={messages.slice(0, count)} />
      <Pressable onPress={() => setCount(count + 1)} testID="receive" />
    </>
  );
}

it('announces the latest message of a busy chat, and none of its history', () => {
  jest.useFakeTimers();
  const announce = jest.mocked(AccessibilityInfo.announceForAccessibilityWithOptions);
  setupTestApp().render(<Chat />);
  for (const _ of messages.slice(1)) fireEvent.press(screen.getByTestId('receive'));
  act(() => void jest.advanceTimersByTime(5000));
  const announced = announce.mock.calls.map(([text]) => text);
  expect(announced).toEqual(['Ann, What a punch', 'Ann, He is down']);
  jest.useRealTimers();
});
