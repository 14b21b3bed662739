/*
 * A popup for the remark of an order, with a counter and, for some tenants, a scan button. Typed
 * text reaches the local draft through RemarkField and its rules; scanned text is appended to the
 * same draft when the scan page reports it. Confirming gives the draft to `onSubmit` and then
 * closes, while closing alone leaves it unsent.
 */
import { useState } from 'react';
import { ScrollView, Text, View } from 'react-native';
import { KivTouchableOpacity } from '#/components/button/KivTouchableOpacity';
import { scanRedIcon } from '#/components/images/orderCheckout';
import { Picture } from '#/components/images/Picture';
import { PopupFrame } from '#/components/sheet/PopupFrame';
import { makeStyles } from '#/components/styles';
import { isOrderRemarkScanCodeVisibleByTenant } from '#/features/order/orderTenant';
import { t } from '#/i18n/i18n';
import { Actions } from '#/shell/Actions';
import { Global } from '#/shell/Global';
import { dispatch } from '#/shell/store';
import { usePopupStyles } from '../../styleSheet';
import { RemarkField } from './RemarkField';
import { DEFAULT_MAX, type TextRules } from './remark';

export interface OrderRemarksPopupProps extends Partial<TextRules> {
  remarks?: string;
  title?: string;
  onSubmit?: (remarks: string) => void;
  onHide?: () => void;
}

/** The free remark of an order, typed or scanned. */
export function OrderRemarksPopup({ checkRule, onSubmit, onHide, ...start }: OrderRemarksPopupProps) {
  const s = useStyles();
  const { actions } = usePopupStyles();
  const [title] = useState(start.title || t('remark'));
  // A limit of 0 or none becomes DEFAULT_MAX, so the counter and the cut below have a usable
  // number.
  const [max] = useState(start.max || DEFAULT_MAX);
  const [remarks, setRemarks] = useState(start.remarks ?? '');
  // The result arrives long after the press, so it is added to the text of that moment and not to
  // the one this render saw. What exceeds the limit is cut off at the end: with 95 characters of
  // 100 taken, a scan of 10 adds its first 5.
  const handleScanCode = () => scan((data) => setRemarks((text) => (text + data).slice(0, max)));
  // Nothing happens without `onSubmit`, not even closing. Otherwise the remark is handed over
  // before the popup goes.
  const submit = () => {
    if (!onSubmit) return;
    onSubmit(remarks);
    onHide?.();
  };
  return (
    <PopupFrame isNarrow title={title} onHide={onHide} onConfirm={submit} bodyStyle={actions}>
      <ScrollView automaticallyAdjustKeyboardInsets keyboardShouldPersistTaps="handled" style={s.flex1}>
        <View style={s.card}>
          <View style={s.content}>
            <View style={s.head}>
              <Text style={[s.fontTitle16, s.fontBold]}>{title}</Text>
              {isOrderRemarkScanCodeVisibleByTenant() && (
                <KivTouchableOpacity timeOut={1000} style={s.scan} onPress={handleScanCode}>
                  <Picture source={scanRedIcon} size={20} />
                  <Text style={s.fontRed16}>{t('scanCode')}</Text>
                </KivTouchableOpacity>
              )}
            </View>
            <RemarkField
              aria-label={title}
              placeholder={t('enterRemarks')}
              value={remarks}
              rules={{ max, checkRule }}
              onChangeText={setRemarks}
            />
            <Text style={s.counter}>
              <Text style={s.fontRed14}>{remarks.length}</Text>
              {` / ${max}`}
            </Text>
          </View>
        </View>
      </ScrollView>
    </PopupFrame>
  );
}

/** A terminal has a scan page of its own, which closes by itself: what lies behind it is still the checkout. */
const leaveScanPage = () => {
  if (!Global.isPosDevice) Actions.pop();
};

/**
 * Opens the scan page and returns at once; the outcome comes through one of the two callbacks. A
 * code goes to `onData` before the page is left, and going back only leaves it.
 */
function scan(onData: (data: string) => void): void {
  void dispatch({
    type: 'Common/toScanPage',
    payload: { useScanPageV2: true, returnV1ScanResult: true, autoCloseNativeScanPage: true },
    scanCallback: ({ data }) => {
      // An empty result changes neither the remark nor the page.
      if (!data) return;
      onData(data);
      leaveScanPage();
    },
    backCallback: leaveScanPage,
  });
}

const useStyles = makeStyles((c) => ({
  card: { minHeight: 230, backgroundColor: c.card },
  content: { width: '100%', maxWidth: 560, alignSelf: 'center', padding: 12 },
  head: { minHeight: 44, flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between' },
  scan: { height: 44, flexDirection: 'row', alignItems: 'center', gap: 4 },
  counter: { marginTop: 8, fontSize: 14, lineHeight: 20, textAlign: 'right', color: c.text2 },
}));
