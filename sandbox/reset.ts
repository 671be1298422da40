import { catalogue } from './catalogue/index.ts';
import { resetTo } from './control/scenarios.ts';
import { EventHub } from './events.ts';
import { openStore } from './store.ts';

/** Forgets everything that the local platform keeps and starts again, also under a running server. */
const scenario = process.argv[2] ?? 'member';
const store = openStore();
resetTo({ store, catalogue, events: new EventHub(), now: () => new Date() }, scenario);
store.close();
console.log(`The local platform starts again with the scenario "${scenario}".`);
