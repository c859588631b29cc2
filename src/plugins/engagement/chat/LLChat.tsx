import type { ComponentType } from 'react';
import { StyleSheet, View } from 'react-native';
import { AboveKeyboard } from '#/components/AboveKeyboard';
import { ErrorState } from '#/components/ErrorState';
import { Loader } from '#/components/Loader';
import { NoResults } from '#/components/NoResults';
import { LABELS } from '#/labels/LABELS';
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

  const renderMessages = () => {
    if (isLoading) return <Loader />;
    if (hasFailed) return <ErrorState isFullScreen={false} onRetry={retry} showDownloads={false} />;
    if (messages.length) return <MessageList messages={messages} />;
    return (
      <NoResults isFullScreen={false} showDownloads={false} title={LABELS.engagementChatEmpty} />
    );
  };

  return (
    <AboveKeyboard style={[styles.fill, { backgroundColor: background }]}>
      {HeaderComponent && <HeaderComponent />}
      <View style={styles.fill}>{renderMessages()}</View>
      <MessageComposerComponent onSend={send} />
    </AboveKeyboard>
  );
}

const styles = StyleSheet.create({ fill: { flex: 1, overflow: 'hidden' } });
