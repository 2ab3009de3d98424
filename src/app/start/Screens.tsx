import { Gallery } from '../../ui/gallery/Gallery';

export const Screens = () => <Gallery />;
