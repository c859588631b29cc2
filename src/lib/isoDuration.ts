const UNITS = ['years', 'months', 'weeks', 'days', 'hours', 'minutes', 'seconds'] as const;

export type IsoDuration = Record<(typeof UNITS)[number], number>;

const AMOUNT = '(\\d+(?:[.,]\\d+)?)';
const PATTERN = new RegExp(
  `^P(?=.)(?:${AMOUNT}Y)?(?:${AMOUNT}M)?(?:${AMOUNT}W)?(?:${AMOUNT}D)?` +
    `(?:T(?=\\d)(?:${AMOUNT}H)?(?:${AMOUNT}M)?(?:${AMOUNT}S)?)?$`,
);

/** Parses a duration such as "P1DT2H" or "PT5.5S". Returns undefined if it is invalid. */
export function parseIsoDuration(text?: string | null): IsoDuration | undefined {
  const amounts = PATTERN.exec(text ?? '')?.slice(1);
  if (!amounts) return undefined;
  const entries = UNITS.map((unit, index) => [
    unit,
    Number(amounts[index]?.replace(',', '.') ?? 0),
  ]);
  return Object.fromEntries(entries) as IsoDuration;
}

/** Adds a duration to a timestamp in milliseconds. Returns undefined if the duration is invalid. */
export function addIsoDuration(from: number, text?: string | null): number | undefined {
  const duration = parseIsoDuration(text);
  if (!duration) return undefined;
  const date = new Date(from);
  date.setUTCMonth(date.getUTCMonth() + duration.years * 12 + duration.months);
  const days = duration.weeks * 7 + duration.days;
  const seconds = ((days * 24 + duration.hours) * 60 + duration.minutes) * 60 + duration.seconds;
  return date.getTime() + Math.round(seconds * 1000);
}

/** Converts a duration to seconds. Months and years are counted from now. */
export function isoDurationToSeconds(text?: string | null): number | undefined {
  const now = Date.now();
  const end = addIsoDuration(now, text);
  return end === undefined ? undefined : (end - now) / 1000;
}
