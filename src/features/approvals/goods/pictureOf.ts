import type { Pictured } from '../transfer/transferRecords';

/** Address of the picture of goods; empty where there is none. */
export const pictureOf = ({ addrPrefix, mainPic }: Pictured): string => (mainPic ? (addrPrefix ?? '') + mainPic : '');
