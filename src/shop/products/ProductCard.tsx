/*
 * Shows a tracker on sale: an optional ribbon, a picture with name, price and badges, a choice of
 * data plans and a buy button. The card keeps only the id of the chosen plan and looks up the
 * offer on every render. That one offer feeds the price, the marked choice and the purchase, so
 * the amount shown belongs to what is bought.
 */
import { LinearGradient } from 'expo-linear-gradient';
import { useState } from 'react';
import { Image, StyleSheet, View } from 'react-native';
import { HW_TYPE } from '../../store/constants';
import { findLabel, getLabel } from '../../store/labels';
import { counted } from '../../texts/counted';
import { price } from '../../texts/units';
import { Button, Icon, Text } from '../../ui/kit';
import { card, good, type ThemePalette, Typography, useTheme } from '../../ui/theme';
import { Choices } from './Choices';
import { buyProduct, type Offer, type Product, productName } from './catalogue';
import { gradientOf, percentOff } from './rules';

/**
 * The const assertion keeps both strings as literal types, which lets label serve as a label key
 * and color as a key of the theme.
 */
const WIRED = { label: 'WIRED_DEVICE', color: 'WiredTypeBackground' } as const;
const WIRELESS = { label: 'WIRELESS_DEVICE', color: 'WirelessTypeBackground' } as const;
/**
 * Two hardware types share the wired badge. A type that is not listed here finds nothing, and its
 * card goes without a badge.
 */
const BADGES: Readonly<Record<number, typeof WIRED | typeof WIRELESS>> = {
  [HW_TYPE.TARVO_WIRED]: WIRED,
  [HW_TYPE.TARVO_WIRELESS]: WIRELESS,
  [HW_TYPE.TARVO_NIMBO]: WIRED,
};

/**
 * The label may be a key or plain text: findLabel is tried first, and what it does not know is
 * shown as it came. Without a colour of its own the text takes the inverted one, and the primary
 * colour is passed along with the gradient.
 */
function Ribbon({ label, color, gradient }: NonNullable<Product['header']>) {
  const { theme, styles } = useTheme(makeStyles);
  return (
    <LinearGradient
      colors={gradientOf(gradient, theme.Primary)}
      start={{ x: 0, y: 0 }}
      end={{ x: 1, y: 1 }}
      style={styles.ribbon}
    >
      <Text style={[styles.ribbonText, { color: color ?? theme.TextInverted }]}>
        {findLabel(label) ?? label}
      </Text>
    </LinearGradient>
  );
}

/**
 * The field price is renamed to amount, because price is already the function that formats it.
 */
function Price({ offer: { price: amount, maxPrice } }: { offer: Offer }) {
  const { styles, ...theme } = useTheme(makeStyles);
  // Without a maxPrice, or with one of 0, this is -1, which keeps the percentage away just as the
  // struck price stays away. Dividing by a missing price is avoided too.
  const off = maxPrice ? percentOff(amount, maxPrice) : -1;
  return (
    <View style={styles.row}>
      <Text style={styles.price}>{price(amount)}</Text>
      {!!maxPrice && (
        <Text style={styles.note}>
          {`${getLabel('MRP')}: `}
          <Text style={styles.struck}>{price(maxPrice)}</Text>
        </Text>
      )}
      {off >= 0 && (
        <Text style={[styles.off, { color: good(theme) }]}>
          {getLabel('PERCENT_OFF', `${off}%`)}
        </Text>
      )}
    </View>
  );
}

interface ProductCardProps {
  product: Product;
  /** The vehicle that it is for. */
  vid: number | undefined;
}

