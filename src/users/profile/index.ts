import './routes';

export { PlacePicker } from './details/PlacePicker';
export { choosePhoto } from './overview/changePicture';
