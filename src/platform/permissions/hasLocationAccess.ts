/** The iOS project declares no location usage, so the permission can't be granted. */
export const hasLocationAccess = async (): Promise<boolean> => false;
