/** Only Android shows the progress. */
export async function requestProgressNotification(): Promise<void> {}
