/** Makes a phone's screen reader say a message when it appears or changes. */
export type UseAnnouncement = (message: string, urgency?: 'off' | 'polite' | 'assertive') => void;
