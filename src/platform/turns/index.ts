export { localTurns as turns } from './local';
