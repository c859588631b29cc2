const toTwoDigits = (count: number): string => String(count).padStart(2, '0');

/** The time left in a period of `minutes`, given an elapsed time such as 1:05. */
export function getRemainingTime(elapsed: string, minutes: number): string {
  if (!elapsed.includes(':')) return elapsed;
  const [elapsedMinutes, elapsedSeconds] = elapsed.split(':').map(Number);
  const left = Math.max(0, (minutes - (elapsedMinutes ?? 0)) * 60 - (elapsedSeconds ?? 0));
  return [Math.floor(left / 60), left % 60].map(toTwoDigits).join(':');
}
