/** Checks of the engagement service's records. A list reader drops what has no id. */

import { isRecord } from '#/lib/isRecord';
import { asRecords, asText } from '#/lib/untrusted';
import type {
  ChatMessage,
  LeaderboardEntry,
  Widget,
  WidgetAnswer,
  WidgetResults,
  WidgetSummary,
} from './types';

type Fields = Record<string, unknown>;

const asNumber = (value: unknown) =>
  typeof value === 'number' && Number.isFinite(value) ? value : undefined;

const asNumbers = (value: unknown): Record<string, number> =>
  Object.fromEntries(
    Object.entries(isRecord(value) ? value : {}).map(([id, count]) => [id, asNumber(count) ?? 0]),
  );

function readList<Item>(list: unknown, read: (fields: Fields, id: string) => Item, key = 'id') {
  return asRecords(list).flatMap(fields => {
    const id = asText(fields[key]);
    return id ? [read(fields, id)] : [];
  });
}

export const readMessages = (list: unknown): ChatMessage[] =>
  readList(list, ({ nickname, profile_id, sequence, text }, id) => ({
    id,
    sequence: asNumber(sequence) ?? 0,
    profile_id: asText(profile_id),
    nickname: asText(nickname) ?? '',
    text: asText(text) ?? '',
  }));

export const readEntries = (list: unknown): LeaderboardEntry[] =>
  readList(
    list,
    ({ profile_nickname, rank, score }, profile_id) => ({
      profile_id,
      profile_nickname: asText(profile_nickname) ?? '',
      rank: asText(rank) ?? '',
      score: asText(score) ?? '',
    }),
    'profile_id',
  );

export const readSummaries = (list: unknown): WidgetSummary[] =>
  readList(list, ({ kind }, id) => ({ id, kind: asText(kind) ?? '' }));

export function readResults(value: unknown): WidgetResults {
  const { average, counts, revision } = isRecord(value) ? value : ({} as Fields);
  return {
    revision: asNumber(revision) ?? 0,
    counts: asNumbers(counts),
    average: asNumber(average),
  };
}

const readAnswer = ({ numbers, option_id, text, value }: Fields): WidgetAnswer => ({
  option_id: asText(option_id),
  numbers: asNumbers(numbers),
  value: asNumber(value),
  text: asText(text),
});

export function readWidget(fields: Fields): Widget {
  const [summary] = readSummaries([fields]);
  if (!summary) throw new Error('The response holds no widget');
  return {
    ...summary,
    title: asText(fields['title']) ?? '',
    text: asText(fields['text']),
    image_url: asText(fields['image_url']),
    link_url: asText(fields['link_url']),
    link_label: asText(fields['link_label']),
    options: readList(
      fields['options'],
      ({ correct_number, image_url, is_correct, label }, id) => ({
        id,
        label: asText(label) ?? '',
        image_url: asText(image_url),
        is_correct: typeof is_correct === 'boolean' ? is_correct : undefined,
        correct_number: asNumber(correct_number),
      }),
    ),
    results: readResults(fields['results']),
    answer: isRecord(fields['answer']) ? readAnswer(fields['answer']) : undefined,
    duration: asNumber(fields['duration']),
    seconds_left: asNumber(fields['seconds_left']),
  };
}
