/*
 * Lets the user choose days and a phone number, and gives the list a filter once they are
 * confirmed. `choices` is what the panel shows now and `confirmed` what was last accepted; opening
 * the drawer picks one of them or starts afresh. The filter that goes out lacks the shortcut for
 * the days, which is why the full choices are kept here.
 */
import { useState } from 'react';
import { FilterPanel } from '#/components/filter/FilterPanel';
import { AREA_CODE_SCENE_TYPE } from '#/features/customer/areaCode/areaCodes';
import { DateSection } from '#/features/order/filter/DateSection';
import { PhoneSection } from '#/features/order/filter/PhoneSection';
import { t } from '#/i18n/i18n';
import type { DocumentFilter } from './useDocuments';

/**
 * The start of both states and the target of a reset. It is shared, so it must be replaced and
 * never changed in place.
 */
const empty = { start: null as string | null, end: null as string | null, shortcut: 0, areaCode: '', phone: '' };

interface Props {
  visible: boolean;
  /** The filter that holds; none when the list isn't narrowed. */
  orderFilterData?: DocumentFilter;
  /**
   * Gets undefined when nothing narrows the list, both after a reset and after confirming empty
   * choices.
   */
  onConfirm: (filter: DocumentFilter | undefined) => void;
  closeFilterDrawer: () => void;
  /** The form whose area codes are on offer. */
  sceneType?: Parameters<typeof PhoneSection>[0]['sceneType'];
}

/** Narrows a list of deposits by their day and the customer's phone number. Place it from the start. */
export function DocumentFilterDrawer(props: Props) {
  const {
    visible,
    orderFilterData,
    onConfirm,
    closeFilterDrawer,
    sceneType = AREA_CODE_SCENE_TYPE.DAILY_DEPOSIT,
  } = props;
  const [choices, setChoices] = useState(empty);
  const [confirmed, setConfirmed] = useState(empty);
  // Remembers the last render's `visible`, so that opening can be told from staying open.
  const [wasVisible, setWasVisible] = useState(false);
  // Setting state during rendering makes React render again before the children are drawn, so old
  // choices don't flash up. `wasVisible` has to be set here, or the condition would hold forever.
  if (visible !== wasVisible) {
    setWasVisible(visible);
    // What was changed and never confirmed is forgotten.
    if (visible) setChoices(orderFilterData ? confirmed : empty);
  }
  const { start, end, shortcut, areaCode, phone } = choices;
  const confirm = () => {
    setConfirmed(choices);
    // Both ends are needed: a start without an end doesn't narrow by day.
    const days = start && end ? { createStartDate: start, createEndDate: end } : undefined;
    // An area code without a phone number is no filter, so it isn't sent alone.
    const customer = phone ? { customerPhone: phone, customerPhoneAreaCode: areaCode } : undefined;
    onConfirm(days || customer ? { ...days, ...customer } : undefined);
  };
  return (
    <FilterPanel
      visible={visible}
      onClose={closeFilterDrawer}
      onReset={() => {
        // `confirmed` keeps its old value, which does no harm: the list then passes no filter, and
        // the next opening starts from `empty`.
        setChoices(empty);
        onConfirm(undefined);
      }}
      onConfirm={confirm}
    >
      <DateSection
        title={t('orderTimeSimple')}
        {...{ start, end, shortcut }}
        onChange={(first, last, days) => setChoices({ ...choices, start: first, end: last, shortcut: days })}
      />
      <PhoneSection
        title={t('customerPhoneToFilter')}
        {...{ areaCode, phone, sceneType }}
        onChange={(code, number) => setChoices({ ...choices, areaCode: code, phone: number })}
      />
    </FilterPanel>
  );
}
