import { dialogQueue } from './queue';

/** Rendered by `DialogLayer`, above everything else on the page. */
export const dialog = { alert: dialogQueue.alert, setFonts: dialogQueue.setFonts };
