/*
 * Shows a recorded serial number for copying, or takes a new one by typing or scanning and saves
 * it on the lines of an order. The typed text is the dialog's own state, while its visibility
 * belongs to the caller, who is told through onClose and changeDialog. Saving goes through
 * dispatch under a lock that lies in the module, so it outlasts the dialog that took it.
 */
import { useState } from 'react';
import { Text, TextInput, View } from 'react-native';
import { KivDialog } from '#/components/common/KivDialog';
import { KivTouchableOpacity } from '#/components/common/KivTouchableOpacity';
import { Picture } from '#/components/common/Picture';
import { makeStyles, useColors } from '#/components/common/styles';
import { scanIcon, tipIcon } from '#/components/images/orderCheckout';
import { t } from '#/i18n/i18n';
import { Actions } from '#/shell/Actions';
import { Global } from '#/shell/Global';
import type { Dispatch } from '#/shell/store';
import { copyToClipboard } from '../copyToClipboard';
import { editTypeEnum } from '../enums';
import type { MasterOrderDetail, MasterOrderLine } from '../records';

/**
 * Just what a save reads, so a caller can pass less than a whole order detail.
 */
type Order = Pick<MasterOrderDetail, 'orderId' | 'customerOrderSubs'>;

export interface SNInputDialogProps {
  visible: boolean;
  /**
   * The caller has to set visible to false here, as the dialog only passes visible on.
   */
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
let isSaving = false;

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
  const s = useStyles();
  const [text, setText] = useState('');
  // The text is cleared too, because the component can stay mounted while hidden and would show
  // the old number when it opens again.
  const close = () => {
    onClose();
    setText('');
  };
  const copy = () => {
    copyToClipboard(snNum);
    close();
  };
  const save = () => {
    // An empty text returns before the lock is taken, so the dialog stays open and a later press
    // still works. The text is not trimmed: " X" is saved as " X".
    if (!text || isSaving) return;
    // Set before the dispatch, so a second quick press finds it. React state would change only
    // with the next render and would be lost with the component.
    isSaving = true;
    void dispatch({
      type: 'OrderManage/submitShippingInfo',
      params: {
        orderId: props.masterOrderInfo.orderId,
        editType: editTypeEnum.BEIJING_SUBSIDY_SN,
        skuItems: skuItemsOf(props.masterOrderInfo, text),
      },
      callBack: () => props.refreshFunc?.(),
      // Runs after a failed save as well as a good one, unlike callBack. The lock must be released
      // here, or no dialog could save again.
      finishCallback: () => {
        isSaving = false;
        close();
      },
    });
  };
  const scan = () => {
    // Shared by a finished scan and by the back callback. Going back brings no data, so a text
    // typed earlier stays.
    const goBack = () => {
      leaveScanPage();
      changeDialog(true);
    };
    // The caller must hide the dialog through visible and not unmount it, since the scanned number
    // is put in this component's state later.
    changeDialog(false);
    void dispatch({
      type: 'Common/toScanPage',
      payload: {
        useScanPageV2: true,
        returnV1ScanResult: true,
        tipText: t('scanSnCode'),
        placeholderText: t('enterSnCode'),
      },
      scanCallback: ({ data }) => {
        // A result without data changes nothing: the scan page stays open and the dialog stays
        // hidden.
        if (!data) return;
        goBack();
        setText(data);
      },
      backCallback: goBack,
    });
  };
  // Changes only the look of the confirm button, which still calls save when it is grey; save
  // itself turns an empty text away.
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
          <Entry text={text} onChange={setText} onScan={scan} />
        )
      }
      confirmText={t(snNum ? 'copySNNum' : 'confirm')}
      confirmBoxStyle={!isReady && s.notReady}
      onClose={close}
      onConfirm={snNum ? copy : save}
    />
  );
}

interface EntryProps {
  text: string;
  onChange: (text: string) => void;
  onScan: () => void;
}

/**
 * The field holds no text of its own: a change goes up to the dialog and comes back as text, so a
 * scanned number appears just as a typed one does. Capitals and corrections by the keyboard are
 * off, as they would alter the number.
 */
function Entry({ text, onChange, onScan }: EntryProps) {
  const s = useStyles();
  const colors = useColors();
  return (
    <View style={s.flex1}>
      <View style={s.field}>
        <TextInput
          aria-label={t('pleaseInputSNNum')}
          placeholder={t('pleaseInputSNNum')}
          placeholderTextColor={colors.text2}
          autoCapitalize="none"
          autoCorrect={false}
          value={text}
          style={s.input}
          onChangeText={onChange}
        />
        <KivTouchableOpacity aria-label={t('scan')} timeOut={1000} style={s.scan} onPress={onScan}>
          <Picture source={scanIcon} size={20} />
        </KivTouchableOpacity>
      </View>
      <View style={s.warning}>
        <Picture source={tipIcon} size={16} />
        <Text style={s.warningWord}>{t('snNumberCannotModifiedPleaseCheckCarefully')}</Text>
      </View>
    </View>
  );
}

/**
 * The input's minWidth of 0 lets it shrink in a narrow dialog, so the scan button keeps its 44 by
 * 44.
 */
const useStyles = makeStyles((c) => ({
  notReady: { backgroundColor: '#cccccc' },
  field: { height: 44, flexDirection: 'row', borderRadius: 4, backgroundColor: c.field },
  input: { flex: 1, minWidth: 0, paddingLeft: 12, fontSize: 16, color: c.text, outlineWidth: 0 },
  scan: { width: 44, height: 44, alignItems: 'center', justifyContent: 'center' },
  warning: { marginTop: 12, flexDirection: 'row', gap: 4 },
  warningWord: { flex: 1, fontSize: 12, lineHeight: 18, color: c.attentionText },
}));
