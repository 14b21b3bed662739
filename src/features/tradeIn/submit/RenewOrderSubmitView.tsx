/*
 * Gathers what is needed to have an old product collected and sends it. Size, class, region and
 * subsidy come from the store, the customer from useOrderCustomer, while contact, day and consent
 * live in the page. A calendar asked for by merchant, size and city gives the days of the wheel.
 * On submit, faultOf names the first fault in a toast; if there is none, renewOrder builds the
 * record and the RenewOrderSubmit effect files it.
 */
import { useEffect, useState } from 'react';
import { View } from 'react-native';
import { toast } from '#/components/dialog/KivToast';
import { ConsentLine } from '#/components/form/ConsentLine';
import { ChoiceRow, FormRow } from '#/components/form/FormRow';
import { RemarkBox } from '#/components/form/RemarkBox';
import { useDetail } from '#/components/page/useDetail';
import { WheelPanel } from '#/components/sheet/WheelPanel';
import { makeStyles } from '#/components/styles';
import { t } from '#/i18n/i18n';
import { Actions } from '#/shell/Actions';
import { dispatch, getStore, useSelect } from '#/shell/store';
import { useRouteClosed } from '#/shell/useRouteClosed';
import { regionText } from '../choice/regionText';
import { chosenClass, recycleRegion } from '../recycleState';
import { getAppointmentOrderCalendar } from '../tradeInService';
import { CustomerRow, OrderForm } from './OrderForm';
import { ProductBand } from './ProductBand';
import { type Contact, faultOf, isMobile, noContact, renewOrder } from './renewOrder';
import { SubsidyBand } from './SubsidyBand';
import { useOrderCustomer } from './useOrderCustomer';
import { visitDays } from './visitDays';

const MOST_REMARKS = 50;
const TIME = 3000;

