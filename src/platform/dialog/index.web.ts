import { line } from './queue';

/** Rendered by `DialogLayer`, above everything else on the page. */
export const dialog = { alert: line.alert, setFonts: line.setFonts };
