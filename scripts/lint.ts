import { LINT, perform } from './lib/steps.ts';

await perform([LINT]);
