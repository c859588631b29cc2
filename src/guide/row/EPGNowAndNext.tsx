import { useEffect, useEffectEvent, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { isTablet } from '#/base/deviceType';
import { getCardPlaceholder } from '#/browse/cards/getCardPlaceholder';
import { CardImage } from '#/browse/cards/pieces/CardImage';
import { PadLock } from '#/browse/cards/pieces/PadLock';
import { Touchable } from '#/components/Touchable';
import { getTime } from '#/labels/dates/appDates';
import { getLabel } from '#/labels/getLabel';
import { LABELS } from '#/labels/LABELS';
import { QORText } from '#/text/QORText';
import { useRealm } from '#/theme/RealmContext';
import { Style } from '#/theme/Style';
import { LiveIndicator } from '../LiveIndicator';
import { openChannel } from '../openProgramme';
import type { EPGChannelRecord, EPGProgrammeRecord } from '../types';
import { EPGChannelSelector } from '../vertical/EPGChannelSelector';

interface EPGNowAndNextProps {
  channels: readonly EPGChannelRecord[];
  componentId: string;
  fetchNext(): void;
  isFetchingNext?: boolean;
  moreDataAvailable?: boolean;
  now: number;
  /** The selected channel has no further programme. */
  onRunningOut(): void;
}

const SCALE = isTablet ? 1.5 : 1;
const IMAGE_WIDTH = 160 * SCALE;
const IMAGE_HEIGHT = 92 * SCALE;

interface EntryProps {
  caption: string;
  time?: string;
  programme: EPGProgrammeRecord;
  channelName?: string;
  onPress(): void;
}

function Entry({ caption, time, programme, channelName, onPress }: EntryProps) {
  const theme = useRealm()?.theme;
  const fontFamily = theme?.fonts.secondaryName;
  return (
    <Touchable
      aria-label={[channelName, caption, time, programme.episode].filter(Boolean).join(' ')}
      onPress={onPress}
      style={styles.entry}
    >
      <View style={styles.captionLine}>
        <QORText
          style={[
            styles.caption,
            { color: theme?.colors.primary, fontFamily: theme?.fonts.primaryName },
          ]}
        >
          {caption}
        </QORText>
        {!!time && <QORText style={[styles.time, { fontFamily }]}>{time}</QORText>}
      </View>
      <View style={styles.titleLine}>
        {programme.live && <LiveIndicator />}
        <QORText numberOfLines={1} style={[styles.title, { fontFamily }]}>
          {programme.episode}
        </QORText>
      </View>
    </Touchable>
  );
}

/** A strip of channels above what the selected one shows now and next. */
export function EPGNowAndNext({
  channels,
  componentId,
  fetchNext,
  isFetchingNext,
  moreDataAvailable,
  now,
  onRunningOut,
}: EPGNowAndNextProps) {
  const [activeId, setActiveId] = useState(channels[0]?.id);
  const channel = channels.find(({ id }) => id === activeId) ?? channels[0];
  const remaining = (channel?.programmes ?? []).filter(
    ({ endDate, placeholder }) => !placeholder && endDate > now,
  );
  const [current, next] = remaining;

  const isRunningOut = remaining.length < 2;
  const requestMore = useEffectEvent(onRunningOut);
  useEffect(() => {
    if (isRunningOut) requestMore();
  }, [isRunningOut]);

  const open = ({ id }: EPGProgrammeRecord) => {
    if (channel) openChannel(componentId, { ...channel, id });
  };
  return (
    <View testID="epgNowAndNext">
      <EPGChannelSelector
        activeChannel={channel}
        channels={channels}
        fetchNext={fetchNext}
        isFetchingNextChannels={isFetchingNext && moreDataAvailable}
        moreDataAvailable={moreDataAvailable}
        onChannelPress={({ id }) => setActiveId(id)}
      />
      {channel && current && current.startDate <= now && (
        <View style={styles.row}>
          {/* Repeats the first entry, so keyboards and screen readers skip it. */}
          <Touchable aria-hidden onPress={() => open(current)} tabIndex={-1}>
            <CardImage
              height={IMAGE_HEIGHT}
              placeholder={getCardPlaceholder()}
              thumbnailUrl={current.thumbnailUrl}
              width={IMAGE_WIDTH}
            >
              <PadLock
                accessLevel={channel.accessLevel}
                scale={Style.DETAILED_CARD_PADLOCK_SCALE}
              />
            </CardImage>
          </Touchable>
          <View style={styles.entries}>
            <Entry
              caption={getLabel(LABELS.now)}
              channelName={channel.name}
              onPress={() => open(current)}
              programme={current}
            />
            {next && (
              <Entry
                caption={getLabel(LABELS.next)}
                channelName={channel.name}
                onPress={() => open(next)}
                programme={next}
                time={getTime(next.startDate)}
              />
            )}
          </View>
        </View>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: Style.GUTTER_SMALL,
    paddingHorizontal: Style.CONTENT_PADDING,
  },
  entries: { flex: 1, gap: Style.GUTTER_X_SMALL },
  entry: { minHeight: 44, justifyContent: 'center' },
  captionLine: { flexDirection: 'row', alignItems: 'baseline', gap: Style.GUTTER_X_SMALL },
  caption: { fontSize: Style.FONT_SIZE },
  time: { color: Style.LIGHT_MEDIUM_GREY_COLOR, fontSize: Style.FONT_SIZE_SMALL },
  titleLine: { flexDirection: 'row', alignItems: 'center' },
  title: { flexShrink: 1, color: Style.TEXT_COLOR, fontSize: Style.FONT_SIZE_SMALL },
});
