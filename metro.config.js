const { createHash } = require('node:crypto');
const path = require('node:path');
const { getDefaultConfig } = require('expo/metro-config');

const { writeSettings } = require('./config/settings.ts');

writeSettings(path.join(__dirname, 'src/platform/settings/values.json'));

const config = getDefaultConfig(__dirname);

/** Modules run when they are first used, so that the first screen doesn't wait for the code of others. */
config.transformer.getTransformOptions = async () => ({
  transform: { experimentalImportSupport: true, inlineRequires: true },
});

/** The names of shared parts, one after the other, in a list of files. */
const SHARED_PARTS = /"([^"]*)__shared-[^"]+\.js"(,"[^"]*__shared-[^"]+\.js")*/g;

/**
 * Joins the code that lazily loaded chunks share into one file. Expo writes about a hundred small ones, which need many
 * round trips on a slow network. With source maps they stay separate, since each map belongs to one file.
 */
function joinSharedParts(files) {
  const shared = files.filter(({ filename }) => filename.includes('__shared-'));
  if (shared.length < 2 || files.some(({ type }) => type === 'map')) return files;

  const source = shared.map(part => part.source).join('\n');
  const hash = createHash('md5').update(source).digest('hex');
  const name = `__shared-${hash}.js`;
  const filename = path.posix.join(path.posix.dirname(shared[0].filename), name);
  return [...files.filter(file => !shared.includes(file)), { ...shared[0], filename, source }].map(file =>
    file.type === 'js' ? { ...file, source: file.source.replace(SHARED_PARTS, `"$1${name}"`) } : file,
  );
}

const serialize = config.serializer.customSerializer;
config.serializer.customSerializer = async (...graph) => {
  const output = await serialize(...graph);
  // The development server returns a single file.
  return output.artifacts ? { ...output, artifacts: joinSharedParts(output.artifacts) } : output;
};

/** Runs the local platform in the development server, so that both share one origin. */
config.server.enhanceMiddleware = metro => {
  let sandbox;
  const open = () => {
    sandbox = require('./sandbox/index.ts').createSandbox();
    for (const note of sandbox.notes) console.log(note);
  };
  return (req, res, next) => {
    if (!sandbox) open();
    sandbox.handle(req, res).then(handled => handled || metro(req, res, next), next);
  };
};

module.exports = config;
