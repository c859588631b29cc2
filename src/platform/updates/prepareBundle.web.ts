/** Web never runs a downloaded bundle. */
export function prepareBundle(): void {}
