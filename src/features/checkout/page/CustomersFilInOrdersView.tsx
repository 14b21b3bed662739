/*
 * Shows the code that a customer scans to complete an order on their own phone, with a notice that
 * depends on the order type. The code comes from the store, and the store's fields for this page
 * are emptied when its route closes. Both ways back run through `onBack`, which forgets the
 * customer first and then picks a destination by the two routes underneath.
 */
import { Image, ScrollView, Text, View } from 'react-native';
import { tipIcon } from '#/components/images/orderCheckout';
import { Picture } from '#/components/images/Picture';
import { PageContainer } from '#/components/page/PageContainer';
import { makeStyles } from '#/components/styles';
import { forgetCustomer } from '#/features/session/customer';
import { t } from '#/i18n/i18n';
import { Actions, getCurrentRouteName, isRoute } from '#/shell/Actions';
import { AppLog } from '#/shell/log';
import { backToWork } from '#/shell/openHome';
import { dispatch, useSelect } from '#/shell/store';
import { useBackKey } from '#/shell/useBackKey';
import { useRouteClosed } from '#/shell/useRouteClosed';
import { pieceOrderTypes } from '../pieces/pieceRecords';

const TAG = 'CustomersFilInOrdersView';
/** Nobody but their customer can complete orders of pieces. */
const ofPieces: readonly number[] = Object.values(pieceOrderTypes);
/**
 * Pages that have done their work once the code shows. Going back to one of them would reopen a
 * finished sale, so `onBack` goes on to the next piece of work instead.
 */
const SETTLED_BY = ['OrderCheckout', 'OrderSettlement'];

/** The customer's part is done on the customer's phone: the next sale begins without them. */
function onBack(): void {
  // The reversed stack starts with this page, which `slice(1)` drops. Over home, 'ProductCart' and
  // 'OrderCheckout', `under` is 'OrderCheckout' and `below` is 'ProductCart'. The defaults cover a
  // stack that is too short.
  const [under = '', below = ''] = getCurrentRouteName().reverse().slice(1);
  // This comes before the branches, so whichever page appears next no longer finds the customer.
  forgetCustomer();
  if (under === 'orderVirtual' && below !== 'OrderCheckout') {
    AppLog.i(TAG, `popToWithRefresh  ${below}`);
    // The time makes the id differ from that of an earlier return, so the page can tell that it
    // has to load again.
    if (isRoute(below)) Actions.popToWithRefresh(below, { needReloadId: Date.now() });
  } else if (under === 'orderVirtual' || SETTLED_BY.includes(under)) {
    AppLog.i(TAG, under === 'orderVirtual' ? '返回首页' : '返回首页 2');
    backToWork();
  } else {
    AppLog.i(TAG, '返回上一页');
    Actions.pop();
  }
}

/** Shows the code by which a customer completes an order on their own phone. */
export default function CustomersFilInOrdersView({ orderType }: { orderType?: number | string }) {
  const s = useStyles();
  const miniQrcode = useSelect((state) => state.CustomersFilInOrders.miniQrcode);
  // The back key takes the same way as the button in the title, or the customer would stay in the
  // store.
  useBackKey(() => {
    onBack();
    return true;
  });
  // Without this the next order would show the previous code until its own arrives. The empty
  // string also keeps the image from being drawn.
  useRouteClosed(() => {
    dispatch({ type: 'CustomersFilInOrders/setMiniQrcode', miniQrcode: '' });
    dispatch({ type: 'CustomersFilInOrders/setTotalPrice', totalPrice: '' });
    dispatch({ type: 'CustomersFilInOrders/setTotalNum', totalNum: '' });
    dispatch({ type: 'CustomersFilInOrders/setProductData', productData: [] });
  });
  // `Number` lets '2' match 2. A missing type becomes NaN and gets the ordinary notice.
  const isOfPiece = ofPieces.includes(Number(orderType));
  return (
    <PageContainer title={t('customerFillInOrder')} leftFunc={onBack} style={s.bgColorGray}>
      <ScrollView contentContainerStyle={s.content}>
        <View style={s.notice}>
          <Picture source={tipIcon} size={16} />
          <Text style={[s.words, s.flex1]}>
            {t(isOfPiece ? 'virtualAssetPaymentInstructionPrototype' : 'virtualAssetPaymentInstruction')}
          </Text>
        </View>
        <View style={s.card}>
          {miniQrcode !== '' && (
            <Image accessibilityLabel={t('wechatScanInstruction')} source={{ uri: miniQrcode }} style={s.code} />
          )}
          <View style={s.label}>
            <Text style={s.words}>{t('wechatScanInstruction')}</Text>
          </View>
        </View>
      </ScrollView>
    </PageContainer>
  );
}

const useStyles = makeStyles((c) => ({
  content: { alignItems: 'center', gap: 24 },
  notice: {
    alignSelf: 'stretch',
    flexDirection: 'row',
    alignItems: 'center',
    gap: 8,
    paddingHorizontal: 12,
    paddingVertical: 8,
    backgroundColor: c.attentionTint,
  },
  words: { flexShrink: 1, fontSize: 14, lineHeight: 20, color: c.attentionText },
  card: { alignItems: 'center', gap: 16, padding: 24, borderRadius: 8, backgroundColor: c.card },
  // A code is read on white, in the dark theme too.
  code: { width: 240, height: 240, backgroundColor: 'white' },
  label: { paddingHorizontal: 12, paddingVertical: 8, borderRadius: 4, backgroundColor: c.attentionTint },
}));
