import { useRef, useState } from 'react';
import { ScrollView, type ScrollViewInstance, StyleSheet, View } from 'react-native';
import { Button } from '#/components/Button';
import { Loader } from '#/components/Loader';
import { Touchable } from '#/components/Touchable';
import { getLabel } from '#/labels/getLabel';
import { LABELS } from '#/labels/LABELS';
import { MouseScroll } from '#/platform/mouseScroll';
import { getOffset, getScrolled } from '#/platform/sideScroll/getScrolled';
import { ButtonType } from '#/theme/ButtonType';
import { Style } from '#/theme/Style';
import { getChannelLogoUrl, isFavouriteChannel } from '../channels';
import { EPGChannelLogo } from '../EPGChannelLogo';
import { EPG_CHANNEL_HEIGHT, EPG_CHANNEL_WIDTH } from '../guideSizes';
import { type EPGChannelRecord, EPGComponentType } from '../types';

interface EPGChannelSelectorProps {
  activeChannel?: EPGChannelRecord;
  channels: readonly EPGChannelRecord[];
  fetchNext?: () => void;
  moreDataAvailable?: boolean;
  isFetchingNextChannels?: boolean;
  onChannelPress(channel: EPGChannelRecord): void;
  type?: EPGComponentType;
}

const CELL_WIDTH = EPG_CHANNEL_WIDTH + Style.GUTTER;
/** Distance from the end, in points, at which more channels are requested. */
const END_DISTANCE = 150;

/** A horizontal strip of channel logos. */
export function EPGChannelSelector({
  activeChannel,
  channels,
  fetchNext,
  moreDataAvailable,
  isFetchingNextChannels,
  onChannelPress,
  type,
}: EPGChannelSelectorProps) {
  const selectedIndex = activeChannel ? channels.indexOf(activeChannel) : 0;
  const isCompact = type === EPGComponentType.COMPACT;
  const list = useRef<ScrollViewInstance>(null);
  const metrics = useRef({ content: 0, view: 0, scrolled: 0, isPlaced: false, endedAt: 0 });
  // A request for more that ended without adding a channel has failed.
  const [countAtRequest, setCountAtRequest] = useState<number>();
  const hasFailed =
    moreDataAvailable && !isFetchingNextChannels && countAtRequest === channels.length;

  const update = (changes: Partial<typeof metrics.current>) => {
    const current = Object.assign(metrics.current, changes);
    const { content, view } = current;
    if (!content || !view) return;
    if (!current.isPlaced) {
      current.isPlaced = true;
      const centred = (selectedIndex + 1) * CELL_WIDTH - view / 2;
      const x = Math.min(centred, content - view);
      if (x > 0) list.current?.scrollTo({ x: getOffset(x, content, view), animated: false });
    }
    if (content - view - current.scrolled > END_DISTANCE) current.endedAt = 0;
    else if (moreDataAvailable && current.endedAt !== channels.length) {
      current.endedAt = channels.length;
      setCountAtRequest(channels.length);
      fetchNext?.();
    }
  };

  // Not a recycling list: those misplace horizontal items in a right-to-left browser.
  return (
    <MouseScroll style={[styles.strip, !isCompact && styles.spaced]}>
      <ScrollView
        contentContainerStyle={{
          gap: Style.GUTTER,
          paddingHorizontal: isCompact ? Style.GUTTER_X_SMALL : Style.CONTENT_PADDING,
        }}
        horizontal
        onContentSizeChange={content => update({ content })}
        onLayout={({ nativeEvent }) => update({ view: nativeEvent.layout.width })}
        onScroll={({ nativeEvent }) => update({ scrolled: getScrolled(nativeEvent) })}
        ref={list}
        scrollEventThrottle={100}
        showsHorizontalScrollIndicator={false}
        snapToInterval={CELL_WIDTH}
      >
        {channels.map((channel, index) => (
          <Touchable
            accessibilityLabel={channel.name}
            accessibilityState={{ selected: index === selectedIndex }}
            aria-current={index === selectedIndex}
            key={channel.id ?? channel.channelId}
            onPress={() => onChannelPress(channel)}
            style={[styles.tile, index !== selectedIndex && styles.dimmed]}
          >
            <EPGChannelLogo
              isFavourite={isFavouriteChannel(channel)}
              logoUrl={getChannelLogoUrl(channel)}
              name={channel.name}
            />
          </Touchable>
        ))}
        {isFetchingNextChannels && (
          <View style={styles.tile}>
            <Loader size={30} />
          </View>
        )}
        {hasFailed && (
          <Button
            onPress={() => fetchNext?.()}
            style={styles.retry}
            text={getLabel(LABELS.retryButton)}
            type={ButtonType.SECONDARY}
          />
        )}
      </ScrollView>
    </MouseScroll>
  );
}

const styles = StyleSheet.create({
  strip: { height: EPG_CHANNEL_HEIGHT },
  spaced: { marginVertical: Style.GUTTER_SMALL },
  tile: { width: EPG_CHANNEL_WIDTH, height: EPG_CHANNEL_HEIGHT },
  dimmed: { opacity: 0.4 },
  retry: { alignSelf: 'center', marginBottom: 0 },
});
