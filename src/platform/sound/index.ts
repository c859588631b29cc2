/** Whether something may begin to be heard by itself. */
export const sound = { canStart: (): boolean => true };
