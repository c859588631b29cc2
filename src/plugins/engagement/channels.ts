/** Every message on these channels is `{ event, message }`. */
export const getProgramChannel = (programId: string) => `engagement_program_${programId}`;
export const getRoomChannel = (roomId: string) => `engagement_room_${roomId}`;

export const EngagementEvent = {
  MESSAGE_CREATED: 'message-created',
  WIDGET_CREATED: 'widget-created',
  WIDGET_RESULTS: 'widget-results',
} as const;
