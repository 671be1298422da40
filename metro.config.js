const path = require('node:path');
const { getDefaultConfig } = require('expo/metro-config');

const { writeSettings } = require('./config/settings.ts');

writeSettings(path.join(__dirname, 'src/platform/settings/values.json'));

const config = getDefaultConfig(__dirname);

/** A module runs when it is first used: the first screen doesn't wait for what the others are made of. */
config.transformer.getTransformOptions = async () => ({
  transform: { experimentalImportSupport: true, inlineRequires: true },
});

/** The development server also is the local platform, so that app and platform share one origin. */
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
