import './routes';

export { choosePhoto } from './overview/changePicture';
export { useFetched } from './useFetched';
