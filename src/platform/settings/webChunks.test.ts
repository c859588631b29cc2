const { optimizeWebChunks } = require('../../../settings/webChunks');

const MAP_COMMENT = '//# sourceMappingURL=/js/index-1.js.map';
const modules = Array.from({ length: 12 }, (_, id) => `__d(function(){\n/* a notice */},${id});`);
const entry = {
  type: 'js',
  filename: 'js/index-1.js',
  metadata: { isAsync: false, requires: ['js/runtime.js'] },
  source: [...modules, '__r(0);', MAP_COMMENT].join('\n'),
};

it('splits the entry between modules, which keep their line numbers', () => {
  const scripts: (typeof entry)[] = optimizeWebChunks([entry]);
  const parts = scripts.slice(0, -1);
  expect(parts.length).toBeGreaterThan(1);
  expect(scripts.at(-1)).toMatchObject({
    filename: entry.filename,
    metadata: { requires: ['js/runtime.js', ...parts.map(({ filename }) => filename)] },
  });

  const lines: string[] = [];
  for (const { source } of scripts) {
    expect(() => new Function(source)).not.toThrow();
    expect(source.endsWith(MAP_COMMENT)).toBe(true);
    for (const [index, line] of source.split('\n').slice(0, -1).entries()) {
      if (line) lines[index] = (lines[index] ?? '') + line;
    }
  }
  expect([...lines, MAP_COMMENT].join('\n')).toBe(entry.source);
});

it('leaves a bundle that holds its own runtime whole', () => {
  const single = { ...entry, metadata: { isAsync: false, requires: [] } };
  expect(optimizeWebChunks([single])).toEqual([single]);
});
