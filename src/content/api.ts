/*
 * Translates typed content requests into HTTP calls on the realm's client. A call builds its path
 * from an endpoint and encoded names or ids, puts it on a fixed API version where it needs one,
 * and turns its options into query strings. The GETs then go through `getContent`, which rejects a
 * body that is not an object, removes nulls and checks the fields, while the favourite calls
 * return the parsed body as it came. Nothing is kept between calls; the client is looked up anew
 * for each request.
 */
import { http } from '#/realm/DependencyManager';
import { getContentEndpoint } from './contentKinds';
import { encodePathSegment, getEndpointUrl, replaceApiVersion } from './endpoints';
import { getContent, type Query } from './getRecord';
import type {
  BucketProps,
  ContentByIdRequest,
  ContentByIdV5Request,
  ContentItemsResponse,
  ContentsByEventIdRequest,
  ContentsByTagRequest,
  ProgrammesResponse,
  SectionProps,
  SectionRequest,
  SectionResponse,
  ShortcutsResponse,
} from './requests';
import { sanitizeContent } from './sanitizeContent';
import { convertUnixToISO } from './scheduleTimes';
import type { ContentId, ContentItem, ServiceBucket } from './types';
import { ContentSection, DisplayMode, Endpoints } from './vocabulary';
import { withoutNulls } from './withoutNulls';

type Value = string | number | boolean | null | undefined;

/**
 * Items requested for a tag or an event when the caller gives no `rpp`.
 */
const DEFAULT_LIST_SIZE = 5;

/** Undefined values are omitted from the query. */
const text = (value: Value) => value?.toString();
/**
 * Drops every falsy value, whereas `text` drops just null and undefined: for 0 or false this
 * returns undefined, but `text` returns '0' or 'false'. Swapping the two changes which parameters
 * are sent.
 */
const textIfSet = (value: Value) => (value ? String(value) : undefined);

const onVersion = (version: string, path: string) =>
  `${replaceApiVersion(http().baseUrl, version)}${path}`;

/**
 * An explicit `displayGeoblocked: false` is sent for a row, while the section query leaves it out.
 */
const rowQuery = (props: BucketProps): Query => ({
  rpp: text(props.resultPerPage),
  displayContentAvailableOnSignIn: textIfSet(props.displayContentAvailableOnSignIn),
  displayGeoblocked: text(props.displayGeoblocked),
  lastSeen: textIfSet(props.lastSeen),
  premiereEventContentDisplay: textIfSet(props.premiereEventContentDisplay),
});

/**
 * The three display modes are sent even if the caller sets none of them; the other parameters
 * disappear when unset.
 */
const sectionQuery = (props: SectionProps): Query => ({
  bpp: text(props.bucketPerPage),
  rpp: text(props.resultPerPage),
  displaySectionLinkBuckets: props.displaySectionLinkBuckets ?? DisplayMode.HIDE,
  displayEpgBuckets: props.displayEpgBuckets ?? DisplayMode.HIDE,
  displayEmptyBucketShortcuts: props.displayEmptyBucketShortcuts ?? DisplayMode.SHOW,
  displayContentAvailableOnSignIn: textIfSet(props.displayContentAvailableOnSignIn),
  lastSeen: textIfSet(props.lastSeen),
  displayGeoblocked: textIfSet(props.displayGeoblocked),
  bspp: textIfSet(props.bucketShortcutsPerPage),
  premiereEventContentDisplay: textIfSet(props.premiereEventContentDisplay),
});

/**
 * Row options count only together with a `bucketId`; otherwise, or when they are missing, the
 * section options apply. With neither, the request has no query at all, not even the display
 * defaults.
 */
function getSectionQuery(request: SectionRequest): Query | undefined {
  const { section, bucketId, bucketProps, sectionProps } = request;
  const rowProps = bucketId ? bucketProps : undefined;
  const props = rowProps ?? sectionProps;
  if (!props) return undefined;
  const query = rowProps ? rowQuery(rowProps) : sectionQuery(props);
  // The time zone goes out for the schedule alone; elsewhere `zo` is undefined and so omitted.
  const zo = section === ContentSection.SCHEDULE ? textIfSet(props.zoneOffset) : undefined;
  return { ...query, zo };
}

/**
 * An explicit `rpp` of 0 is kept as '0', but a `lastSeen` of 0 is dropped.
 */
const listQuery = ({ rpp, lastSeen }: { rpp?: number; lastSeen?: Value }): Query => ({
  rpp: String(rpp ?? DEFAULT_LIST_SIZE),
  lastSeen: textIfSet(lastSeen),
});

/**
 * Throws for an id of '.' or '..', which makes the calling method reject before a request is sent.
 */
const favouritePath = (id: ContentId) => `${Endpoints.FAVOURITE}/${encodePathSegment(id)}`;

