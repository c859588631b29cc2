import { type ComponentType, useRef } from 'react';
import { StyleSheet, View, type ViewInstance } from 'react-native';
import Animated, { useAnimatedStyle } from 'react-native-reanimated';
import { isAndroid } from '#/base/deviceType';
import { ErrorState } from '#/components/ErrorState';
import { Loader } from '#/components/Loader';
import { NoResults } from '#/components/NoResults';
import { LABELS } from '#/labels/LABELS';
import { useKeyboardCover } from '#/platform/keyboard/useKeyboardCover';
import { useLLTheme } from '../themeStore';
import { LLChatMessageComposer, type LLChatMessageComposerProps } from './LLChatMessageComposer';
import { MessageList } from './MessageList';
import { useChat } from './useChat';

interface LLChatProps {
  /** Key the chat by it. */
  roomId: string;
  HeaderComponent?: ComponentType;
  MessageComposerComponent?: ComponentType<LLChatMessageComposerProps>;
}

/** A chat room: its history, live messages and a composer. */
export function LLChat({
  roomId,
  HeaderComponent,
  MessageComposerComponent = LLChatMessageComposer,
}: LLChatProps) {
  const { background } = useLLTheme();
  const { hasFailed, isLoading, messages, retry, send } = useChat(roomId);
  const frame = useRef<ViewInstance>(null);
  const cover = useKeyboardCover(frame);
  const keyboardSpace = useAnimatedStyle(() => ({ height: cover.get() }));

  const renderMessages = () => {
    if (isLoading) return <Loader />;
    if (hasFailed) return <ErrorState isFullScreen={false} onRetry={retry} showDownloads={false} />;
    if (messages.length) return <MessageList messages={messages} />;
    return (
      <NoResults isFullScreen={false} showDownloads={false} title={LABELS.engagementChatEmpty} />
    );
  };

  return (
    <View collapsable={false} ref={frame} style={[styles.fill, { backgroundColor: background }]}>
      {HeaderComponent && <HeaderComponent />}
      <View style={styles.fill}>{renderMessages()}</View>
      <MessageComposerComponent onSend={send} />
      {/* On iOS the screens avoid the keyboard themselves. */}
      {isAndroid && <Animated.View style={keyboardSpace} />}
    </View>
  );
}

const styles = StyleSheet.create({ fill: { flex: 1, overflow: 'hidden' } });
