/** Phones load images on threads of their own. */
export async function waitForVisibleImages(): Promise<void> {}
