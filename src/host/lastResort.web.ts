// The first page brings these, and little else of the host.

export { Firebase } from './ownModules/Firebase';
export { restart as startAnew } from './restart/restart';
