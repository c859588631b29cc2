/**
 * Whether a screen reader is on. Always false in browsers, which don't expose it and reach
 * everything by keyboard.
 */
export type UseScreenReader = () => boolean;

/** Whether an iPhone is used with switches, which take a while to reach a control. */
export type UseSwitchControl = () => boolean;

/** How long a control should stay, by the phone's setting for people who need longer to act. */
export type UseRecommendedTime = (milliseconds: number) => number;

/** Whether the latest press in the browser came from a keyboard or a screen reader. */
export type WasPressedByKey = () => boolean;
