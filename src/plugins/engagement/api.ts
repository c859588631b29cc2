import { asText } from '#/lib/untrusted';
import { readEntries, readMessages, readSummaries, readWidget } from './readers';
import { request } from './request';
import type { WidgetAnswer } from './types';

/** The first page, with `next` for the following ones. A failed `next` can be called again. */
async function readPages<Page>(segments: string[], read: (body: Record<string, unknown>) => Page) {
  let cursor: string | undefined;
  const next = async () => {
    const body = await request(segments, { cursor });
    const following = asText(body['next']);
    cursor = following ?? cursor;
    return { value: read(body), done: !following };
  };
  const { value, done } = await next();
  return { ...value, done, next };
}

/** Newest first. */
export const getPostedWidgets = ({ programId }: { programId: string }) =>
  readPages(['programs', programId, 'widgets'], ({ widgets }) => ({
    widgets: readSummaries(widgets),
  }));

export const getLeaderboardEntries = ({ leaderboardId }: { leaderboardId: string }) =>
  readPages(['leaderboards', leaderboardId, 'entries'], ({ count, results }) => ({
    results: readEntries(results),
    count: Number(count) || 0,
  }));

export const getWidget = async (widgetId: string) =>
  readWidget(await request(['widgets', widgetId]));

/** Resolves to the widget with the answer counted. */
export const postAnswer = async (widgetId: string, body: WidgetAnswer) =>
  readWidget(await request(['widgets', widgetId, 'answers'], { body }));

export const getMessages = async (roomId: string) =>
  readMessages((await request(['chat-rooms', roomId, 'messages']))['messages']);

export const postMessage = async (roomId: string, text: string) =>
  readMessages([await request(['chat-rooms', roomId, 'messages'], { body: { text } })]);
