/** The person and account to whom a staff member's commission goes, where the store has one on record. */
export const getPromotionInfo = async (): Promise<object | undefined> => undefined;