/** A tracker on sale, with the lengths of data plan that it comes with. */
export function ProductCard({ product, vid }: ProductCardProps) {
  const { theme, styles } = useTheme(makeStyles);
  const { offers, header, img, idealFor, footer } = product;
  // An id outlives a reload of the catalogue, whereas a stored offer would be an old object that
  // matches none of the new ones. It is undefined until the first choice, and then the first offer
  // applies.
  const [planId, choosePlan] = useState<number | string>();
  // A plan that is no longer sold gives way to the first.
  const offer = offers.find(({ plan }) => plan.idx === planId) ?? offers[0];
  // A product without a hardware type is looked up as 0.
  const badge = BADGES[product.hwtyp ?? 0];
  // The double negation before the length of idealFor matters: a bare 0 would be rendered, and
  // React Native accepts text only inside a Text. The names in idealFor serve as keys and so have
  // to differ. Plans are offered for choice only when there are at least two, as with one the card
  // already shows its price.
  return (
    <View>
      {header && <Ribbon {...header} />}
      <View style={styles.card}>
        <View style={styles.product}>
          <Image source={{ uri: img }} resizeMode="cover" style={styles.picture} />
          <View style={styles.content}>
            <View style={styles.row}>
              <Text accessibilityRole="header" style={styles.name}>
                {productName(product)}
              </Text>
              {badge && (
                <Text style={[styles.pill, { backgroundColor: theme[badge.color] }]}>
                  {getLabel(badge.label)}
                </Text>
              )}
            </View>
            <Price offer={offer} />
            {!!idealFor?.length && (
              <View style={styles.row}>
                <Text style={styles.note}>{`${getLabel('IDEAL_FOR')}:`}</Text>
                {idealFor.map((text) => (
                  <Text key={text} style={styles.pill}>
                    {text}
                  </Text>
                ))}
              </View>
            )}
            <View style={styles.row}>
              <Icon name="truckicon1" size={16} color={theme.TextSecondary} />
              <Text style={styles.note}>{getLabel('FREE_DELIVERY')}</Text>
            </View>
          </View>
        </View>
        {offers.length > 1 && (
          <Choices
            title={getLabel('SELECT_DATA_PLAN')}
            options={offers}
            chosen={offer}
            nameOf={({ plan }) => counted(plan.months, 'month')}
            onChoose={({ plan }) => choosePlan(plan.idx)}
          />
        )}
        {footer && <Text style={styles.footer}>{footer}</Text>}
        <Button
          title={getLabel('BUY_NOW')}
          accessibilityLabel={`${getLabel('BUY_NOW')}: ${productName(product)}`}
          onPress={() => buyProduct(product, offer, vid)}
          style={styles.button}
        />
      </View>
    </View>
  );
}

/**
 * Ribbon, Price and the card share these styles. The ribbon rounds only its upper corners, because
 * it sits directly on top of the card. The pill needs its hidden overflow for the background of a
 * Text to follow the rounded corners on iOS.
 */
const makeStyles = (theme: ThemePalette) =>
  StyleSheet.create({
    ribbon: {
      alignSelf: 'flex-start',
      minWidth: '33%',
      marginLeft: 16,
      paddingVertical: 6,
      paddingHorizontal: 12,
      borderTopLeftRadius: 8,
      borderTopRightRadius: 8,
    },
    ribbonText: { ...Typography.s, ...Typography.bold, textAlign: 'center' },
    card: { ...card(theme), gap: 16, boxShadow: `0 2px 8px ${theme.ShadowOverlay}` },
    product: { flexDirection: 'row', gap: 12 },
    picture: { width: '33%', height: 110, borderRadius: 8 },
    content: { flex: 1, gap: 8 },
    row: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', columnGap: 8, rowGap: 4 },
    name: { ...Typography.l, ...Typography.bold },
    pill: {
      ...Typography.s,
      paddingVertical: 2,
      paddingHorizontal: 8,
      borderRadius: 10,
      overflow: 'hidden',
      backgroundColor: theme.CardQuinary,
    },
    price: { ...Typography.xl, ...Typography.bold },
    note: { ...Typography.s, color: theme.TextSecondary },
    struck: { textDecorationLine: 'line-through' },
    off: { ...Typography.s, ...Typography.bold },
    footer: {
      ...Typography.s,
      paddingTop: 12,
      borderTopWidth: 1,
      borderTopColor: theme.BorderSeptenary,
      color: theme.TextSecondary,
    },
    button: { height: 48 },
  });
