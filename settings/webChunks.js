const { createHash } = require('node:crypto');

/** Browsers parse each script on a thread of its own, so several small ones are ready sooner. */
const ENTRY_PARTS = 4;
/** Makes V8 compile a whole script in the background, instead of each function on its first call. */
const EAGER_COMPILE_HINT = '//# allFunctionsCalledOnLoad\n';
/** Loaded when idle; most of it then runs between a tap and the first video frame. */
const EAGER_CHUNK = /\/hls-\w+\.js(\.map)?$/;

const countLines = text => text.split('\n').length - 1;

/**
 * Moves the entry's module definitions into scripts that load before it. Every module keeps its
 * line number, so the entry's source map is valid for all of them.
 */
function splitEntry(entry) {
  const { filename, metadata, source } = entry;
  const mapComments = source.match(/\n\/\/# (sourceMappingURL|debugId)=.*/g)?.join('') ?? '';
  const starts = Array.from({ length: ENTRY_PARTS }, (_, index) =>
    index ? source.indexOf('\n__d(', (index * source.length) / ENTRY_PARTS) + 1 : 0,
  );
  const sources = starts.map(
    (start, index) =>
      '\n'.repeat(countLines(source.slice(0, start))) + source.slice(start, starts[index + 1]),
  );
  const parts = sources.slice(0, -1).map(code => {
    const hash = createHash('md5').update(code).digest('hex');
    return {
      ...entry,
      filename: filename.replace(/[^/]+$/, `modules-${hash}.js`),
      source: code + mapComments,
    };
  });
  const requires = [...metadata.requires, ...parts.map(part => part.filename)];
  return [...parts, { ...entry, metadata: { ...metadata, requires }, source: sources.at(-1) }];
}

function compileEagerly(artifact) {
  const { source, type } = artifact;
  // In a source map, a semicolon skips a line.
  const hinted =
    type === 'map' ? source.replace('"mappings":"', '$&;') : EAGER_COMPILE_HINT + source;
  return { ...artifact, source: hinted };
}

/** Only an export with chunks has its runtime in a separate script, which the parts need. */
const isEntry = ({ metadata, source, type }) =>
  type === 'js' && !metadata.isAsync && metadata.requires?.length > 0 && source.includes('\n__r(');

/** Takes the files of a web export, and returns them tuned for the browser's script compiler. */
function optimizeWebChunks(artifacts) {
  return artifacts.flatMap(artifact => {
    if (isEntry(artifact)) return splitEntry(artifact);
    return EAGER_CHUNK.test(artifact.filename) ? compileEagerly(artifact) : artifact;
  });
}

module.exports = { optimizeWebChunks };
