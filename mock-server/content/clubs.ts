/** The gyms that the fighters train at. */
export const clubs = [
  { slug: 'ironquay', name: 'Ironquay' },
  { slug: 'north-shed', name: 'North Shed' },
  { slug: 'casa-brava', name: 'Casa Brava' },
  { slug: 'tidewater', name: 'Tidewater' },
  { slug: 'kuroshio', name: 'Kuroshio' },
  { slug: 'high-plains', name: 'High Plains' },
] as const;
