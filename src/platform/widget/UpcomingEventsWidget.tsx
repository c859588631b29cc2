// The SDK calls these components as plain functions, where the compiler's hooks would throw.
'use no memo';

import { createURL } from 'expo-linking';
import {
  FlexWidget,
  ImageWidget,
  type ImageWidgetSource,
  ListWidget,
  TextWidget,
} from 'react-native-android-widget';
import type { WidgetData, WidgetEvent, WidgetLocalisation } from './types';

/** Every row's image is downloaded on each update. */
const MAX_EVENTS = 10;
const BACKGROUND_COLOR = '#0b0c10';
const TEXT_COLOR = '#ffffff';
const SECONDARY_COLOR = '#b4b7c0';

/** Shown until the app has loaded the schedule for the first time. */
const DEFAULT_LOCALISATION: WidgetLocalisation = {
  isRtl: false,
  language: 'en',
  region: 'US',
  translation: {
    translation_no_result: 'There are no scheduled events, please open the application',
    translation_title: 'Coming Up',
  },
};

/** Dates arrive as Unix time in milliseconds or in ISO format; anything else gives NaN. */
const toTime = (date: string): number => (/^\d+$/.test(date) ? Number(date) : Date.parse(date));

const isWebImage = (url: string): url is Extract<ImageWidgetSource, string> => /^https?:/.test(url);

function formatStart(time: number, { language, region }: WidgetLocalisation): string {
  if (Number.isNaN(time)) return '';
  const format = new Intl.DateTimeFormat(`${language}-${region}`, {
    weekday: 'short',
    day: 'numeric',
    month: 'short',
    hour: 'numeric',
    minute: '2-digit',
  });
  return format.format(time);
}

function EventRow({
  event,
  localisation,
}: {
  event: WidgetEvent;
  localisation: WidgetLocalisation;
}) {
  const { id, startDate, thumbnailUrl, title } = event;
  const { isRtl } = localisation;
  const start = formatStart(toTime(startDate), localisation);
  const text = { width: 'match_parent', textAlign: isRtl ? 'right' : 'left' } as const;
  const image = isWebImage(thumbnailUrl) ? (
    <ImageWidget
      image={thumbnailUrl}
      imageHeight={45}
      imageWidth={80}
      radius={6}
      resizeMode="cover"
    />
  ) : null;
  return (
    <FlexWidget
      accessibilityLabel={`${title}, ${start}`}
      clickAction="OPEN_URI"
      clickActionData={{ uri: createURL(`live/${id}`, { queryParams: { fromWidget: '1' } }) }}
      style={{
        width: 'match_parent',
        flexDirection: 'row',
        alignItems: 'center',
        paddingVertical: 5,
      }}
    >
      {isRtl ? null : image}
      <FlexWidget style={{ flex: 1, paddingHorizontal: 10 }}>
        <TextWidget
          maxLines={2}
          style={{ ...text, color: TEXT_COLOR, fontSize: 14 }}
          text={title}
          truncate="END"
        />
        <TextWidget style={{ ...text, color: SECONDARY_COLOR, fontSize: 12 }} text={start} />
      </FlexWidget>
      {isRtl ? image : null}
    </FlexWidget>
  );
}

/** The events that haven't ended; each one opens in the app. */
export function UpcomingEventsWidget({
  events = [],
  localisation = DEFAULT_LOCALISATION,
  now,
}: WidgetData & { now: number }) {
  const { isRtl, translation } = localisation;
  const hasEnded = ({ endDate, startDate }: WidgetEvent) => toTime(endDate || startDate) < now;
  const upcoming = events.filter(event => !hasEnded(event)).slice(0, MAX_EVENTS);
  const text = { width: 'match_parent', textAlign: isRtl ? 'right' : 'left' } as const;
  return (
    <FlexWidget
      clickAction="OPEN_APP"
      style={{
        width: 'match_parent',
        height: 'match_parent',
        padding: 14,
        borderRadius: 16,
        backgroundColor: BACKGROUND_COLOR,
      }}
    >
      <TextWidget
        style={{ ...text, marginBottom: 6, color: TEXT_COLOR, fontSize: 16, fontWeight: 'bold' }}
        text={translation.translation_title}
      />
      {upcoming.length > 0 ? (
        <ListWidget style={{ width: 'match_parent', height: 'match_parent' }}>
          {upcoming.map(event => (
            <EventRow event={event} key={event.id} localisation={localisation} />
          ))}
        </ListWidget>
      ) : (
        <TextWidget
          style={{ ...text, color: SECONDARY_COLOR, fontSize: 14 }}
          text={translation.translation_no_result}
        />
      )}
    </FlexWidget>
  );
}
