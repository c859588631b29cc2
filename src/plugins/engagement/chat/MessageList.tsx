import { memo, useEffect, useRef, useState } from 'react';
import { ScrollView, type ScrollViewInstance, StyleSheet, View } from 'react-native';
import { hexToRGBA } from '#/lib/colors/hexToRGBA';
import { toReadable } from '#/lib/colors/toReadable';
import { createThrottle } from '#/lib/createThrottle';
import { useAnnouncement } from '#/platform/announcement';
import { keepOwnDirection } from '#/text/rtlText';
import { Style } from '#/theme/Style';
import { LLText } from '../LLText';
import { useLLTheme } from '../themeStore';
import type { ChatMessage } from '../types';
import { useEngagementProfile } from '../useEngagementProfile';

const AVATAR_SIZE = 28;
/** Within this distance of the end, the list follows new messages. */
const FOLLOW_DISTANCE = 40;
const ANNOUNCEMENT_INTERVAL = 5000;

/** Memoised, so that a new message doesn't render the earlier ones again. */
const Message = memo(function Message({
  message,
  isOwn,
}: {
  message: ChatMessage;
  isOwn: boolean;
}) {
  const { nickname, text } = message;
  const theme = useLLTheme();
  const backgroundColor = isOwn ? theme.primaryButtonBackground : hexToRGBA(theme.text, 0.14);
  return (
    <View accessible style={styles.message} testID="chatMessage">
      <View aria-hidden style={[styles.avatar, { backgroundColor }]}>
        <LLText
          style={isOwn && { color: toReadable(theme.primaryButtonText, backgroundColor) }}
          variant="bold"
        >
          {[...nickname][0]?.toUpperCase()}
        </LLText>
      </View>
      <View style={styles.texts}>
        <LLText
          numberOfLines={1}
          style={isOwn && { color: toReadable(theme.secondaryText, theme.background), opacity: 1 }}
          variant="caption"
        >
          {nickname}
        </LLText>
        <LLText style={styles.text}>{keepOwnDirection(text)}</LLText>
      </View>
    </View>
  );
});

/** Announces only the latest of many messages: a screen reader would fall ever further behind. */
function useMessageAnnouncement(message: string): void {
  const [announced, setAnnounced] = useState('');
  const [throttle] = useState(() => createThrottle(setAnnounced, ANNOUNCEMENT_INTERVAL));
  useEffect(() => {
    if (message) throttle.push(message);
  }, [message, throttle]);
  useEffect(() => () => throttle.cancel(), [throttle]);
  useAnnouncement(announced);
}

/** Stays at the newest message unless the user has scrolled back. */
export function MessageList({ messages }: { messages: ChatMessage[] }) {
  const profileId = useEngagementProfile()?.id;
  const list = useRef<ScrollViewInstance>(null);
  const position = useRef({ isFollowing: true, offset: 0 });
  const isOwn = (message?: ChatMessage) => !!profileId && message?.profile_id === profileId;
  const latest = messages.at(-1);
  const [latestIdAtStart] = useState(latest?.id);
  const isNew = latest && latest.id !== latestIdAtStart && !isOwn(latest);
  useMessageAnnouncement(isNew ? `${latest.nickname}, ${latest.text}` : '');

  const scrollToLatest = () => {
    if (position.current.isFollowing || isOwn(latest)) {
      list.current?.scrollToEnd({ animated: false });
    }
  };

  return (
    <ScrollView
      aria-live="polite"
      contentContainerStyle={styles.content}
      keyboardShouldPersistTaps="handled"
      onContentSizeChange={scrollToLatest}
      onLayout={scrollToLatest}
      onScroll={({ nativeEvent: { contentOffset, contentSize, layoutMeasurement } }) => {
        const { isFollowing, offset } = position.current;
        const rest = contentSize.height - layoutMeasurement.height - contentOffset.y;
        // New messages also move the end away, so only scrolling up stops the following.
        position.current = {
          isFollowing: rest < FOLLOW_DISTANCE || (isFollowing && contentOffset.y >= offset),
          offset: contentOffset.y,
        };
      }}
      ref={list}
      scrollEventThrottle={100}
      tabIndex={0}
    >
      {messages.map(message => (
        <Message isOwn={isOwn(message)} key={message.id} message={message} />
      ))}
    </ScrollView>
  );
}

const styles = StyleSheet.create({
  content: {
    flexGrow: 1,
    justifyContent: 'flex-end',
    gap: Style.GUTTER_SMALL,
    paddingVertical: Style.GUTTER_SMALL,
    paddingHorizontal: Style.GUTTER,
  },
  message: { flexDirection: 'row', gap: 10 },
  avatar: {
    alignItems: 'center',
    justifyContent: 'center',
    width: AVATAR_SIZE,
    height: AVATAR_SIZE,
    marginTop: 2,
    borderRadius: AVATAR_SIZE / 2,
  },
  texts: { flex: 1, alignItems: 'flex-start' },
  text: { maxWidth: '100%' },
});
