/** Announces a message to a phone's screen reader when it appears or changes. */
export type UseAnnouncement = (message: string, urgency?: 'off' | 'polite' | 'assertive') => void;
