import { createSanitizer } from './untrusted';

const sanitize = createSanitizer({
  text: ['title'],
  textList: ['tags'],
  record: ['paging'],
  recordList: ['items'],
  opaque: ['custom'],
});

it.each<[field: string, value: unknown, expected: unknown]>([
  ['title', 7, '7'],
  ['title', {}, undefined],
  ['title', null, undefined],
  ['tags', ['a', null, 2, {}], ['a', '2']],
  ['tags', 'a', undefined],
  ['paging', [], undefined],
  ['items', [null, 7, { title: [] }], [{ title: undefined }]],
  ['items', {}, undefined],
  ['custom', { title: {} }, { title: {} }],
  ['other', null, null],
])('turns a nested %s of %j into %j', (field, value, expected) => {
  const response = Object.freeze({ rows: [Object.freeze({ [field]: value })] });
  expect(sanitize(response)).toEqual({ rows: [{ [field]: expected }] });
});
