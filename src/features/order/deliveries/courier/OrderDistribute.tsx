/*
 * Shows the page on which staff request a courier: the receiver, the pickup time, the courier
 * product and the estimated delivery. All state and requests live in useCourierRequest; this
 * component only turns them into rows and passes presses back. Choosing a receiver starts a check
 * of what the courier offers, and the rest of the form appears once that check has succeeded. The
 * date panel sits beside the page container and reports its choice back to the hook.
 */
import { ScrollView, Text, View } from 'react-native';
import { FootButton } from '#/components/button/FootButton';
import { PageContainer } from '#/components/page/PageContainer';
import { makeStyles } from '#/components/styles';
import { t } from '#/i18n/i18n';
import { VexaRadioGroup } from '#/kit/VexaRadioGroup';
import { timeFormat } from '#/shell/time';
import { DatePanel } from '../DatePanel';
import { dayText } from '../dayText';
import { PressRow, Row } from '../parts';
import { ReceiverCard } from '../ReceiverCard';
import { type CourierProps, useCourierRequest } from './useCourierRequest';

/** Hands an order to a courier. */
export default function OrderDistribute(props: CourierProps) {
  const s = useStyles();
  // The form in here is replaced as a whole when the receiver changes, so nothing of it should be
  // copied into state on this page.
  const courier = useCourierRequest(props);
  // Address, isOffered and busy together decide the middle card. Without an address there is none;
  // with one but no offer it shows the running check, or a row that repeats it once the check has
  // ended without an offer. With an offer the full form shows, and stays while a new time is
  // looked up, because only a capability check withdraws the offer.
  const { address, form, busy, isOffered, popup } = courier;
  // An offer may still lack parts: no days changes the placeholder of the pickup row, no products
  // hides the choice, and no appliance type hides its row. While a time is looked up, the estimate
  // row shows the checking text in place of the old promise.
  const { deliveryDate, deliveryTime, products, product, promised, applianceTypeName } = form;
  return (
    <View style={s.flex1}>
      <PageContainer title={t('requestDelivery')} style={s.bgColorGray} hasBottomTabBar>
        <ScrollView style={s.flex1} contentContainerStyle={s.cards}>
          <ReceiverCard address={address} onPress={courier.getAddressInfo} />
          {address && !isOffered && (
            <View style={s.card}>
              {busy ? (
                <Text aria-busy style={s.checking}>
                  {t('checkingDelivery')}
                </Text>
              ) : (
                <PressRow label={t('courierPickupTime')} value={t('loadFailedRetry')} onPress={courier.queryAgain} />
              )}
            </View>
          )}
          {isOffered && (
            <View style={s.card}>
              <PressRow
                label={t('courierPickupTime')}
                value={dayText(deliveryDate, deliveryTime)}
                placeholder={t(form.days.length ? 'pleaseSelect' : 'noDeliveryDays')}
                onPress={popup.open}
              />
              {products.length > 0 && (
                <>
                  <Text style={s.label}>{t('courierProduct')}</Text>
                  <VexaRadioGroup
                    accessibilityLabel={t('courierProduct')}
                    options={products}
                    selectedOption={product ?? undefined}
                    onSelect={courier.chooseProduct}
                    style={s.products}
                    renderOption={({ name }, _, isSelected) => (
                      <View style={[s.product, isSelected && s.chosen]}>
                        <Text style={isSelected ? s.chosenText : s.fontTitle14}>{name}</Text>
                      </View>
                    )}
                  />
                </>
              )}
              <Row
                label={t('estimatedDeliveryTime')}
                value={busy ? t('checkingDelivery') : promised && timeFormat(promised, t('dateTimeFormatMMDDHHmmss'))}
              />
              {applianceTypeName ? <Row label={t('applianceType')} value={applianceTypeName} /> : null}
            </View>
          )}
        </ScrollView>
        <FootButton
          title={t('requestDelivery')}
          disabled={!courier.canClick}
          onPress={() => void courier.submitDistributionRequest()}
        />
      </PageContainer>
      <DatePanel
        title={t('courierPickupTime')}
        visible={popup.visible}
        deliveryDate={deliveryDate}
        deliveryTime={deliveryTime}
        reservedCalendarList={form.days}
        onHide={popup.onHide}
        onSureExpressDate={popup.onSureExpressDate}
      />
    </View>
  );
}

/**
 * The chosen style comes after the product style in the array and overrides just its two colours,
 * so a tile keeps its size when it is selected.
 */
const useStyles = makeStyles((c) => ({
  cards: { width: '100%', maxWidth: 560, alignSelf: 'center', gap: 12, padding: 12 },
  card: { paddingVertical: 4, paddingHorizontal: 12, borderRadius: 8, backgroundColor: c.card },
  checking: { paddingVertical: 12, fontSize: 14, lineHeight: 20, textAlign: 'center', color: c.text2 },
  label: { paddingVertical: 8, fontSize: 16, lineHeight: 24, color: c.text2 },
  products: { gap: 8, paddingBottom: 8 },
  product: {
    minHeight: 36,
    justifyContent: 'center',
    paddingHorizontal: 12,
    borderWidth: 1,
    borderColor: c.field,
    borderRadius: 4,
    backgroundColor: c.field,
  },
  chosen: { borderColor: c.action, backgroundColor: c.tint },
  chosenText: { fontSize: 14, lineHeight: 20, color: c.deep },
}));
