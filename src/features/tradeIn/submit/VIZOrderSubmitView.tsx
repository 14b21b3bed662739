/*
 * Completes an order from elsewhere with its customer and, if one was chosen, a subsidy. Order and
 * subsidy are read from the oldToNew state, the customer comes from useOrderCustomer, and submit
 * joins them into one record for the VIZOrderSubmit effect.
 */
import { View } from 'react-native';
import { toast } from '#/components/dialog/KivToast';
import { ChoiceRow } from '#/components/form/FormRow';
import { useCommonStyles } from '#/components/styles';
import { t } from '#/i18n/i18n';
import { Actions } from '#/shell/Actions';
import { dispatch, useSelect } from '#/shell/store';
import { useRouteClosed } from '#/shell/useRouteClosed';
import { CustomerRow, OrderForm } from './OrderForm';
import { ProductBand } from './ProductBand';
import { useOrderCustomer } from './useOrderCustomer';

const TIME = 3000;

/** Says for whom an order from elsewhere is, and which subsidy they get. */
export default function VIZOrderSubmitView() {
  const s = useCommonStyles();
  const { VIZOrderDetail: order, chosenActivity, activityName } = useSelect((state) => state.oldToNew);
  // No callback is given, unlike on the page for collecting, as there are no contact fields to
  // empty here.
  const { customer, authorize } = useOrderCustomer();
  useRouteClosed(() => dispatch({ type: 'oldToNew/setOrderInit' }));

  function submit(): unknown {
    // The mobile is the one thing required. A subsidy is not: without a choice chosenActivity is
    // {} and both activity fields go out undefined.
    if (!customer.mobile) return toast(t('pleaseGetCustomerAuthorization'), TIME);
    // The operator is whoever created the order, not the person who presses the button now. A
    // customer with a missing or empty nickname goes by the general word for customer.
    const obj = {
      id: order.id,
      orderNo: order.orderNo,
      customerPin: customer.pin,
      customerMobile: customer.mobile,
      customerName: customer.nickname || t('customer'),
      activityCode: chosenActivity.code,
      activityId: chosenActivity.id,
      operatorPin: order.createPin,
      operatorId: order.createBy,
      operatorName: order.createByName,
    };
    return dispatch({ type: 'oldToNew/VIZOrderSubmit', obj });
  }
  return (
    <OrderForm title={t('completeInformation')} submitText={t('submit')} onSubmit={submit}>
      <ProductBand
        name={order.productName ?? ''}
        note={order.orderNo && t('orderNumberColon') + order.orderNo}
        price={order.price}
      />
      <View style={s.bgColorWhite}>
        <CustomerRow customer={customer} onPress={authorize} />
        <ChoiceRow
          isLast
          label={t('refreshSubsidyActivity')}
          value={activityName}
          onPress={() => Actions.push({ routeName: 'RenewActivity', props: { from: 'VIZOrderSubmit' } })}
        />
      </View>
    </OrderForm>
  );
}
