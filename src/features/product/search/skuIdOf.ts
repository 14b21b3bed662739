/** The sku code in the address that a price tag stands for; empty where it has none. */
export const skuIdOf = (address: unknown): string =>
  (typeof address === 'string' && /(?:^|[?&])skuId=([^&#]*)/.exec(address)?.[1]) || '';
