/** Browsers block audio until the user has interacted with the page. */
export const sound = { canStart: (): boolean => navigator.userActivation?.hasBeenActive ?? false };
