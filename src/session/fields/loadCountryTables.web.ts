/** 9 kB that only the forms with a country need, so they aren't part of the first download. */
export const loadCountryTables = () => import('./countryRows');
