import { useState } from 'react';
import { StyleSheet } from 'react-native';
import { RecyclerListView } from '#/components/lists/RecyclerListView';
import { Touchable } from '#/components/Touchable';
import { MouseScroll } from '#/platform/mouseScroll';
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
  onChannelPress(channel: EPGChannelRecord): void;
  type?: EPGComponentType;
}

/** A horizontal strip of channel logos. */
export function EPGChannelSelector({
  activeChannel,
  channels,
  fetchNext,
  moreDataAvailable,
  onChannelPress,
  type,
}: EPGChannelSelectorProps) {
  const selectedIndex = activeChannel ? channels.indexOf(activeChannel) : 0;
  // The neighbour before the selected tile stays in view, as a hint that the strip scrolls.
  const [initialIndex] = useState(selectedIndex > 2 ? selectedIndex - 1 : undefined);
  const isCompact = type === EPGComponentType.COMPACT;
  // Without the programmes, because the list compares its data deeply.
  const tiles = channels.map((channel, index) => ({
    name: channel.name,
    logoUrl: getChannelLogoUrl(channel),
    isFavourite: isFavouriteChannel(channel),
    isSelected: index === selectedIndex,
  }));
  return (
    <MouseScroll style={[styles.strip, !isCompact && styles.spaced]}>
      <RecyclerListView
        contentContainerStyle={{
          paddingHorizontal: isCompact ? Style.GUTTER_X_SMALL : Style.CONTENT_PADDING,
        }}
        data={tiles}
        enableRefresh={false}
        hasMoreResults={moreDataAvailable}
        height={EPG_CHANNEL_HEIGHT}
        horizontal
        initialRenderIndex={initialIndex}
        onEndReached={fetchNext}
        renderAheadOffset={5 * EPG_CHANNEL_WIDTH}
        renderItem={(_type, { isSelected, ...logo }, index) => (
          <Touchable
            accessibilityLabel={logo.name}
            accessibilityState={{ selected: isSelected }}
            aria-current={isSelected}
            onPress={() => channels[index] && onChannelPress(channels[index])}
            style={[styles.tile, !isSelected && styles.dimmed]}
          >
            <EPGChannelLogo {...logo} />
          </Touchable>
        )}
        shouldSnapToGrid
        width={EPG_CHANNEL_WIDTH + Style.GUTTER}
      />
    </MouseScroll>
  );
}

const styles = StyleSheet.create({
  strip: { height: EPG_CHANNEL_HEIGHT },
  spaced: { marginVertical: Style.GUTTER_SMALL },
  tile: { width: EPG_CHANNEL_WIDTH, height: EPG_CHANNEL_HEIGHT },
  dimmed: { opacity: 0.4 },
});
