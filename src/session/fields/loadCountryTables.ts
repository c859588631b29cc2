import * as tables from './countryRows';

export const loadCountryTables = async () => tables;
