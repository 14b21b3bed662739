/*
 * Shows the calendars of one kind of goods so that a day, and where there are any a time, can be
 * picked. changeTimeType decides which goods are read from the props and whether delivery or
 * installation days are listed. The marks come from selected and selectStatus in the data; presses
 * only call back, and the owner answers with changed goods. Confirming passes on whether times
 * exist, and the owner judges whether the choice is complete.
 */
import { Text, View } from 'react-native';
import { BigTimeCategory, LeftCategory, RightCategory } from '#/components/calendar/DayLists';
import { optionStyles } from '#/components/form/optionStyles';
import { PopupFrame } from '#/components/sheet/PopupFrame';
import { makeStyles } from '#/components/styles';
import { t } from '#/i18n/i18n';
import { VexaTouchable } from '#/kit/VexaTouchable';
import type { DeliveryCalendar, DeliveryDay, DeliverySlot } from '../deliveryRecords';
import { calendarsOf, deliveryKinds } from '../model/deliveryKinds';
import { ChoiceMark } from '../popups/ChoiceMark';
import { usePopupStyles } from '../popups/styleSheet';
import { calendarInUse, calendarTypes, type DeliveryChoices, daysFor, hasSlots } from './chosenDelivery';
import { type TimeType, timeTypes } from './timeTypes';

interface Callbacks {
  onHide?: () => void;
  /** Tells whether there are times to choose from. */
  onSureExpressDate?: (hasTimes: boolean) => void;
  onChooseDate?: (day: DeliveryDay) => void;
  onChooseTime?: (slot: DeliverySlot) => void;
  onChangeTab?: (calendarType: number) => void;
}

interface OrderExpressDatePopupProps extends DeliveryChoices, Callbacks {
  /**
   * Must match the goods passed: they are looked up under the key for this type's kind, and goods
   * under another key are ignored.
   */
  changeTimeType: TimeType;
}

const isChosen = ({ selected }: DeliveryDay | DeliverySlot) => selected;

/** Choice of a day, and of a time where there are any. It shows the marks in the calendars, which its owner sets. */
export function OrderExpressDatePopup({ changeTimeType: time, ...props }: OrderExpressDatePopupProps) {
  const s = useStyles();
  const popup = usePopupStyles();
  const { kind, isInstall, title } = timeTypes[time];
  const goods = props[deliveryKinds[kind].choice];
  // Installation has no choice between calendars. The empty list makes both LaterRow and
  // CalendarTabs render nothing, while the days still come from the calendar in use.
  const calendars = isInstall ? [] : calendarsOf(kind, goods);
  const calendar = calendarInUse(kind, goods);
  const days = daysFor(time, calendar);
  // Decides the layout, two columns or a single list of days, and is also what onSureExpressDate
  // receives, so the owner asks for a time only where the popup showed some.
  const hasTimes = hasSlots(time, goods);
  // Empty until a day is marked, so the right column has nothing to show at first. The times are
  // grouped only if the calendar has a truthy calendarType and each timeRange starts with a digit:
  // "09:00-15:00" passes, but a single entry that starts with a word leaves the whole list
  // ungrouped.
  const times = days.find(isChosen)?.timeList ?? [];
  return (
    <PopupFrame
      isNarrow
      title={t(title)}
      onHide={props.onHide}
      onConfirm={() => props.onSureExpressDate?.(hasTimes)}
      style={s.shrink}
      bodyStyle={s.shrink}
    >
      <LaterRow calendars={calendars} onChangeTab={props.onChangeTab} />
      <CalendarTabs calendars={calendars} onChangeTab={props.onChangeTab} />
      <View style={[s.body, popup.actions, s.shrink]}>
        {hasTimes ? (
          <>
            <Text style={s.heading}>{t('deliveryTimeDes')}</Text>
            <View style={s.columns}>
              <LeftCategory categories={days} isChosen={isChosen} onChoose={props.onChooseDate} />
              <RightCategory
                // A time without an hour, such as a whole day, belongs to no part of it.
                isGrouped={Boolean(calendar?.calendarType) && times.every(({ timeRange }) => /^\d/.test(timeRange))}
                categories={times}
                isChosen={isChosen}
                onChoose={props.onChooseTime}
              />
            </View>
          </>
        ) : (
          <BigTimeCategory categories={days} isChosen={isChosen} onChoose={props.onChooseDate} />
        )}
      </View>
    </PopupFrame>
  );
}

