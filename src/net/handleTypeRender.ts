/** The checkout's `skuType` for the sku type of a store system's settlement. */
export function handleTypeRender(type: number): number {
  if (type === 1) return 3;
  return type === 2 || type === 4 ? 1 : type;
}
