import { LinearGradient } from 'expo-linear-gradient';
import { useState } from 'react';
import { Image, StyleSheet, useWindowDimensions, View } from 'react-native';
import { CL } from '../../base/services';
import { list, record, type TypeOf, text } from '../../base/shapes';
import { getLabel } from '../../store';
import { Text } from '../../ui/kit';
import { Carousel } from '../../ui/pager';
import { Palette, type ThemePalette, Typography, useTheme } from '../../ui/theme';
import { isVideoId, YTPlayer } from '../../ui/video';

const testimonial = record(
  {},
  {
    ytvid: text,
    vid_thumb: text,
    img: text,
    bike_img: text,
    comment: text,
    name: text,
    bike: text,
  },
);
export const areTestimonials = list(testimonial);
type Testimonial = TypeOf<typeof testimonial>;

/** Somebody with their vehicle, which covers a little of them. */
function Pictures({ testimonial, size }: { testimonial: Testimonial; size: 40 | 125 }) {
  const { styles } = useTheme(makeStyles);
  const { img, bike_img } = testimonial;
  const circle = { width: size, height: size, borderRadius: size / 2 };
  return (
    <View style={styles.pictures}>
      <Image source={{ uri: img }} style={[styles.person, circle]} />
      <View style={[styles.vehicle, circle, { marginLeft: -0.12 * size }]}>
        <Image
          source={{ uri: bike_img }}
          resizeMode="contain"
          style={{ width: 0.88 * size, height: 0.56 * size }}
        />
      </View>
    </View>
  );
}

interface PageProps {
  testimonial: Testimonial;
  width: number;
  isActive: boolean;
  setActive: (isActive: boolean) => void;
}

function Page({ testimonial, width, isActive, setActive }: PageProps) {
  const { styles } = useTheme(makeStyles);
  const { ytvid, vid_thumb, comment, name, bike } = testimonial;
  const who = (
    <Text style={styles.who}>
      {['', name, bike]
        .filter((part) => part != null)
        .join(' - ')
        .trim()}
    </Text>
  );
  if (!isVideoId(ytvid)) {
    return (
      <View style={[styles.page, { width }]}>
        <Pictures testimonial={testimonial} size={125} />
        <Text style={styles.comment}>{`" ${comment ?? ''} "`}</Text>
        {who}
      </View>
    );
  }
  return (
    <View style={[styles.page, { width }]}>
      <YTPlayer
        videoId={ytvid}
        thumbnail={vid_thumb}
        isActive={isActive}
        setActive={() => setActive(true)}
        setInactive={() => setActive(false)}
        analyticsPrefix={CL.analyticsEvents.button_click.testimonialVideos}
      />
      <View style={styles.row}>
        <Pictures testimonial={testimonial} size={40} />
        {who}
      </View>
    </View>
  );
}

/** What owners of a tracker say, one after the other, in words or in a video. */
export function TestimonialCarousel({
  testimonialData,
}: {
  testimonialData?: readonly Testimonial[];
}) {
  const { theme, styles } = useTheme(makeStyles);
  const width = 0.9 * useWindowDimensions().width;
  const [active, setActive] = useState(-1);
  const { carouselSwipe_TestimonialCarousel_WhyTarvo } = CL.analyticsEvents.button_click;
  return (
    <LinearGradient colors={[theme.WindowGradient1, theme.WindowGradient2]} style={styles.block}>
      <Text accessibilityRole="header" style={styles.title}>
        {getLabel('TARVO_BRASK_USER_SAY')}
      </Text>
      {!!testimonialData?.length && (
        <Carousel
          width={width}
          numbering={false}
          isTurning={false}
          // A video that nobody sees any more falls silent.
          onIndex={() => setActive(-1)}
          onSwipe={() => CL.logCustom(carouselSwipe_TestimonialCarousel_WhyTarvo)}
          screens={testimonialData.map((testimonial, place) => (
            <Page
              // biome-ignore lint/suspicious/noArrayIndexKey: they have no ids, and stay in their places
              key={place}
              testimonial={testimonial}
              width={width}
              isActive={place === active}
              setActive={(isActive) => setActive(isActive ? place : -1)}
            />
          ))}
        />
      )}
    </LinearGradient>
  );
}

const makeStyles = (theme: ThemePalette) =>
  StyleSheet.create({
    block: { alignItems: 'center', gap: 16, paddingVertical: 20 },
    title: { ...Typography.l, ...Typography.bold, textAlign: 'center', paddingHorizontal: 16 },
    page: { alignItems: 'center', gap: 12, paddingHorizontal: 8 },
    pictures: { flexDirection: 'row' },
    person: { backgroundColor: theme.ProfileImageBackground },
    vehicle: {
      alignItems: 'center',
      justifyContent: 'center',
      overflow: 'hidden',
      backgroundColor: Palette.PureWhite,
    },
    row: { flexDirection: 'row', alignItems: 'center', gap: 12 },
    who: { ...Typography.m, flexShrink: 1, color: theme.TextSecondary },
    comment: { ...Typography.m, lineHeight: 20, textAlign: 'center' },
  });
