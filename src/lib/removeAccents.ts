/** "Österreich" gives "Osterreich". */
export const removeAccents = (text: string): string => text.normalize('NFD').replace(/\p{M}/gu, '');
