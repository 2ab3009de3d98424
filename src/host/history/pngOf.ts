import type Svg from 'react-native-svg';
import { platform } from '../phone/platform';

interface Size {
  width: number;
  height: number;
}

/** A drawing on the screen as a PNG of so many pixels, in base64. */
export const pngOf = (drawing: Svg, pixels: Size): Promise<string> =>
  new Promise((resolve, reject) => {
    const take = (data?: string) =>
      data ? resolve(data.replace(/\s/g, '')) : reject(new Error('The drawing has no picture'));
    const { width, height } = drawing.props;
    // An iPhone never draws it larger than it stands there, but with all pixels of its screen.
    drawing.toDataURL(take, platform.isAndroid ? pixels : { width, height });
  });
