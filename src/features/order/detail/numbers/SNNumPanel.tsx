import type { MasterOrderDetail } from '../../orderRecords';
import { NumberDialog } from './NumberDialog';
import { type OrderOfNumbers, saveNumbers } from './saveNumbers';

interface Props extends OrderOfNumbers {
  visible: boolean;
  onClose: () => void;
  /** The number that the line has: it is shown and can be copied. */
  snNum?: string;
  /** The line that it is for; without it, every line. */
  currSkuUuid?: string | null;
  masterOrderDetail: Partial<MasterOrderDetail>;
}

/** Records the one serial number of an order's line, or shows it. */
export function SNNumPanel({ visible, onClose, snNum = '', currSkuUuid, ...order }: Props) {
  const save = (number: string) =>
    saveNumbers(order, ({ skuUuid, sns }) => {
      const isMeant = !currSkuUuid || skuUuid === currSkuUuid;
      // What is saved stays, also when a colleague was faster.
      return { sns: isMeant && !sns?.[0] ? [number, ...(sns?.slice(1) ?? [])] : sns };
    });
  return <NumberDialog visible={visible} onClose={onClose} snNum={snNum} save={save} />;
}
