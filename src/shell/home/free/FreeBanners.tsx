import { LinearGradient } from 'expo-linear-gradient';
import { type ReactNode, useReducer } from 'react';
import { StyleSheet, useWindowDimensions, View } from 'react-native';
import { useEvents } from '../../../base/bus';
import { CL } from '../../../base/services';
import { getLabel, type Values } from '../../../store';
import { Icon, Text, TouchableScale } from '../../../ui/kit';
import { openPage } from '../../../ui/navigation';
import { Pager } from '../../../ui/pager';
import { AllTrackers, WiredTracker } from '../../../ui/pictures';
import { type ThemePalette, Typography, useTheme } from '../../../ui/theme';
import { Users } from '../../../users';
import { activateTracker, lacksTracker } from '../cards/InstallDeviceCard';
import { getBannerWidth } from '../offers/rules';

const MARGIN = 4;

interface PurchaseCardProps {
  picture: ReactNode;
  title: string;
  action: string;
  onPress: () => void;
}

function PurchaseCard({ picture, title, action, onPress }: PurchaseCardProps) {
  const { theme, styles } = useTheme(makeStyles);
  const width = getBannerWidth(useWindowDimensions().width);
  return (
    <TouchableScale
      disableBg
      activeScale={0.99}
      onPress={onPress}
      style={[styles.banner, { width }]}
    >
      <LinearGradient
        colors={[theme.VelmarBackground1, theme.VelmarBackground2]}
        start={{ x: 0, y: 0 }}
        end={{ x: 1, y: 0.6 }}
        style={styles.content}
      >
        <View style={styles.picture}>{picture}</View>
        <View style={styles.texts}>
          <Text style={styles.text}>{title}</Text>
          <Text style={[styles.text, { color: theme.Primary }]}>{action}</Text>
        </View>
        <View style={styles.arrow}>
          <Icon name="arrbigright" size={8} color={theme.TextPrimary} />
        </View>
      </LinearGradient>
    </TouchableScale>
  );
}

/** For whoever has no tracker in the vehicle yet: to fit one, or to buy one. */
export function FreeBanners({ vehicle }: { vehicle: Values<'Bikes'> }) {
  const width = getBannerWidth(useWindowDimensions().width);
  const [, redraw] = useReducer((count: number) => count + 1, 0);
  useEvents({ DEMO_RESOURCES_FETCHED: redraw });
  if (!lacksTracker(vehicle)) return null;
  const discount = Users.instance.demoFeaturesRcrs?.discount;
  const { freeHomeCard_activate, freeHomeCard_purchase } = CL.analyticsEvents.button_click;
  return (
    <Pager
      step={width + 2 * MARGIN}
      inset={12}
      isTurning={false}
      pages={[
        <PurchaseCard
          key="activate"
          picture={<WiredTracker width={80} height={60} />}
          title={getLabel('IS_DEVICE_RECEIVED')}
          action={getLabel('ACTIVATE_NOW')}
          onPress={() => {
            CL.logCustom(freeHomeCard_activate);
            activateTracker(vehicle);
          }}
        />,
        <PurchaseCard
          key="buy"
          picture={<AllTrackers width={80} height={60} />}
          title={
            discount ? getLabel('PERCENT_OFF_BUY_APP', `${discount}%`) : getLabel('GUARD_VEHICLE')
          }
          action={getLabel('EXPLORE_EXCLUSIVE_DEAL')}
          onPress={() => {
            CL.logCustom(freeHomeCard_purchase);
            openPage('ProductsStack');
          }}
        />,
      ]}
    />
  );
}

const makeStyles = (theme: ThemePalette) =>
  StyleSheet.create({
    banner: { marginHorizontal: MARGIN, borderRadius: 12, overflow: 'hidden' },
    content: { flexDirection: 'row', alignItems: 'center', minHeight: 70, paddingRight: 14 },
    picture: { width: 80, alignItems: 'center' },
    texts: { flex: 1, gap: 2, paddingVertical: 8, paddingHorizontal: 16 },
    text: { ...Typography.s, ...Typography.medium, color: theme.TextPrimary },
    arrow: {
      width: 20,
      height: 20,
      alignItems: 'center',
      justifyContent: 'center',
      borderRadius: 10,
      backgroundColor: theme.Background,
    },
  });
