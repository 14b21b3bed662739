/*
 * Shows what is chosen for an internal order, takes a remark, and files both as one application.
 * The cart is shared state, also changed by the panel that opens from here, while the remark
 * belongs to this page alone. Pressing submit hands the current cart and remark to `submit`, which
 * adds the user and the shop and leaves the sending to `fileGoods`.
 */
import ChevronRight from 'lucide-react-native/icons/chevron-right';
import { useState } from 'react';
import { ScrollView, Text, View } from 'react-native';
import { FootButton } from '#/components/button/FootButton';
import { KivTouchableOpacity } from '#/components/button/KivTouchableOpacity';
import { toast } from '#/components/dialog/KivToast';
import { RemarkBox } from '#/components/form/RemarkBox';
import { Picture } from '#/components/images/Picture';
import { PageContainer } from '#/components/page/PageContainer';
import { makeStyles, useColors } from '#/components/styles';
import { t } from '#/i18n/i18n';
import { getStore } from '#/shell/store';
import { isInputTextCorrect } from '#/shell/utils/texts';
import { fileGoods } from '../goods/fileGoods';
import { GoodsStrip } from '../goods/GoodsStrip';
import { withShop } from '../goods/withShop';
import { CartPanel } from './CartPanel';
import type { PlanLine } from './deliveryRecords';
import { saveApplyPoPlan } from './deliveryService';
import { orderLines, piecesOf } from './orderLines';
import { useOrder } from './useOrder';

/**
 * The box is held to this length; `submit` doesn't check it again.
 */
const LONGEST_REMARK = 100;

/** Sends the goods to the warehouse, and takes just these out of what is chosen. */
function submit(poPlanItems: readonly PlanLine[], remark: string): Promise<void> {
  // Read at the moment of submitting. This is no component, so it takes the state from the store
  // directly instead of through a hook.
  const { pin, tenantId } = getStore().getState().Common.userInfo;
  // `send` is a function, so nothing goes out until `fileGoods` calls it. The shop supplies both
  // the store and the warehouse: its `id` becomes `storeId`, its `siteId` becomes `whid`. The
  // remark loses its outer spaces, so one of blanks alone is sent as an empty reason.
  return fileGoods({
    send: () =>
      withShop(({ id: storeId, siteId: whid }) =>
        saveApplyPoPlan({
          planBy: pin,
          createBy: pin,
          reason: remark.trim(),
          tenantId,
          applyTitle: t('applyForInternalOrder'),
          submitUserType: '1',
          type: '1',
          poPlanType: '1',
          src: '10',
          poPlanItems,
          whid,
          storeId,
        }),
      ),
    routeKey: 'InternalDelivery',
    pages: ['InternalDeliveryApply', 'InternalDeliveryProducts', 'InternalDeliveryApplyDetail'],
    // Takes out the lines that were sent, not the whole cart: with A and B filed and C added
    // meanwhile, C stays for the next order.
    onFiled: () => orderLines.remove(poPlanItems),
  });
}

/** What is chosen for an order, to be looked over before it goes to the warehouse. */
export default function InternalDeliveryApplyDetailView() {
  const s = useStyles();
  const { text3 } = useColors();
  const { cart } = useOrder();
  // Goes with the page, unlike the cart; whoever leaves and comes back types it again.
  const [remarksValue, setRemarksValue] = useState('');
  const [cartModalVisible, setCartModalVisible] = useState(false);
  // The box shows `remarksValue`, so a text that isn't stored is undone: after "abc", a refused
  // "abc😀" leaves "abc" and a toast.
  const changeRemark = (text: string) => {
    // Empty text is let through before the check, so that the remark can always be cleared.
    if (!text || isInputTextCorrect(text)) setRemarksValue(text);
    else toast(t('noEmojisOrSpecialChars'));
  };
  // Deleting the last line in the panel also disables the submit button, so no empty order can be
  // sent from here.
  return (
    <PageContainer title={t('applyForInternalOrder')} hasBottomTabBar style={s.bgColorGray}>
      <ScrollView style={s.flex1} contentContainerStyle={s.page} keyboardShouldPersistTaps="handled">
        <View style={s.band}>
          <GoodsStrip lines={cart} total={piecesOf(cart)} />
          <KivTouchableOpacity
            aria-haspopup="dialog"
            isNeedTimeOut={false}
            style={s.more}
            onPress={() => setCartModalVisible(true)}
          >
            <Text style={s.fontSubtitle14}>{t('viewDetails')}</Text>
            <Picture source={ChevronRight} size={16} color={text3} />
          </KivTouchableOpacity>
        </View>
        <View style={s.band}>
          <Text role="heading" style={[s.fontTitle16, s.fontBold]}>
            {t('remark')}
          </Text>
          <RemarkBox
            label={t('remark')}
            placeholder={t('enterRemark')}
            maxLength={LONGEST_REMARK}
            value={remarksValue}
            onChange={changeRemark}
          />
        </View>
      </ScrollView>
      <FootButton title={t('submit')} disabled={!cart.length} onPress={() => submit(cart, remarksValue)} />
      <CartPanel visible={cartModalVisible} onClose={() => setCartModalVisible(false)} />
    </PageContainer>
  );
}

/**
 * The link to the details is 44 high for the finger, but its margins of -8 above and below let it
 * take only 28 of the band.
 */
const useStyles = makeStyles((c) => ({
  page: { width: '100%', maxWidth: 560, alignSelf: 'center', gap: 12, paddingBottom: 24 },
  band: { padding: 12, gap: 12, backgroundColor: c.card },
  more: {
    height: 44,
    marginVertical: -8,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'flex-end',
    gap: 4,
  },
}));
