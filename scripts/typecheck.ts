import { perform, TYPES } from './lib/steps.ts';

await perform([TYPES]);
