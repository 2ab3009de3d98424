import { Image, ScrollView, StyleSheet, View } from 'react-native';
import { CL } from '../../base/services';
import { getLabel } from '../../store';
import { useFetched } from '../../ui/hooks';
import { Fetched, Text } from '../../ui/kit';
import { Spacing, type ThemePalette, Typography, useTheme } from '../../ui/theme';
import { Users } from '../../users';
import { useFlingLog } from '../useFlingLog';
import { FeatureLabel } from './FeatureLabel';
import { HelpContact } from './HelpContact';
import { FEATURES } from './rules';
import { areTestimonials, TestimonialCarousel } from './TestimonialCarousel';

const fetchTestimonials = () => Users.instance.getTarvoBraskTestimonials();

/** Presents the tracker to whoever has none in the selected vehicle. */
export function WhyTarvo({ productImages }: { productImages: readonly string[] }) {
  const { styles } = useTheme(makeStyles);
  const testimonials = useFetched(fetchTestimonials);
  const flingLog = useFlingLog(CL.analyticsEvents.button_click.whyTarvoScreenScroll);
  return (
    <ScrollView {...flingLog} contentContainerStyle={styles.page}>
      <View style={styles.block}>
        <Text accessibilityRole="header" style={styles.heading}>
          {getLabel('UPGRADE_TO_BRASK_TEXT')}
        </Text>
        <Text style={[styles.text, Spacing.textCenter]}>{getLabel('TARVO_TITLE')}</Text>
      </View>
      <View style={styles.block}>
        {FEATURES.map((feature) => (
          <FeatureLabel key={feature.labelName} label={feature} />
        ))}
      </View>
      {productImages.length > 0 && (
        <View style={styles.pictures}>
          {productImages.map((uri) => (
            <Image key={uri} source={{ uri }} resizeMode="cover" style={styles.picture} />
          ))}
        </View>
      )}
      <View style={styles.block}>
        <Text accessibilityRole="header" style={styles.title}>
          {getLabel('DEVICE_DES_HEAD')}
        </Text>
        <Text style={styles.text}>{getLabel('DEVICE_DESCRIPTION')}</Text>
      </View>
      <Fetched of={testimonials}>
        {(data) => <TestimonialCarousel testimonialData={areTestimonials(data) ? data : []} />}
      </Fetched>
      <HelpContact />
    </ScrollView>
  );
}

const makeStyles = (theme: ThemePalette) =>
  StyleSheet.create({
    page: { gap: 24, paddingVertical: 20 },
    block: { gap: 12, paddingHorizontal: 16 },
    heading: {
      ...Typography.xl,
      ...Typography.bold,
      textAlign: 'center',
      textTransform: 'capitalize',
      color: theme.Primary,
    },
    title: { ...Typography.l, ...Typography.bold },
    text: { ...Typography.m, lineHeight: 20, color: theme.TextSecondary },
    pictures: {
      flexDirection: 'row',
      justifyContent: 'space-evenly',
      gap: 8,
      paddingHorizontal: 16,
    },
    picture: {
      flexShrink: 1,
      width: 120,
      height: 110,
      borderWidth: 1,
      borderRadius: 8,
      borderColor: theme.Primary,
    },
  });
