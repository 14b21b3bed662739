/*
 * Turns the pressed line of an order into at most one open panel for its serial numbers.
 * currSkuUuid is looked up among customerOrderSubs, and numbersPanelOf then names the panel for
 * the line found. All three components stay mounted and differ in their visible flag, so closing
 * is up to the parent, which clears currSkuUuid through onClose.
 */
import { dispatch, useSelect } from '#/shell/store';
import type { MasterOrderDetail } from '../../orderRecords';
import { SkuLevelSNPanel } from '../numbers/SkuLevelSNPanel';
import { SNInputDialog } from '../numbers/SNInputDialog';
import { SNNumPanel } from '../numbers/SNNumPanel';
import { type NumbersPanel, numbersPanelOf } from './numbersOf';

interface Props {
  order: MasterOrderDetail;
  /** The line that was pressed; none while nothing is open. */
  currSkuUuid?: string | null;
  /** Another page is above, and asks for the number. */
  isHidden: boolean;
  hide: (isHidden: boolean) => void;
  onClose: () => void;
  queryMasterOrderDetail: () => Promise<MasterOrderDetail | undefined>;
}

/** Where the serial numbers of a line are entered and shown. */
export function NumberPanels({ order, currSkuUuid, isHidden, hide, onClose, queryMasterOrderDetail }: Props) {
  const commonModelStyles = useSelect((state) => state.commonModelStyles);
  const line = currSkuUuid ? order.customerOrderSubs?.find(({ skuUuid }) => skuUuid === currSkuUuid) : undefined;
  // Without a matching line all three panels stay closed, even when currSkuUuid is set but the
  // order no longer has that line. A line with serialNumberInput gives 'line', so only
  // SkuLevelSNPanel shows.
  const isOpen = (panel: NumbersPanel) => line !== undefined && numbersPanelOf(order, line) === panel;
  const shared = { onClose, dispatch, queryMasterOrderDetail, currSkuUuid, masterOrderDetail: order };
  // Only the first serial number is handed on; it is undefined when sns is missing or empty.
  const snNum = line?.sns?.[0];
  return (
    <>
      <SkuLevelSNPanel {...shared} visible={isOpen('line')} commonModelStyles={commonModelStyles} />
      <SNNumPanel {...shared} visible={isOpen('single')} snNum={snNum} />
      <SNInputDialog
        visible={isOpen('scanned') && !isHidden}
        onClose={onClose}
        snNum={snNum}
        dispatch={dispatch}
        masterOrderInfo={order}
        refreshFunc={() => void queryMasterOrderDetail()}
        changeDialog={(isVisible) => hide(!isVisible)}
      />
    </>
  );
}
