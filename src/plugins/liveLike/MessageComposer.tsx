import { TextInput as SystemTextInput, type TextInputProps } from 'react-native';
import { eventBus } from '#/base/eventBus';
import { device } from '#/platform/device';
import {
  LLChatMessageComposer,
  type LLChatMessageComposerProps,
} from '../engagement/chat/LLChatMessageComposer';
import { KEYBOARD_SHOWN } from './useKeyboardListener';

function TextInput({ onFocus, onPressIn, ...props }: TextInputProps) {
  return (
    <SystemTextInput
      {...props}
      onFocus={event => {
        // A browser's input has no press events.
        if (device.isBrowser) eventBus.emit(KEYBOARD_SHOWN);
        onFocus?.(event);
      }}
      onPressIn={event => {
        eventBus.emit(KEYBOARD_SHOWN);
        onPressIn?.(event);
      }}
    />
  );
}

/** The chat's composer, with an input that lets the panel under the player make room. */
export function MessageComposer(props: LLChatMessageComposerProps) {
  return <LLChatMessageComposer {...props} TextInputComponent={TextInput} />;
}
