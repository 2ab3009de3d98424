/*
 * Shows the order before it is paid: the product, the delivery address and the amounts. It decides
 * nothing about the payment itself; the stage comes from the parent, and pressing the button is
 * logged and handed back to it. The prices are worked out anew at each draw from the plan's full
 * price and the discount kept by the users' manager.
 */
import { Image, StyleSheet, View } from 'react-native';
import { CL } from '../../base/services';
import { PayButton, type PaymentStage } from '../../payments';
import { getLabel } from '../../store';
import { price } from '../../texts/units';
import { Text } from '../../ui/kit';
import { useBackKey } from '../../ui/overlay';
import { type ThemePalette, Typography, useTheme } from '../../ui/theme';
import { type DeliveryAddress, Users } from '../../users';
import { discounted, discountOn } from '../prices';
import { addressText, itemText, type PlanDetails } from './rules';

interface CheckoutSummaryProps {
  planDetails: PlanDetails;
  checkoutAddress: DeliveryAddress;
  /**
   * Drives the pay button and, once it is paid, the line that says the order is on its way.
   */
  stage: PaymentStage;
  onProceed: () => void;
  /**
   * Leads back to the choice of address; the back key is the only thing here that calls it.
   */
  goBack: () => void;
}

function HorizontalRule() {
  const { theme } = useTheme();
  return <View style={{ height: 1, backgroundColor: theme.BorderPrimary }} />;
}

/** What is bought, where it goes and what it costs. */
export function CheckoutSummary({
  planDetails,
  checkoutAddress,
  stage,
  onProceed,
  goBack,
}: CheckoutSummaryProps) {
  const { styles } = useTheme(makeStyles);
  // The step is state of the page and not a page of its own, so the back key has to be caught here
  // to return to the addresses. True reports the press as handled, which keeps it from leaving the
  // checkout as well.
  useBackKey(() => {
    goBack();
    return true;
  });
  const full = planDetails.price;
  // A discount that is missing or not a number becomes NaN and then 0, so the full price is shown
  // rather than NaN. A text such as "10" counts as 10.
  const percent = Number(Users.instance.demoFeaturesRcrs.discount) || 0;
  // Pairs of label and finished text, in the order of the rows. The label serves as the row's key
  // too, so no two may be the same. Delivery is a fixed 0 and isn't part of the total below, which
  // is computed from the full price and the percentage alone; a real charge would have to be added
  // in both places.
  const amounts = [
    [getLabel('Item'), price(full)],
    [getLabel('Delivery_Charge'), price(0)],
    [getLabel('DISCOUNT'), `- ${price(discountOn(full, percent))}`],
  ];
  // Logs before handing over, so the press is recorded whatever becomes of the payment.
  const proceed = () => {
    CL.logCustom(CL.analyticsEvents.button_click.proceedForPayment_CheckoutSummary);
    onProceed();
  };
  return (
    <View style={styles.page}>
      <Text accessibilityRole="header" style={styles.heading}>
        {getLabel('ORDER_PKG')}
      </Text>
      <View style={styles.product}>
        {planDetails.productImagesUrl && (
          <Image
            source={{ uri: planDetails.productImagesUrl }}
            resizeMode="contain"
            style={styles.picture}
          />
        )}
        <View style={styles.item}>
          <Text style={Typography.m}>{itemText(planDetails)}</Text>
          <Text style={styles.price}>{price(full)}</Text>
        </View>
      </View>
      <View style={styles.block}>
        <Text style={styles.heading}>{getLabel('Shipping_Add')}</Text>
        <Text style={Typography.m}>{`${checkoutAddress.name} - ${checkoutAddress.mobile}`}</Text>
        <Text style={styles.address}>{addressText(checkoutAddress)}</Text>
      </View>
      <HorizontalRule />
      <View style={styles.block}>
        {amounts.map(([name, amount]) => (
          <View key={name} style={styles.row}>
            <Text style={styles.name}>{`${name} : `}</Text>
            <Text style={styles.amount}>{amount}</Text>
          </View>
        ))}
      </View>
      <HorizontalRule />
      <View style={styles.row}>
        <Text style={styles.total}>{`${getLabel('Grand_Total')} : `}</Text>
        <Text style={styles.total}>{price(discounted(full, percent))}</Text>
      </View>
      <HorizontalRule />
      {stage === 'paid' && (
        <Text accessibilityLiveRegion="polite" style={styles.paid}>
          {getLabel('ORDER_ON_ITS_WAY')}
        </Text>
      )}
      <PayButton
        stage={stage}
        title={getLabel('Proceed').toUpperCase()}
        onPress={proceed}
        style={styles.button}
      />
    </View>
  );
}

/**
 * The picture may shrink below its 160 on a narrow screen, while the texts beside it take the room
 * that is left.
 */
const makeStyles = (theme: ThemePalette) =>
  StyleSheet.create({
    page: { gap: 16 },
    heading: { ...Typography.l, ...Typography.bold },
    product: { flexDirection: 'row', alignItems: 'center', gap: 12 },
    picture: {
      flexShrink: 1,
      width: 160,
      height: 96,
      borderWidth: 1,
      borderRadius: 8,
      borderColor: theme.Primary,
    },
    item: { flex: 1, gap: 4 },
    price: { ...Typography.l, ...Typography.bold },
    block: { gap: 8 },
    address: { ...Typography.m, color: theme.TextSecondary },
    row: { flexDirection: 'row', justifyContent: 'space-between' },
    name: { ...Typography.m, color: theme.TextSecondary },
    amount: { ...Typography.m, ...Typography.bold },
    total: { ...Typography.l, ...Typography.bold },
    paid: { ...Typography.m, textAlign: 'center' },
    button: { height: 48 },
  });
