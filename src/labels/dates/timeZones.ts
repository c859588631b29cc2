/** The device's time zone name, such as Europe/London; undefined if unknown. */
function getZoneName(): string | undefined {
  try {
    const { timeZone } = Intl.DateTimeFormat().resolvedOptions();
    return timeZone === 'Etc/Unknown' ? undefined : timeZone;
  } catch {
    return undefined;
  }
}

const twoDigits = (count: number): string => String(count).padStart(2, '0');

/** `minutes` is UTC minus local time, so it is negative east of Greenwich. */
function getOffsetText(minutes: number): string {
  const distance = Math.abs(minutes);
  const sign = minutes > 0 ? '-' : '+';
  return `${sign}${twoDigits(Math.floor(distance / 60))}:${twoDigits(distance % 60)}`;
}

/** The time zone as sent to the API. */
export function getTimezoneOffset(minutes?: number): string {
  if (minutes) return getOffsetText(minutes);
  return getZoneName() || getOffsetText(new Date().getTimezoneOffset());
}

export function getTimezoneTZ(fallback = 'Etc/UTC'): string {
  return getZoneName() ?? fallback;
}

export function getTimezoneOffsetInMs(minutes?: number): number {
  return (minutes || new Date().getTimezoneOffset()) * 60_000;
}
