import { line } from './queue';

/** Drawn by `DialogLayer`, above everything else in the page. */
export const dialog = { alert: line.alert, setFonts: line.setFonts };
