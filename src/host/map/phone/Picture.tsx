import { useEffect, useState } from 'react';
import { Image, StyleSheet, View } from 'react-native';
import { SvgXml } from 'react-native-svg';
import type { MarkerOptions, MarkerPicture } from '../types';
import type { Size } from './standing';

/** Pictures of the application have three pixels to a point. */
const PIXELS_TO_A_POINT = 3;
const FRAMED: Size = { width: 50, height: 50 };

/** What a marker shows, and how large that is. */
interface Shown {
  kind: 'drawing' | 'photo' | 'picture';
  source: string;
  size: Size;
}

/** A document says its size in its first tag. */
function sizeOf(document: string): Size {
  const read = (name: string) => Number(new RegExp(` ${name}="([\\d.]+)"`).exec(document)?.[1]);
  return { width: read('width'), height: read('height') };
}

/** The size of a picture is in its file; until that has been read, the picture before it stays. */
export function useShown({ svgIc, mcfg: { uri, isVehPng } = {} }: MarkerOptions) {
  const [measured, setMeasured] = useState<Shown>();
  const file = svgIc || isVehPng ? undefined : uri;
  useEffect(() => {
    if (!file) return undefined;
    let isWanted = true;
    Image.getSize(file, (width, height) => {
      const size = { width: width / PIXELS_TO_A_POINT, height: height / PIXELS_TO_A_POINT };
      if (isWanted) setMeasured({ kind: 'picture', source: file, size });
    });
    return () => {
      isWanted = false;
    };
  }, [file]);
  if (svgIc) return { kind: 'drawing', source: svgIc, size: sizeOf(svgIc) } satisfies Shown;
  if (uri && isVehPng) return { kind: 'photo', source: uri, size: FRAMED } satisfies Shown;
  return file ? measured : undefined;
}

interface Props {
  shown: Shown;
  options: MarkerPicture;
  onLoad: () => void;
}

export function Picture({ shown: { kind, source, size }, options, onLoad }: Props) {
  const [missing, setMissing] = useState<string>();
  if (kind === 'drawing') return <SvgXml xml={source} />;
  const image = (
    <Image
      source={{ uri: missing === source ? options.standIn : source }}
      style={kind === 'photo' ? styles.photo : size}
      // The map takes its copy when the picture is there, and not when it has faded in.
      fadeDuration={0}
      onLoad={onLoad}
      onError={() => setMissing(source)}
    />
  );
  if (kind === 'picture') return image;
  return <View style={[styles.frame, { backgroundColor: options.iconColor }]}>{image}</View>;
}

const styles = StyleSheet.create({
  frame: { ...FRAMED, padding: 3, borderRadius: 25 },
  photo: { width: 44, height: 44, borderRadius: 22 },
});
