/*
 * Draws a card for each kind of goods that has skus, above a bar with the button that confirms.
 * Nothing is kept in state here: the goods come in through the props with their marked calendars,
 * days and times, and a pressed row only reports which time is to be chosen, so a row changes once
 * new goods are passed in. Each card lists its skus and then the rows for its days, which are read
 * from the marks by `deliveryIn`. A kind without calendars gets a row to try again instead, if
 * `onReload` is given.
 */
import { ScrollView, Text, View } from 'react-native';
import { KivButton } from '#/components/button/KivButton';
import { moreGrayIcon } from '#/components/images/orderCheckout';
import { Picture } from '#/components/images/Picture';
import { makeStyles } from '#/components/styles';
import { useColumns } from '#/components/useColumns';
import { type MessageKey, t } from '#/i18n/i18n';
import { returnWeekName } from '#/i18n/weekName';
import { VexaTouchable } from '#/kit/VexaTouchable';
import { useSelect } from '#/shell/store';
import { timeFormat } from '#/shell/time';
import type { DeliveryGoods } from '../deliveryRecords';
import {
  allDeliveryKinds,
  calendarsOf,
  type DeliveryKind,
  daysOf,
  deliveryKinds,
  skusOf,
} from '../model/deliveryKinds';
import {
  calendarInUse,
  calendarTypes,
  type DeliveryChoices,
  daysFor,
  deliveryIn,
  isInstallable,
} from './chosenDelivery';
import { ExpressSku, type ExpressSkuProps } from './ExpressSku';
import { installTimeOf, sendTimeOf, type TimeType } from './timeTypes';

/**
 * Also carries the props of a sku's row, because a card spreads what it gets into each
 * `ExpressSku`.
 */
export interface OrderExpressPopupProps extends DeliveryChoices, ExpressSkuProps {
  /** Large goods that are to be installed. */
  largeInstallSelectedSkuIds?: readonly string[];
  /**
   * The same for goods of the kind `KivL`. A missing list counts as nothing to be installed.
   */
  kivLargeInstallSelectedSkuIds?: readonly string[];
  /**
   * Gets the type of the pressed row, which tells both the kind of goods and whether delivery or
   * installation is meant. Without it the rows still show, but a press does nothing.
   */
  onSelectDate?: (time: TimeType) => void;
  /** The days could not be had: asks for them again. */
  onReload?: () => void;
  onSureExpress?: () => void;
}

/**
 * A new kind without a title here fails to compile, and the titles stay literal keys that `t`
 * accepts.
 */
const titles = {
  S: 'smallMedium',
  L: 'large',
  KivL: 'VexaQuorlaLarge',
  KivFD: 'quorlaFactoryDirect',
} as const satisfies Record<DeliveryKind, MessageKey>;

/** How and when the goods of an order reach the customer, kind by kind. */
export function OrderExpressPopup(props: OrderExpressPopupProps) {
  const s = useStyles();
  // Added to the padding below the button, with 8 more, so that the button stays clear of the
  // bottom of the screen.
  const { bottomBarHeight } = useSelect((state) => state.commonModelStyles);
  // In one column every card takes the full width. With more columns, several cards get about half
  // of it each, while a single card is centred and at most 560 wide.
  const isWide = useColumns() > 1;
  // Filters and pairs in one step: a kind without goods or without skus gives an empty list and so
  // no card. The cards keep the order of `allDeliveryKinds`.
  const shown = allDeliveryKinds.flatMap((kind) => {
    const goods = props[deliveryKinds[kind].choice];
    return goods && skusOf(kind, goods).length ? { kind, goods } : [];
  });
  return (
    <View style={s.flex1}>
      <ScrollView style={s.flex1} contentContainerStyle={s.cards}>
        {shown.map(({ kind, goods }) => (
          <View key={kind} style={[s.card, isWide && (shown.length > 1 ? s.half : s.alone)]}>
            <KindCard {...props} kind={kind} goods={goods} />
          </View>
        ))}
      </ScrollView>
      <View style={[s.bar, { paddingBottom: bottomBarHeight + 8 }]}>
        <KivButton
          kind="main"
          title={t('confirm')}
          style={s.confirm}
          contentContainerStyle={s.height48}
          onPress={() => props.onSureExpress?.()}
        />
      </View>
    </View>
  );
}

interface CardProps extends OrderExpressPopupProps {
  kind: DeliveryKind;
  /**
   * Never null here, as the popup drops kinds without goods before it draws their cards.
   */
  goods: DeliveryGoods;
}

function KindCard({ kind, goods, ...props }: CardProps) {
  const s = useStyles();
  // Only these two kinds have a list of goods to install; for the others `installed` is empty and
  // no sku is marked.
  const chosen = { L: props.largeInstallSelectedSkuIds, KivL: props.kivLargeInstallSelectedSkuIds };
  const installed = kind === 'L' || kind === 'KivL' ? (chosen[kind] ?? []) : [];
  const skus = skusOf(kind, goods);
  // Hides the day of installation while the service is offered and some sku could be installed,
  // but none has been picked. With one such sku and an empty list the row is gone; once its id is
  // in the list, the row can show. When the service isn't enabled, only the calendar decides.
  const isInstallOff =
    props.enableInstallService && !installed.length && skus.some((sku) => isInstallable(sku, props.skuInfoMap));
  // A sku's key ends in its type, so a product and a gift with the same id stay two rows. The row
  // to try again and the rows of `Days` exclude each other, since `Days` draws nothing without
  // calendars.
  return (
    <>
      <Text role="heading" style={s.title}>
        {t(titles[kind])}
      </Text>
      <View style={s.divider} />
      {skus.map((sku) => (
        <ExpressSku
          key={`${sku.skuUuid ?? sku.skuId} ${sku.skuType}`}
          {...props}
          kind={kind}
          sku={sku}
          isInstallChosen={installed.includes(sku.skuId)}
        />
      ))}
      {props.onReload && !calendarsOf(kind, goods).length && (
        <DayRow label={t('deliveryTimeDes')} text={t('loadFailedRetry')} onPress={props.onReload} />
      )}
      {kind === 'KivFD' ? (
        <FactoryDays goods={goods} onSelectDate={props.onSelectDate} />
      ) : (
        <Days kind={kind} goods={goods} isInstallOff={isInstallOff} onSelectDate={props.onSelectDate} />
      )}
    </>
  );
}

