import { handOver } from './lib/run.ts';

handOver('prettier', ['--write', '--log-level=warn', '.']);
