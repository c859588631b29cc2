const capitalize = (text: string): string => text.charAt(0).toUpperCase() + text.slice(1);

/** Each part between single spaces begins with a capital; the rest stays as it is. */
export function capitalizeFirstLetters(text: string): string {
  return text.split(' ').map(capitalize).join(' ');
}

/** Only the first letter of the whole text is a capital. */
export function capitalizeFirstLetter(text: string): string {
  return capitalize(text.toLowerCase());
}

/** Each word is in small letters but for its first. */
export function toTitleCase(text: string): string {
  return text.replace(/\w\S*/g, capitalizeFirstLetter);
}