/** Has an old product collected: for whom, where and when. */
export default function RenewOrderSubmitView() {
  const s = useStyles();
  const { chosenSizeItem: size } = useSelect((state) => state.oldToNew);
  // Undefined while there are no classes; ProductBand then shows its sign instead of a picture.
  const imageUrl = useSelect(chosenClass)?.imageUrl;
  const region = useSelect(recycleRegion);
  const [contact, setContact] = useState(noContact);
  const [isPhoneTyped, setPhoneTyped] = useState(false);
  // Consent starts as given. Once it is taken back, faultOf stops the submit, though only after
  // all other faults are mended.
  const [deal, setDeal] = useState(true);
  // A place in days, not a date. The first day counts as chosen until another one is confirmed in
  // the wheel.
  const [timeArrIndex, setTimeArrIndex] = useState(0);
  // Decides only whether the row shows the day or its placeholder; the day that is sent depends on
  // timeArrIndex alone.
  const [alreadyClickTime, setAlreadyClickTime] = useState(false);
  const [showTimeModal, setShowTimeModal] = useState(false);
  // When the hook calls back, the whole contact starts afresh, remarks included.
  const { customer, authorize } = useOrderCustomer(() => setContact(noContact));
  // As long as there is neither detail nor failure the submit button is off. A failure turns it on
  // again, so an order can go out without a day, and the time row then offers to load once more.
  const calendar = useDetail(
    () =>
      getAppointmentOrderCalendar({
        merchantCode: size.priceObj?.merchantCode,
        standardCode: size.code,
        regionCode: region.cityRegionCode,
      }),
    'queryFailed',
  );
  const days = visitDays(calendar.detail);
  // Undefined while the calendar is loading, after a failure, or when it offers no days. The time
  // row then shows the reload prompt or the calendar's own message, and no date goes into the
  // order.
  const day = days[timeArrIndex];
  // Runs once for each opening of the page; SubsidyBand below shows what comes of it. The store's
  // id is read at that moment, so a later change of it asks nothing new.
  useEffect(() => {
    const storeCode = getStore().getState().Common.shopInfo.id;
    void dispatch({ type: 'oldToNew/GetRecycleActivities', storeCode });
  }, []);
  useRouteClosed(() => dispatch({ type: 'oldToNew/setOrderInit' }));

  // Builds on the latest contact, not on that of this render, so two changes in quick succession
  // both survive.
  const change = (fields: Partial<Contact>) => setContact((now) => ({ ...now, ...fields }));
  function submit(): unknown {
    const fault = faultOf(customer, contact, deal);
    if (fault) return toast(t(fault), TIME);
    // The state is read at the press, so it includes a subsidy that was chosen on another page in
    // the meantime.
    const obj = renewOrder(getStore().getState(), customer, contact, day?.date);
    return dispatch({ type: 'oldToNew/RenewOrderSubmit', obj });
  }
  // A number is not marked while it is being typed, nor when it is empty; the mark appears once
  // the field is left. It is only a hint, and the submit goes by faultOf.
  const hasPhoneFault = !isPhoneTyped && contact.contactPhone !== '' && !isMobile(contact.contactPhone);
  return (
    <OrderForm
      title={t('recycleOrder')}
      submitText={t('submit')}
      disabled={!calendar.detail && !calendar.isFailed}
      onSubmit={submit}
      panel={
        <WheelPanel
          visible={showTimeModal}
          title={t('visitTime')}
          chosen={[day?.date ?? '']}
          columns={() => [{ label: t('visitTime'), rows: days.map(({ date, text }) => ({ key: date, text })) }]}
          onConfirm={([date]) => setTimeArrIndex(days.findIndex((one) => one.date === date))}
          onClose={() => setShowTimeModal(false)}
        />
      }
    >
      <ProductBand
        name={[size.classificationName, size.name].filter(Boolean).join(' ')}
        imageUrl={imageUrl}
        price={size.priceObj?.maxPrice}
      />
      <View style={s.bgColorWhite}>
        <CustomerRow isLast customer={customer} onPress={authorize} />
      </View>
      <View style={s.bgColorWhite}>
        <FormRow
          label={t('contactName')}
          placeholder={t('enterContactName')}
          value={contact.contactName}
          onChangeText={(contactName) => change({ contactName })}
        />
        <FormRow
          label={t('contactMobile')}
          placeholder={t('enterContactMobile')}
          keyboardType="phone-pad"
          error={hasPhoneFault ? t('contactMobileFormatError') : undefined}
          value={contact.contactPhone}
          onChangeText={(contactPhone) => change({ contactPhone })}
          onFocus={() => setPhoneTyped(true)}
          onBlur={() => setPhoneTyped(false)}
        />
        <ChoiceRow label={t('area')} value={regionText(region)} />
        <FormRow
          multiline
          label={t('detailedAddress')}
          placeholder={t('enterDetailedAddress')}
          value={contact.detailAddress}
          onChangeText={(detailAddress) => change({ detailAddress })}
        />
        {day ? (
          <ChoiceRow
            isLast
            label={t('visitTime')}
            value={alreadyClickTime ? day.text : ''}
            placeholder={t('selectVisitTime')}
            onPress={() => {
              // Set on opening and not on confirming: from the first press on the row shows the
              // day, even if the wheel is closed without a choice.
              setAlreadyClickTime(true);
              setShowTimeModal(true);
            }}
          />
        ) : calendar.isFailed ? (
          <ChoiceRow
            isLast
            label={t('visitTime')}
            placeholder={t('tapToReload')}
            onPress={() => void calendar.load()}
          />
        ) : (
          <ChoiceRow isLast label={t('visitTime')} value={calendar.detail?.msg ?? ''} />
        )}
      </View>
      <SubsidyBand />
      <View style={s.remarks}>
        <RemarkBox
          label={t('remark')}
          placeholder={t('remark')}
          maxLength={MOST_REMARKS}
          value={contact.remarks}
          onChange={(remarks) => change({ remarks })}
        />
      </View>
      <ConsentLine
        title={t('oldMachineRecycleServiceAgreement')}
        isSelected={deal}
        onSelect={() => setDeal(!deal)}
        onRead={() => Actions.push({ routeName: 'Compass3' })}
      />
    </OrderForm>
  );
}

const useStyles = makeStyles((c) => ({
  remarks: { padding: 12, backgroundColor: c.card },
}));
