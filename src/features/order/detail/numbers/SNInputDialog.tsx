import { t } from '#/i18n/i18n';
import { Actions } from '#/shell/Actions';
import { Global } from '#/shell/Global';
import type { Dispatch } from '#/shell/store';
import { editTypeEnum } from '../../enums';
import type { MasterOrderDetail, MasterOrderLine } from '../../orderRecords';
import { NumberDialog } from './NumberDialog';

type Order = Pick<MasterOrderDetail, 'orderId' | 'customerOrderSubs'>;

interface SNInputDialogProps {
  visible: boolean;
  onClose: () => void;
  /** A number that is recorded already: it is shown and can be copied. */
  snNum?: string;
  /** Loads the detail again, after the number is saved. */
  refreshFunc?: () => void;
  dispatch: Dispatch;
  masterOrderInfo: Order;
  /** Hides the dialog while a code is scanned, and shows it again. */
  changeDialog: (visible: boolean) => void;
}

/** The number takes the place of each line's first one. */
const skuItemsOf = ({ customerOrderSubs }: Order, sn: string) =>
  (customerOrderSubs ?? []).map(({ skuId, skuUuid, sns }: MasterOrderLine) => ({
    skuId,
    skuUuid,
    sns: [sn, ...(sns?.slice(1) ?? [])],
  }));

/** A terminal's scan page closes by itself: what lies behind it is still the order. */
const leaveScanPage = () => {
  if (!Global.isPosDevice) Actions.pop();
};

/** Records the serial number of an order's goods, or shows it. */
export function SNInputDialog({ visible, onClose, snNum = '', dispatch, changeDialog, ...props }: SNInputDialogProps) {
  const save = async (sn: string) => {
    await dispatch({
      type: 'OrderManage/submitShippingInfo',
      params: {
        orderId: props.masterOrderInfo.orderId,
        editType: editTypeEnum.BEIJING_SUBSIDY_SN,
        skuItems: skuItemsOf(props.masterOrderInfo, sn),
      },
      callBack: () => props.refreshFunc?.(),
    });
    return true;
  };
  const scan = (take: (sn: string) => void) => {
    const goBack = () => {
      leaveScanPage();
      changeDialog(true);
    };
    // A terminal's scan page covers the dialog, and says nothing when it closes without a code.
    if (!Global.isPosDevice) changeDialog(false);
    void dispatch({
      type: 'Common/toScanPage',
      payload: {
        useScanPageV2: true,
        returnV1ScanResult: true,
        tipText: t('scanSnCode'),
        placeholderText: t('enterSnCode'),
      },
      scanCallback: ({ data }) => {
        if (!data) return;
        goBack();
        take(data);
      },
      backCallback: goBack,
    });
  };
  return <NumberDialog visible={visible} onClose={onClose} snNum={snNum} onScan={scan} save={save} />;
}
