/** Starts the affiliate tracker, which tells who brought a customer. */
export async function initUnionConfig(): Promise<void> {}

/** Registers that a customer came by an affiliate's link. */
export async function generateUnpl(_: { url: string }): Promise<unknown> {
  return null;
}