/** Content API calls; each makes one request and returns the parsed body. */
export const ContentApi = {
  async createVodFavourite(id: ContentId): Promise<object> {
    const { parsedData } = await http().put<object>(favouritePath(id), {});
    return parsedData;
  },

  async deleteVodFavourite(id: ContentId): Promise<object> {
    const { parsedData } = await http().delete<object>(favouritePath(id), {});
    return parsedData;
  },

  async favouriteEPGChannels(channels: ContentId[]): Promise<unknown> {
    const { parsedData } = await http().post(Endpoints.EPG_FAVOURITE_CHANNEL, { channels });
    return parsedData;
  },

  async getBucketShortcuts(request: {
    sectionName: string;
    lastSeen?: Value;
    resultPerPage?: number;
  }): Promise<ShortcutsResponse> {
    const path = `${Endpoints.CONTENT}/${encodePathSegment(request.sectionName)}/bucket-shortcuts`;
    // `lastSeen` uses `text` here, so a 0 would be sent, unlike in the list and section queries.
    return getContent(onVersion('v4', path), {
      rpp: text(request.resultPerPage),
      lastSeen: text(request.lastSeen),
    });
  },

  async getById(request: ContentByIdRequest): Promise<ContentItem> {
    const path = `${getContentEndpoint(request.type, 'getData')}/${encodePathSegment(request.id)}`;
    const { includePlaybackDetails, version } = request;
    // Without a version the bare path, such as '/vod/7', is handed to the client; with 'v4' a live
    // event becomes an absolute URL ending in '/v4/event/7'.
    return getContent(
      version ? onVersion(version, path) : path,
      includePlaybackDetails ? { includePlaybackDetails } : undefined,
    );
  },

  /** Fetches the item with its streams and playback details. */
  async getByIdV5(request: ContentByIdV5Request): Promise<ContentItem> {
    const path = `${getContentEndpoint(request.type, 'getDataV5')}/${encodePathSegment(request.id)}`;
    const { includePlaybackDetails } = request;
    const { parsedData } = await http().post<ContentItem>(
      onVersion('v5', path),
      request.mediaCapabilities,
      includePlaybackDetails ? { queryParams: { includePlaybackDetails } } : undefined,
    );
    // `getContent` can only GET, so this POST has to remove the nulls and check the fields itself,
    // in the same order.
    return sanitizeContent(withoutNulls(parsedData));
  },

  async getContentsByEventId(request: ContentsByEventIdRequest): Promise<ContentItemsResponse> {
    const path = `${Endpoints.CONTENT_BY_EVENT_ID}/${encodePathSegment(request.eventId)}`;
    return getContent(onVersion('v4', path), listQuery(request));
  },

  async getContentsByTag(request: ContentsByTagRequest): Promise<ContentItemsResponse> {
    const query = { tag: String(request.id), ...listQuery(request) };
    return getContent(onVersion('v3', Endpoints.CONTENT_BY_TAG), query);
  },

  async getEPGChannelsByCategoryId(request: {
    categoryId: ContentId;
  }): Promise<ProgrammesResponse> {
    const path = `${Endpoints.EPG_CATEGORY}/${encodePathSegment(request.categoryId)}/channels`;
    return getContent(onVersion('v4', path));
  },

  async getEPGChannelsByChannelId(request: SectionRequest): Promise<ServiceBucket> {
    const { bucketProps } = request;
    // Spreading undefined adds nothing, so a request without row options gets an empty query
    // object.
    return getContent(onVersion('v4', getEndpointUrl(request)), {
      ...(bucketProps && {
        rpp: text(bucketProps.resultPerPage),
        pd: textIfSet(bucketProps.pd),
        lastSeen: textIfSet(bucketProps.lastSeen),
        includeLastSeen: textIfSet(bucketProps.includeLastSeen),
        premiereEventContentDisplay: textIfSet(bucketProps.premiereEventContentDisplay),
      }),
    });
  },

  /** The programmes of one channel; times are milliseconds. */
  async getEPGProgrammes(request: {
    channelId: ContentId;
    from: number;
    to: number;
  }): Promise<ProgrammesResponse> {
    const { channelId, from, to } = request;
    // Delegates with a list of one channel, so the time conversion and the doubled channel
    // parameter are defined once.
    return ContentApi.getEPGNextProgrammes({ channels: [channelId], from, to });
  },

  async getEPGNextProgrammes(request: {
    channels?: ContentId[];
    from: number;
    to: number;
  }): Promise<ProgrammesResponse> {
    // The ids are sent as strings under two parameter names; without channels both lists are
    // empty.
    const channels = (request.channels ?? []).map(String);
    return getContent(onVersion('v4', Endpoints.EPG_PROGRAMMES), {
      categorisedChannelId: channels,
      channelId: channels,
      from: convertUnixToISO(request.from),
      to: convertUnixToISO(request.to),
    });
  },

  async getSection(request: SectionRequest): Promise<SectionResponse> {
    return getContent(onVersion('v4', getEndpointUrl(request)), getSectionQuery(request));
  },

  async unfavouriteEPGChannels(channels: ContentId[]): Promise<unknown> {
    const { parsedData } = await http().post(Endpoints.EPG_UNFAVOURITE_CHANNEL, { channels });
    return parsedData;
  },
};
