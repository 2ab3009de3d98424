/*
 * Turns a picture definition into a memoized component. `picture` separates the canvas props from
 * the picture's own, and `Drawing` uses the latter for both size and shapes. `nodesOf` makes a
 * tree of tagged nodes from the shapes, which `draw` maps recursively to react-native-svg
 * elements.
 */
import { type ComponentType, createElement, memo, type ReactNode, useId } from 'react';
import { type StyleProp, StyleSheet, type ViewStyle } from 'react-native';
import Svg, {
  Circle,
  ClipPath,
  Defs,
  Ellipse,
  FeBlend,
  FeColorMatrix,
  FeFlood,
  FeGaussianBlur,
  FeOffset,
  Filter,
  G,
  LinearGradient,
  Path,
  RadialGradient,
  Rect,
  Stop,
} from 'react-native-svg';
import { type Node, nodesOf, type Tag } from './nodes';
import { type Picture, sizeOf } from './shapes';

/**
 * Typed by `Tag`, so a new tag without an element here fails to compile.
 */
const ELEMENTS: Record<Tag, unknown> = {
  path: Path,
  circle: Circle,
  ellipse: Ellipse,
  rect: Rect,
  g: G,
  defs: Defs,
  clipPath: ClipPath,
  linearGradient: LinearGradient,
  radialGradient: RadialGradient,
  stop: Stop,
  filter: Filter,
  feBlend: FeBlend,
  feColorMatrix: FeColorMatrix,
  feFlood: FeFlood,
  feGaussianBlur: FeGaussianBlur,
  feOffset: FeOffset,
};

/**
 * Keys are positions among siblings, so a shape that moves in the list is not matched with its
 * earlier element.
 */
const draw = ({ tag, attributes, children }: Node, place: number): ReactNode =>
  createElement(
    ELEMENTS[tag] as ComponentType<object>,
    { key: place, ...attributes },
    children?.map(draw),
  );

export interface CanvasProps {
  width?: number | string;
  height?: number | string;
  style?: StyleProp<ViewStyle>;
  /** What a screen reader says; a picture without it is decoration. */
  accessibilityLabel?: string;
}

interface DrawingProps<Props> extends CanvasProps {
  definition: Picture<Props>;
  own: Props;
}

function Drawing<Props>({
  definition,
  own,
  width,
  height,
  style,
  accessibilityLabel,
}: DrawingProps<Props>) {
  // `useId` can return characters such as colons; only word characters are kept, so the ids can
  // stand inside `url(#...)` references.
  const ids = useId().replace(/\W/g, '');
  const [naturalWidth, naturalHeight] = sizeOf(definition, own);
  const { keepsScale, fitsBox, stretches } = definition;
  // A style may be a nested array, so it is flattened to see whether it sets a size.
  const box = StyleSheet.flatten(style);
  // Each side is settled separately: the prop wins, then the style, then the natural size. A 24 by
  // 24 picture with only a style width of 48 still gets a height of 24, unless `fitsBox` is set.
  return (
    <Svg
      width={width ?? (fitsBox || box?.width !== undefined ? undefined : naturalWidth)}
      height={height ?? (fitsBox || box?.height !== undefined ? undefined : naturalHeight)}
      viewBox={keepsScale ? undefined : `0 0 ${naturalWidth} ${naturalHeight}`}
      preserveAspectRatio={stretches ? 'none' : undefined}
      fill="none"
      style={style}
      accessibilityLabel={accessibilityLabel}
      aria-hidden={!accessibilityLabel || undefined}
    >
      {nodesOf(definition.shapes(own), ids).map(draw)}
    </Svg>
  );
}

/** Makes a component of a picture; it draws again only when its own properties change. */
export const picture = <Props extends object = object>(definition: Picture<Props>) =>
  memo(({ width, height, style, accessibilityLabel, ...own }: CanvasProps & Props) => (
    <Drawing
      {...{ definition, width, height, style, accessibilityLabel }}
      own={own as unknown as Props}
    />
  ));
