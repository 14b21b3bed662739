import { useState } from 'react';
import { Text } from 'react-native';
import { copyToClipboard } from '#/components/common/copyToClipboard';
import { KivDialog } from '#/components/common/KivDialog';
import { useColors, useCommonStyles } from '#/components/common/styles';
import { t } from '#/i18n/i18n';
import { Actions } from '#/shell/Actions';
import { Global } from '#/shell/Global';
import type { Dispatch } from '#/shell/store';
import { oneAtATime } from '#/shell/useAlone';
import { editTypeEnum } from '../../enums';
import type { MasterOrderDetail, MasterOrderLine } from '../../records';
import { SNField } from './SNField';

type Order = Pick<MasterOrderDetail, 'orderId' | 'customerOrderSubs'>;

export interface SNInputDialogProps {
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

/** One number is saved at a time, whichever dialog asks. */
const alone = oneAtATime();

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
  const s = useCommonStyles();
  const { off } = useColors();
  const [text, setText] = useState('');
  const close = () => {
    onClose();
    setText('');
  };
  const copy = () => {
    copyToClipboard(snNum);
    close();
  };
  const save = async () => {
    await dispatch({
      type: 'OrderManage/submitShippingInfo',
      params: {
        orderId: props.masterOrderInfo.orderId,
        editType: editTypeEnum.BEIJING_SUBSIDY_SN,
        skuItems: skuItemsOf(props.masterOrderInfo, text),
      },
      callBack: () => props.refreshFunc?.(),
    });
    close();
  };
  const scan = () => {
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
        setText(data);
      },
      backCallback: goBack,
    });
  };
  const isReady = Boolean(snNum || text);
  return (
    <KivDialog
      show={visible}
      onFocusUp
      overlayClickable
      showCloseIcon
      titleText={t('enterSNNum')}
      contentElement={
        snNum ? (
          <Text selectable style={[s.fontTitle16, s.textCenter]}>
            {snNum}
          </Text>
        ) : (
          <SNField text={text} onChange={setText} onScan={scan} />
        )
      }
      confirmText={t(snNum ? 'copySNNum' : 'confirm')}
      confirmBoxStyle={!isReady && { backgroundColor: off }}
      onClose={close}
      onConfirm={snNum ? copy : () => void (text && alone(save))}
    />
  );
}
