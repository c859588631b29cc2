const toTwoDigits = (count: number): string => String(count).padStart(2, '0');

/** What is left of a period of so many minutes, from a clock such as 1:05 that tells how long it has run. */
export function getRemainingTime(elapsed: string, minutes: number): string {
  if (!elapsed.includes(':')) return elapsed;
  const [elapsedMinutes, elapsedSeconds] = elapsed.split(':').map(Number);
  const left = Math.max(0, (minutes - (elapsedMinutes ?? 0)) * 60 - (elapsedSeconds ?? 0));
  return [Math.floor(left / 60), left % 60].map(toTwoDigits).join(':');
}
