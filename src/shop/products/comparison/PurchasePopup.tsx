/*
 * Sells a tracker from a bottom sheet. The catalogue is read once on opening, so prices fetched
 * later don't reach a sheet that is already open. The choice of tracker decides which plans can be
 * chosen, and buying closes the sheet and leads to the checkout.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { CL, MC } from '../../../base/services';
import { getLabel } from '../../../store';
import { counted } from '../../../texts/counted';
import { price } from '../../../texts/units';
import { Text, VelmarButton } from '../../../ui/kit';
import { showBottomSheet } from '../../../ui/sheet';
import { type ThemePalette, Typography, useTheme } from '../../../ui/theme';
import { discounted } from '../../prices';
import { Choices } from '../Choices';
import { buyProduct, type Product, productName, readCatalogue } from '../catalogue';

/**
 * The sheet is opened and closed by this key, so both places must use the same one.
 */
const KEY = 'showPurchasePopup';

interface PurchasePopupProps {
  /**
   * The type demands at least one product, which lets the first choice be made without a check.
   */
  products: readonly [Product, ...Product[]];
  /** In per cent. */
  discount: number;
}

/** To choose a tracker and the length of its data plan. */
function PurchasePopup({ products, discount }: PurchasePopupProps) {
  const { styles } = useTheme(makeStyles);
  const [product, chooseProduct] = useState(products[0]);
  const { offers } = product;
  const [offer, chooseOffer] = useState(offers[0]);
  const choose = (chosen: Product) => {
    chooseProduct(chosen);
    // An offer belongs to its product. Without this, going from 24 months of one tracker to
    // another that has only 12 would buy the new tracker with the old plan and price.
    chooseOffer(chosen.offers[0]);
  };
  const buy = () => {
    MC.close(KEY);
    // Passes the offer with its full price; the discount is only worked out for the button.
    buyProduct(product, offer);
  };
  return (
    <View style={styles.body}>
      <Choices
        title={getLabel('SELECT_PRODUCT')}
        options={products}
        chosen={product}
        nameOf={productName}
        onChoose={choose}
      />
      {offers.length > 1 && (
        <Choices
          title={getLabel('SELECT_DATA_PLAN')}
          options={offers}
          chosen={offer}
          nameOf={({ plan }) => counted(plan.months, 'month')}
          onChoose={chooseOffer}
        />
      )}
      <VelmarButton onPress={buy}>
        <Text style={styles.buy}>
          {`${getLabel('BUY_NOW_AT_RS', price(discounted(offer.price, discount)))} `}
          <Text style={styles.before}>{price(offer.price)}</Text>
        </Text>
      </VelmarButton>
    </View>
  );
}

/** Shows what can be bought, unless nothing is known of it yet. */
export function showPurchasePopup(): void {
  const { products, discount } = readCatalogue();
  const [first, ...others] = products;
  // Returns before logging, so that only sheets that do open are counted. Taking the first product
  // out also proves to the compiler that the list isn't empty.
  if (!first) return;
  CL.logCustom(CL.analyticsEvents.button_click.exploreProducts_HomeDemo);
  showBottomSheet({
    body: { renderable: <PurchasePopup products={[first, ...others]} discount={discount} /> },
    butConfig: { mkey: KEY },
  });
}

const makeStyles = (theme: ThemePalette) =>
  StyleSheet.create({
    body: { gap: 20 },
    buy: { ...Typography.l, ...Typography.bold, textAlign: 'center', color: theme.TextInverted },
    before: { ...Typography.m, fontWeight: 'normal', textDecorationLine: 'line-through' },
  });
