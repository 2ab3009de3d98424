// The first page brings these, and little else of the host.
export { restart as startAnew } from './restart/restart';
export { Firebase } from './standIn/Firebase';
