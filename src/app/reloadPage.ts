/** A device has its scripts at hand: there is nothing that a new start would fetch. See `reloadPage.web.ts`. */
export const reloadPage = async (): Promise<boolean> => false;

export const reloadHelps = async (): Promise<boolean> => false;
