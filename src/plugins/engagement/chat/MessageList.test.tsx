import { act } from '@testing-library/react-native';
import { useState } from 'react';
import { AccessibilityInfo } from 'react-native';
import { setupTestApp } from '#/testing/setupTestApp';
import type { ChatMessage } from '../types';
import { MessageList } from './MessageList';

const messages = ['Hello', 'What a punch', 'Wow', 'Again', 'He is down'].map((text, sequence) => ({
  id: String(sequence),
  nickname: 'Ann',
  sequence,
  text,
}));

let receive: (messages: ChatMessage[]) => void;

function Chat() {
  const [shown, setShown] = useState(messages.slice(0, 1));
  receive = list => act(() => setShown(list));
  return <MessageList messages={shown} />;
}

it('announces the latest message of a busy chat, and none of its history', () => {
  jest.useFakeTimers();
  const announce = jest.mocked(AccessibilityInfo.announceForAccessibilityWithOptions);
  setupTestApp().render(<Chat />);
  // The history is requested again after an interruption.
  receive(structuredClone(messages.slice(0, 1)));
  for (const index of messages.keys()) receive(messages.slice(0, index + 1));
  act(() => void jest.advanceTimersByTime(5000));
  const announced = announce.mock.calls.map(([text]) => text);
  expect(announced).toEqual(['Ann, What a punch', 'Ann, He is down']);
  jest.useRealTimers();
});
