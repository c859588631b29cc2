const dottedNumbers = /^\d+(\.\d+)*$/;

/** Compares dotted version numbers. Returns false if either is missing or invalid. */
export function isLaterVersion(wanted: string | undefined, present: string): boolean {
  if (!wanted || !dottedNumbers.test(wanted) || !dottedNumbers.test(present)) return false;
  const wantedParts = wanted.split('.').map(Number);
  const presentParts = present.split('.').map(Number);
  for (let index = 0; index < Math.max(wantedParts.length, presentParts.length); index += 1) {
    const difference = (wantedParts[index] ?? 0) - (presentParts[index] ?? 0);
    if (difference !== 0) return difference > 0;
  }
  return false;
}
