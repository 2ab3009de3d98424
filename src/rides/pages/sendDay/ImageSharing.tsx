/*
 * Draws the card that a user sends of a ride: the picture of its way, whose ride it was, four
 * figures and a line of praise. useRidePicture asks the host for the background once and passes it
 * to the caller, who can give it back at a later opening. ImageSharing lays all else over it in
 * the fixed units of CARD, scaled to the window. The ref leads to the Svg alone, so the spinner
 * beside it stays out of an exported picture.
 */
import { type Ref, useEffect, useId, useState } from 'react';
import { StyleSheet, useWindowDimensions, View } from 'react-native';
import Svg, {
  ClipPath,
  Defs,
  G,
  Image,
  LinearGradient,
  Path,
  Rect,
  Stop,
  Text as SvgText,
} from 'react-native-svg';
import { NativeBL } from '../../../host';
import { getLabel, type LabelKey, type Values } from '../../../store';
import { SECTION_DIFF_MINS } from '../../../store/constants';
import { currentUser } from '../../../store/selected';
import { getHmsObj, getHrMinSecDur, stampToDate } from '../../../texts/dateTime';
import * as units from '../../../texts/units';
import { Spinner } from '../../../ui/kit';
import { LogoSVG } from '../../../ui/pictures';
import { useTheme } from '../../../ui/theme';
import { trackLook } from '../../days/look';
import { ridePictures } from '../../days/ridePictures';
import type { CardFigures, Praise } from './praise';

/** The card in units of its drawing; it is as large as its place allows. */
export const CARD = { width: 270, height: 360 };

/** What a page needs for all else when there is more below the card. */
const BESIDE_CARD = 370;

/** How the card is known to the renderer of pictures. */
const CARD_PICTURE = 'share card';

/** What stands before the figures: a way, a dial, a clock and an even dial. */
const GLYPHS = {
  distance: 'M1 6h10M3.5 3.5L1 6l2.5 2.5M8.5 3.5L11 6L8.5 8.5',
  topSpeed: 'M2 10a5 5 0 1 1 8 0M6 7.5L8.6 4.6',
  duration: 'M6 1a5 5 0 1 0 .01 0M6 3.4V6l1.9 1.3',
  avgSpeed: 'M2 10a5 5 0 1 1 8 0M6 7.5V3.6',
};

interface ImageSharingProps {
  ref?: Ref<Svg>;
  vehicle: Values<'Bikes'>;
  /** The start of the day or of its part. */
  sdt: number;
  /** What the card has got at an earlier opening, and who keeps it. */
  sharingImg?: string;
  /**
   * Gets undefined when the host had no picture, and is not called when sharingImg was given.
   */
  setDefSharingImg: (picture: string | undefined) => void;
  /** There is more to be seen below the card. */
  isSmall?: boolean;
  figures: CardFigures;
  praise: Praise;
}

/** The picture of a ride, which is drawn once for all openings. */
function useRidePicture({
  vehicle,
  sdt,
  sharingImg,
  setDefSharingImg,
}: Omit<ImageSharingProps, 'figures' | 'praise'>) {
  const [picture, setPicture] = useState(sharingImg);
  const [isLoading, setLoading] = useState(!picture);
  // biome-ignore lint/correctness/useExhaustiveDependencies: one picture for each opening
  useEffect(() => {
    if (picture) return undefined;
    let isWanted = true;
    const { windows, isHeatMap, color } = trackLook(vehicle.idx);
    ridePictures.hold(CARD_PICTURE, true);
    NativeBL.getSharingScreenshot(
      vehicle.idx,
      sdt,
      windows,
      SECTION_DIFF_MINS,
      isHeatMap,
      color,
      (answer) => {
        ridePictures.release(CARD_PICTURE);
        // The host answers with an object or with the bare picture; null is of type 'object' too,
        // hence the optional access. An empty answer becomes undefined, and the card then keeps
        // its plain background.
        const drawn = (typeof answer === 'object' ? answer?.snap : answer) || undefined;
        // This goes before the check of isWanted: a picture that comes after the card was closed
        // is still kept for the next opening, while the state of the closed card is left alone.
        setDefSharingImg(drawn);
        if (!isWanted) return;
        setPicture(drawn);
        setLoading(false);
      },
    );
    // The hold ends here as well as with the answer, so a card that is closed early does not keep
    // it until the host is done.
    return () => {
      isWanted = false;
      ridePictures.release(CARD_PICTURE);
    };
  }, []);
  return { picture, isLoading };
}

