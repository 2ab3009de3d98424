/** What comes off a price, in whole rupees; a half goes up. */
export const discountOn = (price: number, percent: number): number =>
  Math.round((percent / 100) * price);

/** What is left to pay: everywhere the same, also where no discount is written beside it. */
export const discounted = (price: number, percent: number): number =>
  price - discountOn(price, percent);