interface DaysProps extends Pick<OrderExpressPopupProps, 'onSelectDate'> {
  goods: DeliveryGoods;
}

function Days({ kind, goods, isInstallOff, onSelectDate }: DaysProps & { kind: DeliveryKind; isInstallOff?: boolean }) {
  if (!calendarsOf(kind, goods).length) return null;
  // Undefined when there are calendars but none is in use. The row of delivery then still shows
  // and asks to select, and the row of installation is left out.
  const calendar = calendarInUse(kind, goods);
  const chosen = calendar && deliveryIn(kind, calendar);
  // Delivery arranged for later has no day, so a text takes its place.
  const isLater = calendar?.calendarType === calendarTypes.later;
  // Undefined for a kind that has no time of installation, as well as when installation is off.
  const installTime = isInstallOff ? undefined : installTimeOf[kind];
  return (
    <>
      <DayRow
        label={t('deliveryTimeDes')}
        text={isLater ? t('scheduleDelivery') : undefined}
        date={chosen?.shipmentDate}
        week={chosen?.shipmentWeek}
        time={chosen?.shipmentTime}
        onPress={() => onSelectDate?.(sendTimeOf[kind])}
      />
      {installTime && daysFor(installTime, calendar).length > 0 && (
        <DayRow
          label={t('installTimeDes')}
          date={chosen?.installDate}
          week={chosen?.installWeek}
          onPress={() => onSelectDate?.(installTime)}
        />
      )}
    </>
  );
}

/** Goods from the factory: a row for each calendar in use. */
const FactoryDays = ({ goods, onSelectDate }: DaysProps) =>
  calendarsOf('KivFD', goods)
    .filter((calendar) => calendar.selectStatus && daysOf('KivFD', calendar).length)
    .map((calendar) => {
      // Each calendar has its own day, yet all rows report the same type of time: a day is chosen
      // for every calendar in use at once.
      const { shipmentDate, shipmentWeek } = deliveryIn('KivFD', calendar);
      return (
        <DayRow
          key={calendar.calendarType}
          label={t('quorlaFactoryDirectShipTimeLabel')}
          date={shipmentDate}
          week={shipmentWeek}
          onPress={() => onSelectDate?.('kivFactoryDirectSendType')}
        />
      );
    });

interface DayRowProps {
  label: string;
  /** Stands in for the day. */
  text?: string;
  date?: string;
  /**
   * Day of the week as the calendar gives it, a digit in a string such as '1'.
   */
  week?: string;
  /**
   * Shown only after a day; empty when the day has no chosen time.
   */
  time?: string;
  onPress: () => void;
}

function DayRow({ label, text, date, week, time, onPress }: DayRowProps) {
  const s = useStyles();
  const day = date && t('dayWithWeek', [timeFormat(date, t('monthDay')), returnWeekName(week ?? '')]);
  // The text goes before any day, and without either the row asks to select. An empty time is
  // filtered out, so that no space trails the day.
  const value = text || (day ? [day, time].filter(Boolean).join(' ') : t('pleaseSelect'));
  return (
    <VexaTouchable role="button" aria-label={`${label} ${value}`} style={s.day} onPress={onPress}>
      <Text style={s.fontTitle14}>{label}</Text>
      <Text numberOfLines={1} style={s.value}>
        {value}
      </Text>
      <Picture source={moreGrayIcon} size={12} />
    </VexaTouchable>
  );
}

/**
 * Two halves leave 2% of the row for the gap of 12, so they stand side by side from an inner width
 * of 600; in a narrower row the second wraps.
 */
const useStyles = makeStyles((c) => ({
  cards: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'flex-start', gap: 12, padding: 12 },
  card: { width: '100%', paddingTop: 24, paddingBottom: 12, borderRadius: 8, backgroundColor: c.card },
  half: { width: '49%' },
  alone: { maxWidth: 560, marginHorizontal: 'auto' },
  title: { paddingHorizontal: 16, fontSize: 18, lineHeight: 26, fontWeight: '600', color: c.text },
  divider: { height: 1, marginTop: 16, marginHorizontal: 16, backgroundColor: c.line },
  day: {
    minHeight: 48,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 4,
    marginHorizontal: 16,
    borderTopWidth: 1,
    borderTopColor: c.line,
  },
  value: { flex: 1, fontSize: 14, lineHeight: 20, fontWeight: '600', textAlign: 'right', color: c.actionText },
  bar: {
    alignItems: 'center',
    paddingTop: 8,
    paddingHorizontal: 12,
    borderTopWidth: 1,
    borderTopColor: c.line,
    backgroundColor: c.card,
  },
  confirm: { width: '100%', maxWidth: 560 },
}));
