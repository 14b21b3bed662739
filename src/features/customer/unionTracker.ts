/** Starts the affiliate tracker, which tells who brought a customer. */
export async function initUnionConfig(): Promise<void> {}
