/*
 * Shows the delivery choices of an order and opens a panel over them to edit the days of one kind.
 * Opening puts a working copy, made by begun, into local state; the popup's callbacks replace that
 * copy step by step through change. Only confirm hands the result to the owner, through
 * onDatesChange, and the new goods then return as props. Closing the panel drops the copy.
 */
import { useState } from 'react';
import { View } from 'react-native';
import { toast } from '#/components/dialog/KivToast';
import { PageContainer } from '#/components/page/PageContainer';
import { makeStyles } from '#/components/styles';
import { t } from '#/i18n/i18n';
import { useSelect } from '#/shell/store';
import type { DeliveryGoods } from '../deliveryRecords';
import { type DeliveryKind, deliveryKinds } from '../model/deliveryKinds';
import { CheckoutPanel } from '../popups/CheckoutPanel';
import { begun, chooseCalendar, chooseDay, chooseTime, confirmed, isComplete } from './editChoice';
import { OrderExpressDatePopup } from './OrderExpressDatePopup';
import { OrderExpressPopup, type OrderExpressPopupProps } from './OrderExpressPopup';
import { type TimeType, timeTypes } from './timeTypes';

interface Props extends Omit<OrderExpressPopupProps, 'onSelectDate'> {
  /** Other days are confirmed for one kind of goods. */
  onDatesChange: (kind: DeliveryKind, goods: DeliveryGoods) => void;
  /** Says why goods can't come like this, and answers false. */
  check?: (kind: DeliveryKind, goods: DeliveryGoods) => boolean;
}

/** The page on which staff choose how and when goods reach the customer. Its owner keeps the choice. */
export function DeliveryPage({ onDatesChange, check, ...props }: Props) {
  const s = useStyles();
  const commonModelStyles = useSelect((state) => state.commonModelStyles);
  /** A copy of the goods whose days are being chosen. */
  const [edited, setEdited] = useState<{ time: TimeType; goods: DeliveryGoods }>();
  // An undefined copy is also what hides the panel, so there is no separate flag that could
  // disagree with it.
  const hide = () => setEdited(undefined);

  // The time type leads to a kind, and the kind to the prop that holds its goods. If the owner has
  // passed none, as while they load, the panel stays shut.
  function open(time: TimeType): void {
    const goods = props[deliveryKinds[timeTypes[time].kind].choice];
    if (goods) setEdited({ time, goods: begun(time, goods) });
  }
  // Turns an editing function into a callback for the popup. The updater form lets two quick
  // presses build on each other, and a press that arrives after hide leaves the state undefined.
  // The comma in <T,> keeps the type parameter from being read as a JSX tag.
  const change =
    <T,>(edit: (time: TimeType, goods: DeliveryGoods, chosen: T) => DeliveryGoods) =>
    (chosen: T) =>
      setEdited((now) => now && { ...now, goods: edit(now.time, now.goods, chosen) });

  function confirm(hasTimes: boolean): void {
    if (!edited) return;
    const { time, goods } = edited;
    const { kind, isInstall } = timeTypes[time];
    // Where there are times, the copy must be complete before it counts. A refusal here or by
    // check leaves the panel open with the copy intact. Installation days skip check, which judges
    // only delivery.
    if (hasTimes && !isComplete(time, goods)) toast(t('selectTimeData'), 2000);
    else if (isInstall || !check || check(kind, goods)) {
      hide();
      // confirmed gets the edited copy and the goods the owner holds now, not those from when the
      // panel opened. The copy stands in for them if the owner no longer has any.
      onDatesChange(kind, confirmed(time, goods, props[deliveryKinds[kind].choice] ?? goods));
    }
  }

  return (
    <View style={s.flex1}>
      <PageContainer title={t('deliveryMethod')} style={s.page}>
        <OrderExpressPopup {...props} onSelectDate={open} />
      </PageContainer>
      <CheckoutPanel
        visible={edited !== undefined}
        commonModelStyles={commonModelStyles}
        onClose={hide}
        detail={
          edited && (
            <OrderExpressDatePopup
              {...{ [deliveryKinds[timeTypes[edited.time].kind].choice]: edited.goods }}
              changeTimeType={edited.time}
              onHide={hide}
              onChangeTab={change(chooseCalendar)}
              onChooseDate={change(chooseDay)}
              onChooseTime={change(chooseTime)}
              onSureExpressDate={confirm}
            />
          )
        }
      />
    </View>
  );
}

const useStyles = makeStyles((c) => ({ page: { paddingBottom: 0, backgroundColor: c.page } }));
