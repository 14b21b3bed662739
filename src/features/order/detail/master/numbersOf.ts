import { imageTypeEnum } from '../../enums';
import type { MasterOrderDetail, MasterOrderLine } from '../../orderRecords';

const asksFor = ({ imageUploadInfos }: MasterOrderDetail, wanted: number) =>
  imageUploadInfos?.some(({ type, imageUploadBtnShowFlag }) => type === wanted && imageUploadBtnShowFlag) ?? false;

/** The order wants a photo of its goods' serial number. */
const wantsNumberPhoto = (order: MasterOrderDetail): boolean => asksFor(order, imageTypeEnum.SHANTOU_SUBSIDY_SN);

export type NumbersPanel = 'line' | 'single' | 'scanned';

/** Where the serial numbers of a line are entered. The dialog that scans them writes into every line. */
export function numbersPanelOf(order: MasterOrderDetail, line: MasterOrderLine): NumbersPanel {
  if (line.serialNumberInput || line.externalSnFlag) return 'line';
  const isAlone = order.customerOrderSubs?.length === 1;
  return isAlone && asksFor(order, imageTypeEnum.BEIJING_3C_ACTIVATION) ? 'scanned' : 'single';
}

/** Whether a line has serial numbers, or is to have some. */
export const isNumbered = (order: MasterOrderDetail, line: MasterOrderLine): boolean =>
  Boolean(line.serialNumberInput || line.externalSnFlag || line.sns?.[0]) ||
  wantsNumberPhoto(order) ||
  asksFor(order, imageTypeEnum.BEIJING_3C_ACTIVATION);
