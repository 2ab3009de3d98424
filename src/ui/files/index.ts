export { forgetShownFiles, showFile } from './showFile';
