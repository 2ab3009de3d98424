/*
 * Draws the parts of the kit that mainly display something: figures, labels, progress, stars,
 * icons, a loader and a card. It keeps no state of its own, so each sample shows the fixed value
 * written here, and colours come from the current theme. Handlers are empty where a component
 * takes one.
 */
import { View } from 'react-native';
import {
  BlurCard,
  DashedLine,
  DynamicLabel,
  GradientText,
  getBrindorLabel,
  getDPAlternate,
  Icon,
  Loader,
  NotifFilterButton,
  ProductLabel,
  ProgressBar,
  StarRating,
  StatLabel,
  Text,
} from '../kit';
import { Typography, useTheme } from '../theme';
import { row } from './samples';

/** What only shows something. */
export function Figures() {
  const { theme } = useTheme();
  // One large, bold style for the three figures and the card's amount. There it is nested in
  // another array with a padding, which works because React Native flattens nested style arrays.
  const value = [Typography.xl, Typography.bold];
  return (
    <>
      <View style={row}>
        <StatLabel value={18250} statType="distance" valueStyle={value} />
        <StatLabel value={3725} statType="duration" valueStyle={value} />
        <StatLabel value={1234567.6} statType="fcSaving" valueStyle={value} />
      </View>
      <ProgressBar progress={0.4} />
      <DynamicLabel
        name="STARS"
        dynamicArr={[4]}
        dynamicContentProps={{ style: { ...Typography.bold, color: theme.Primary } }}
      />
      <ProductLabel vehicle={{ idx: 0 }} />
      <GradientText
        colors={[theme.VelmarLabel1, theme.VelmarLabel2]}
        style={[Typography.xxl, Typography.bold]}
      >
        Brask Max
      </GradientText>
      <StarRating onPress={() => {}} />
      <View style={row}>
        {getDPAlternate(theme, 'A', 50, 20)}
        {getBrindorLabel(theme)}
        <NotifFilterButton appliedFilterCount={3} size={17} />
        <Icon name="fall" size={28} color={theme.Error} />
      </View>
      <DashedLine color={theme.TextSecondary} />
      <View style={{ height: 120 }}>
        <Loader subText="Working it out" />
      </View>
      <BlurCard
        headerContent={<Text style={{ padding: 12 }}>Covered until March</Text>}
        mainContent={<Text style={[value, { padding: 12 }]}>₹5,00,000</Text>}
      />
    </>
  );
}
