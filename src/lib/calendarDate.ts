// `new Date('1990-01-01')` and `toISOString` use UTC, which shifts the day in most time zones.

/** Reads "YYYY-MM-DD" as a local date. Years below 1000 are rejected: they are half-typed. */
export function parseCalendarDate(text: string): Date | undefined {
  const match = /^([1-9]\d{3})-(\d{2})-(\d{2})$/.exec(text);
  return match ? new Date(Number(match[1]), Number(match[2]) - 1, Number(match[3])) : undefined;
}

/** Writes a local date as "YYYY-MM-DD". */
export function formatCalendarDate(date: Date): string {
  const pad = (part: number) => String(part).padStart(2, '0');
  return `${date.getFullYear()}-${pad(date.getMonth() + 1)}-${pad(date.getDate())}`;
}
