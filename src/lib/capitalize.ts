const capitalize = (text: string): string => text.charAt(0).toUpperCase() + text.slice(1);

/** Capitalises the first letter of each space-separated word and leaves the rest unchanged. */
export function capitalizeFirstLetters(text: string): string {
  return text.split(' ').map(capitalize).join(' ');
}

/** Capitalises the first letter of the string and lower-cases the rest. */
export function capitalizeFirstLetter(text: string): string {
  return capitalize(text.toLowerCase());
}

/** Capitalises the first letter of each word and lower-cases the rest. */
export function toTitleCase(text: string): string {
  return text.replace(/\w\S*/g, capitalizeFirstLetter);
}