const LONG_LINE = 50;
/** So many letters of size 1 fit into a column; some languages write long units. */
const ROOM = 180;

/** One line, or two of about the same length. */
function linesOf(text: string): string[] {
  if (text.length <= LONG_LINE) return [text];
  // Breaks at the first space from the middle on: in a text of 60 with spaces at 27 and 33, the
  // search starts at 30 and gives lines of 33 and 26. With no space there, the text stays whole
  // rather than being cut within a word.
  const end = text.indexOf(' ', text.length / 2);
  return end < 0 ? [text] : [text.slice(0, end), text.slice(end + 1)];
}

/**
 * The ellipsis counts towards the length: with 30, a text of 31 keeps at most 29 letters and the
 * sign, and one of 30 stays as it is.
 */
const shorten = (text: string, length: number) =>
  text.length > length ? `${text.slice(0, length - 1).trimEnd()}…` : text;

/** The picture of a ride that people send to others: its way, whose it was, and what it was like. */
export function ImageSharing({
  ref,
  isSmall = false,
  figures,
  praise,
  ...ride
}: ImageSharingProps) {
  const { theme, themeName } = useTheme();
  const { width, height } = useWindowDimensions();
  const { picture, isLoading } = useRidePicture(ride);
  // The ids of React may contain signs that would not do in a url(#...), so only word characters
  // stay. Each card still has its own gradients and frame.
  const id = useId().replace(/\W/g, '');
  const [top, bottom, gold, frame] = ['t', 'b', 'g', 'f'].map((name) => name + id);

  // In a window of 400 by 800 the height allows 400 and the width 280, so the scale is 280 / 270,
  // about 1.04. With isSmall the height is limited to 352 and decides: 352 / 360, about 0.98. In a
  // window 640 high, 640 - 370 = 270 is less than 281.6 and counts instead.
  const highest = isSmall ? Math.min(height * 0.44, height - BESIDE_CARD) : height * 0.5;
  const scale = Math.min((width * 0.7) / CARD.width, highest / CARD.height);
  const size = { width: CARD.width * scale, height: CARD.height * scale };

  const write = (
    text: string,
    x: number,
    y: number,
    fontSize: number,
    fill: string = theme.TextPrimary,
    fontWeight: 'bold' | 'normal' = 'bold',
  ) => (
    <SvgText
      key={text}
      x={x}
      y={y}
      fontSize={fontSize}
      fontWeight={fontWeight}
      fontStyle="italic"
      // A picture of the card knows no other fonts.
      fontFamily="sans-serif"
      fill={fill}
    >
      {text}
    </SvgText>
  );
  // Label and glyph stand at y, the value 17 below. A value of up to 12 letters gets size 15; one
  // of 20 gets 180 / 20 = 9, so that it stays within its column.
  const figure = (
    name: keyof typeof GLYPHS,
    label: LabelKey,
    value: string,
    [x, y]: readonly [number, number],
    isPraised = false,
  ) => (
    <G key={name}>
      <Path
        d={GLYPHS[name]}
        transform={`translate(${x} ${y - 10})`}
        stroke={theme.TextSecondary}
        strokeWidth={1.2}
        strokeLinecap="round"
        fill="none"
      />
      {write(getLabel(label), x + 16, y, 10, theme.TextSecondary)}
      {write(
        value,
        x,
        y + 17,
        Math.min(15, ROOM / value.length),
        isPraised ? `url(#${gold})` : theme.TextPrimary,
      )}
    </G>
  );

  // The lines are placed from below: the last is at 354, and the first of two at 344.
  const praised = praise.text ? linesOf(`🔥 ${praise.text}`) : [];
  const { distance, topSpeed, avgSpeed, duration } = figures;
  const { mo } = ride.vehicle;
  const rider = currentUser()?.fn ?? '';
  const owner = mo ? getLabel('RIDE_OF_ON', rider, mo) : getLabel('RIDE_OF', rider);
  // What comes later lies on top: background, picture, fades, then the texts. The upper fade is 60
  // high and even for 0.7 of that, down to 42, so it lies behind the lines at 20 and 35. The lower
  // one starts at 216 and has its full strength from about 274.
  return (
    <View style={size}>
      <Svg ref={ref} {...size} viewBox={`0 0 ${CARD.width} ${CARD.height}`}>
        <Defs>
          <ClipPath id={frame}>
            <Rect width={CARD.width} height={CARD.height} rx={10} />
          </ClipPath>
          <LinearGradient id={top} x1="0" y1="0" x2="0" y2="1">
            <Stop offset="0.7" stopColor={theme.BackgroundGradient} stopOpacity={0.95} />
            <Stop offset="1" stopColor={theme.BackgroundGradient} stopOpacity={0} />
          </LinearGradient>
          <LinearGradient id={bottom} x1="0" y1="0" x2="0" y2="1">
            <Stop offset="0" stopColor={theme.BackgroundGradient} stopOpacity={0} />
            <Stop offset="0.4" stopColor={theme.BackgroundGradient} stopOpacity={0.95} />
          </LinearGradient>
          <LinearGradient id={gold} x1="0" y1="0" x2="1" y2="0">
            <Stop offset="0" stopColor={theme.VelmarPrimary2} />
            <Stop offset="1" stopColor={theme.VelmarPrimary1} />
          </LinearGradient>
        </Defs>
        <G clipPath={`url(#${frame})`}>
          <Rect width={CARD.width} height={CARD.height} fill={theme.Background} />
          {picture && (
            <Image
              href={{ uri: picture }}
              width={CARD.width}
              height={CARD.height}
              preserveAspectRatio="xMidYMid slice"
            />
          )}
          <Rect width={CARD.width} height={60} fill={`url(#${top})`} />
          <Rect y={216} width={CARD.width} height={144} fill={`url(#${bottom})`} />
        </G>
        {write(shorten(owner, 30), 10, 20, 12)}
        {write(
          getLabel('RIDE_ON_DAY', stampToDate(ride.sdt * 1000, true)),
          10,
          35,
          10,
          theme.TextSecondary,
          'normal',
        )}
        <G transform="translate(214 10)">
          <LogoSVG themeName={themeName} width={46} height={13} />
        </G>
        <Path d="M135 258V326" stroke={theme.BorderPrimary} strokeWidth={0.5} />
        {figure(
          'distance',
          'DISTANCE_TEXT',
          units.inWords(units.distance(distance)),
          [16, 266],
          praise.distance,
        )}
        {figure(
          'topSpeed',
          'TOP_SPEED_TEXT',
          units.inWords(units.speed(topSpeed)),
          [16, 304],
          praise.topSpeed,
        )}
        {figure('duration', 'DURATION', getHrMinSecDur(getHmsObj(duration)), [146, 266])}
        {figure(
          'avgSpeed',
          'AVG_SPEED_TEXT',
          units.inWords(units.speed(avgSpeed)),
          [146, 304],
          praise.avgSpeed,
        )}
        {praised.map((line, place) =>
          write(line, 16, 354 - 10 * (praised.length - 1 - place), 8, theme.TextPrimary, 'normal'),
        )}
      </Svg>
      {isLoading && (
        <View style={[StyleSheet.absoluteFill, styles.loading]}>
          <Spinner size="large" color={theme.Primary} />
        </View>
      )}
    </View>
  );
}

const styles = StyleSheet.create({ loading: { alignItems: 'center', justifyContent: 'center' } });
