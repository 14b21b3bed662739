/*
 * Shows how a submission ended and leads on to a list of orders. One prop switches the heading,
 * the advice, the button text and the list together, so they can't contradict each other. The
 * button and the back key take the same way out, because the pages below belong to a checkout that
 * is over.
 */
import CircleX from 'lucide-react-native/icons/circle-x';
import { useEffect } from 'react';
import { Text, View } from 'react-native';
import { KivTouchableOpacity } from '#/components/button/KivTouchableOpacity';
import { Picture } from '#/components/images/Picture';
import { PageContainer } from '#/components/page/PageContainer';
import { makeStyles, useColors } from '#/components/styles';
import { t } from '#/i18n/i18n';
import { KivLog } from '#/shell/log';
import { useBackKey } from '#/shell/useBackKey';
import { payBackMasterList, showQuotations } from './afterOrder';

const TAG = 'SubmitOrderResultView';

/** An order could not be sent on to payment. With `popPaymentGuide` it was: the customer pays a merchant. */
export default function SubmitOrderResultView({ popPaymentGuide }: { popPaymentGuide?: unknown }) {
  const s = useStyles();
  const colors = useColors();
  // The empty dependency list ties this entry in the log to mounting, not to later renders.
  useEffect(() => KivLog.i(TAG, '进入提交订单结果页'), []);
  // Any truthy popPaymentGuide leads to the submitted orders, anything else to the quotations.
  // Both calls put the list in place of the checkout and this page, and close the sale.
  function openList(): void {
    KivLog.i(TAG, 'replace订单列表页');
    if (popPaymentGuide) payBackMasterList();
    else showQuotations();
  }
  // The checkout below has made its order.
  useBackKey(() => {
    // The list has to be opened here, since true marks the key press as dealt with and no ordinary
    // step back follows.
    openList();
    return true;
  });
  // The left icon is hidden because it would be one more way back, beside the two that run
  // openList.
  return (
    <PageContainer hideLeftIcon title="" style={s.page}>
      <View style={s.news}>
        <Picture source={CircleX} size={96} color={colors.text3} />
        <Text role="heading" style={[s.fontTitle16, s.fontBold]}>
          {t(popPaymentGuide ? 'orderSubmittedSuccessfully' : 'orderSubmissionFailed')}
        </Text>
        <Text style={[s.fontTitle16, s.fontBold, s.textCenter]}>
          {t(popPaymentGuide ? 'popPaymentGuide' : 'pleaseReorder')}
        </Text>
      </View>
      <KivTouchableOpacity isNeedTimeOut={false} role="button" style={s.button} onPress={openList}>
        <Text style={s.fontRed16}>{t(popPaymentGuide ? 'viewOrder' : 'reorder')}</Text>
      </KivTouchableOpacity>
    </PageContainer>
  );
}

const useStyles = makeStyles((c) => ({
  page: { alignItems: 'center', backgroundColor: c.card },
  news: { alignItems: 'center', gap: 12, marginTop: 100, paddingHorizontal: 24 },
  button: {
    minWidth: 160,
    height: 44,
    alignItems: 'center',
    justifyContent: 'center',
    marginTop: 100,
    paddingHorizontal: 24,
    borderWidth: 1,
    borderColor: c.action,
    borderRadius: 4,
  },
}));