interface CalendarsProps extends Pick<Callbacks, 'onChangeTab'> {
  calendars: readonly DeliveryCalendar[];
}

/** The day can be arranged later. */
function LaterRow({ calendars, onChangeTab }: CalendarsProps) {
  const s = useStyles();
  // The later calendar is offered as a checkbox and not as a tab. A press sends the same
  // calendarType whether the box is ticked or not, so what a second press does is up to the owner.
  const later = calendars.find(({ calendarType }) => calendarType === calendarTypes.later);
  if (!later) return null;
  return (
    <View style={s.later}>
      <Text style={[s.fontTitle16, s.fontBold]}>{t('scheduleDelivery')}</Text>
      <VexaTouchable
        role="checkbox"
        aria-checked={Boolean(later.selectStatus)}
        aria-label={t('noArrangementForDelivery')}
        style={s.tick}
        onPress={() => onChangeTab?.(calendarTypes.later)}
      >
        <Text style={s.fontTitle14}>{t('noArrangementForDelivery')}</Text>
        <ChoiceMark isChosen={later.selectStatus} />
      </VexaTouchable>
    </View>
  );
}

function CalendarTabs({ calendars, onChangeTab }: CalendarsProps) {
  const s = useStyles();
  const { normal, maker } = calendarTypes;
  // Tabs appear only when there is something to switch between. Normal and later calendars
  // together leave one tab after the filter, so no row is shown; normal, maker and later leave
  // two.
  const tabs = calendars.filter(({ calendarType }) => calendarType === normal || calendarType === maker);
  if (tabs.length < 2) return null;
  return (
    <View role="tablist" style={s.tabs}>
      {tabs.map(({ calendarType, selectStatus }) => (
        <VexaTouchable
          key={calendarType}
          role="tab"
          aria-selected={Boolean(selectStatus)}
          hitSlop={7}
          style={[s.option, s.flex1, selectStatus && s.chosen]}
          onPress={() => onChangeTab?.(calendarType)}
        >
          <Text numberOfLines={1} style={selectStatus ? s.fontRed14 : s.fontTitle14}>
            {t(calendarType === maker ? 'VexaExpressDelivery' : 'standardDelivery')}
          </Text>
        </VexaTouchable>
      ))}
    </View>
  );
}

/**
 * optionStyles is spread last, so a style of the same name there replaces the one written here.
 * shrink is set on the frame, its body and the list area alike, so that a long list can give way
 * at each level.
 */
const useStyles = makeStyles((c) => ({
  shrink: { flexShrink: 1 },
  body: { backgroundColor: c.card },
  heading: { padding: 16, fontSize: 16, lineHeight: 24, fontWeight: '600', color: c.text },
  columns: { flex: 1, flexDirection: 'row', paddingHorizontal: 16 },
  later: {
    minHeight: 74,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    paddingHorizontal: 16,
    borderBottomWidth: 1,
    borderBottomColor: c.line,
    backgroundColor: c.card,
  },
  tick: { minHeight: 44, flexDirection: 'row', alignItems: 'center', gap: 8 },
  tabs: {
    flexDirection: 'row',
    gap: 16,
    paddingVertical: 24,
    paddingHorizontal: 16,
    borderBottomWidth: 1,
    borderBottomColor: c.line,
    backgroundColor: c.card,
  },
  ...optionStyles(c),
}));
