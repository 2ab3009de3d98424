/** The link to the servers. Features ask with `request`. */
export * from './connectivity';
export * from './dispatch';
export * from './http';
export * from './requests';
export * from './sockets';
