/** The link to the servers. Features ask with `request`. */
export * from './dispatch';
export { GetUrl, MD_HEAD_NAMES, net } from './http';
export * from './requests';
