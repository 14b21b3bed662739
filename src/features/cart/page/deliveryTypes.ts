/** The ways in which goods reach the customer, in the order in which they are offered. */
export const deliveryTexts = [
  { code: 0, text: 'pickUpInStore' },
  { code: 1, text: 'deliveryToHome' },
] as const;
