import './routes';

export { choosePhoto } from './overview/changePicture';
