/*
 * Draws the page on which an order gets another delivery day. It keeps no state: `useShippingEdit`
 * supplies the order, the offer, the selection and the handlers. Pressing the time row opens
 * `DatePanel`, whose choice goes to the hook and comes back as a new `selection`, which the foot
 * button then submits. Without an order only placeholders or an error with a reload are drawn.
 */
import { ScrollView, Text, View } from 'react-native';
import { FootButton } from '#/components/button/FootButton';
import { ErrorState } from '#/components/list/ListEmptyImage';
import { PlaceholderRows } from '#/components/list/Placeholder';
import { PageContainer } from '#/components/page/PageContainer';
import { makeStyles } from '#/components/styles';
import { regionNames } from '#/features/customer/address/addressText';
import { t } from '#/i18n/i18n';
import { returnWeekName } from '#/i18n/weekName';
import { timeFormat } from '#/shell/time';
import { deliveryWayOf } from '../../rules/deliveryWay';
import { DatePanel } from '../DatePanel';
import { PressRow, Row } from '../parts';
import type { Offer, Selection } from './deliverySelection';
import { type ShippingEditProps, useShippingEdit } from './useShippingEdit';

/**
 * A factory calendar has days without times, so its text ends after the weekday. For other
 * calendars the time follows a space, and `trim` drops that space when there is no time. The empty
 * string for no day makes `PressRow` fall back to its placeholder.
 */
function renderDate({ dateStr, week, timeRange }: Selection, { isFactoryDirectCalendar }: Offer): string {
  if (!dateStr) return '';
  const day = `${timeFormat(dateStr, t('monthDay'))}(${returnWeekName(week ?? '')})`;
  return isFactoryDirectCalendar ? day : `${day} ${timeRange ?? ''}`.trim();
}

/** Moves the delivery of an order to another day. */
export default function OrderEditShippingInfoView(props: ShippingEditProps) {
  const s = useStyles();
  const { order, isLoading, load, offer, selection, canClick, submitShippingInfo, popup } = useShippingEdit(props);
  // The hook also holds the order back when it got no answer on whether the order can be changed,
  // so the error state can appear although the order itself was loaded. Its reload runs the whole
  // chain again.
  if (!order) {
    return (
      <PageContainer title={t('modifyOrder')} style={s.bgColorGray}>
        {isLoading ? <PlaceholderRows count={2} /> : <ErrorState onReload={() => void load()} />}
      </PageContainer>
    );
  }
  const { provinceName, cityName, countyName, address, userName, userPhone } = order;
  // A missing offer, a null list and an empty list all count as no days. The line saying that a
  // change isn't supported waits for `isLoading` to end, or it would show while the calendar is
  // still being asked for.
  const hasDays = Boolean(offer?.reservedCalendarList?.length);
  return (
    <View style={s.flex1}>
      <PageContainer title={t('modifyOrder')} style={s.bgColorGray} hasBottomTabBar>
        <ScrollView style={s.flex1} contentContainerStyle={s.cards}>
          <View style={s.card}>
            <Text style={s.fontSubtitle14}>{regionNames({ provinceName, cityName, countyName }).join('')}</Text>
            <Text style={[s.fontTitle16, s.fontBold]}>{address}</Text>
            <Text style={s.fontTitle14}>{`${userName ?? ''}  ${userPhone ?? ''}`}</Text>
          </View>
          <View style={s.card}>
            <Text role="heading" style={[s.fontTitle16, s.fontBold]}>
              {t('modifyDeliveryInformation')}
            </Text>
            <Row label={t('deliveryMethod')} value={deliveryWayOf(order)} />
            {offer && hasDays ? (
              <PressRow
                label={t('deliveryTime')}
                value={renderDate(selection, offer)}
                placeholder={t('pleaseSelect')}
                onPress={popup.open}
              />
            ) : (
              !isLoading && <Row label={t('deliveryTime')} value={t('modificationNotSupported')} valueStyle={s.never} />
            )}
          </View>
        </ScrollView>
        <FootButton title={t('confirmModification')} disabled={!canClick} onPress={submitShippingInfo} />
      </PageContainer>
      <DatePanel
        visible={popup.visible}
        deliveryDate={selection.dateStr}
        deliveryTime={selection.timeRange}
        reservedCalendarList={offer?.reservedCalendarList}
        onHide={popup.onHide}
        onSureExpressDate={popup.onSureExpressDate}
      />
    </View>
  );
}

const useStyles = makeStyles((c) => ({
  cards: { width: '100%', maxWidth: 560, alignSelf: 'center', gap: 12, padding: 12 },
  card: { gap: 4, padding: 12, borderRadius: 8, backgroundColor: c.card },
  never: { fontWeight: '600', color: c.actionText },
}));
