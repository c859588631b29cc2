/** Whether autoplay with sound is allowed. */
export const sound = { canStart: (): boolean => true };
