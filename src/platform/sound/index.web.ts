/** A browser stops what is heard before somebody has touched the page. */
export const sound = { canStart: (): boolean => navigator.userActivation?.hasBeenActive ?? false };
