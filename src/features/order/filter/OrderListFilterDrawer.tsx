/*
 * Lets the user narrow a list of orders and hands the result over as a filter record. Edits
 * collect in `choices`; confirming checks them, stores them in `confirmed` and passes their record
 * to the list, which is expected to close the drawer. On each opening the edits start again from
 * `confirmed`, or from nothing if the list holds no filter. The component must therefore stay
 * mounted while hidden, or the confirmed choices are lost.
 */
import { useEffect, useRef, useState } from 'react';
import { Text } from 'react-native';
import { FilterPanel } from '#/components/filter/FilterPanel';
import { FilterOptions, FilterSection } from '#/components/filter/FilterSection';
import { useFilterStyles } from '#/components/filter/filterStyles';
import { errorIcon } from '#/components/images/icons';
import { Picture } from '#/components/images/Picture';
import { useColors } from '#/components/styles';
import { t } from '#/i18n/i18n';
import type { OrderTag } from '../orderRecords';
import { showAlreadySoldNotPickedFilter } from '../orderTenant';
import { type FilterChoices, filterFault, filterRecordOf, noChoices } from './choices';
import { DateSection } from './DateSection';
import type { OrderFilterRecord } from './filterRecords';
import { NotPickedSections } from './NotPickedSections';
import { PhoneSection } from './PhoneSection';

interface OrderListFilterDrawerProps {
  visible: boolean;
  /** The list's active filter; null or empty when there is none. */
  orderFilterData?: object | null;
  /** The list takes the filter over and closes the drawer. */
  onConfirm: (filter: OrderFilterRecord) => void;
  /** Every choice has been cleared; the drawer stays open unless the list closes it. */
  onReset: () => void;
  /** A press beside the drawer closes it. */
  closeFilterDrawer: () => void;
  /**
   * Without tags the section for them is left out.
   */
  orderTagList?: readonly OrderTag[];
  /** Only the time, and this in place of the kind of orders, where there is a choice. */
  only?: { title: string; options: ReadonlyArray<{ value: number | null; name: string }> };
}

/**
 * In milliseconds, as setTimeout takes it.
 */
const NOTICE_TIME = 2000;
const OF_COMPANIES = 1;

/**
 * null, undefined and {} count as no filter. A record from filterRecordOf has its keys even when
 * nothing is chosen, so it counts as active; `confirmed` then holds the same empty choices.
 */
const isEmpty = (filter?: object | null) => !filter || Object.keys(filter).length === 0;

/** Narrows a list of orders. Place it from the start and switch `visible`: it keeps the choices of the active filter. */
export function OrderListFilterDrawer(props: OrderListFilterDrawerProps) {
  const { visible, orderFilterData, orderTagList = [], closeFilterDrawer, only } = props;
  const [choices, setChoices] = useState(noChoices);
  // The choices behind the last confirmed filter. They can't be rebuilt from orderFilterData: the
  // record drops the shortcuts and turns the days since payment into dates.
  const [confirmed, setConfirmed] = useState(noChoices);
  const [notice, setNotice] = useState<ReturnType<typeof filterFault>>();
  const timer = useRef<ReturnType<typeof setTimeout>>(undefined);
  // A notice may still be pending when the drawer unmounts; its timer must not fire after that.
  useEffect(() => () => clearTimeout(timer.current), []);

  // The change of `visible` is noticed while rendering, not in an effect. React then renders again
  // with the new state before anything reaches the screen, so an opening drawer doesn't flash the
  // old choices.
  const [wasVisible, setWasVisible] = useState(false);
  if (visible !== wasVisible) {
    // Has to be set whenever the two differ, or the condition would hold on every render and React
    // would loop.
    setWasVisible(visible);
    // What was changed and never confirmed is forgotten.
    if (visible) setChoices(isEmpty(orderFilterData) ? noChoices : confirmed);
  }

  // Merges into the latest state, so two changes before the next render are both kept.
  const choose = (change: Partial<FilterChoices>) => setChoices((current) => ({ ...current, ...change }));
  const confirmFilter = () => {
    const fault = filterFault(choices);
    // Stops the timer of an earlier notice, which would otherwise take the new one down too soon.
    // Setting the notice to undefined also removes an old one once the choices are fine.
    clearTimeout(timer.current);
    setNotice(fault);
    if (fault) {
      timer.current = setTimeout(() => setNotice(undefined), NOTICE_TIME);
      return;
    }
    // Reached by valid choices alone, so a refused range stays on screen for correction but is not
    // restored at the next opening.
    setConfirmed(choices);
    props.onConfirm(filterRecordOf(choices));
  };
  // `confirmed` is left as it is. The list has to empty orderFilterData in onReset, because the
  // next opening brings the confirmed choices back while a filter is still there.
  const reset = () => {
    setChoices(noChoices);
    props.onReset();
  };
  // Either set of options writes to filterFlag. If `only` comes with an empty list of options,
  // this section disappears and the time alone remains.
  const kinds = only ?? {
    title: t('orderKind'),
    options: [
      { value: null, name: t('all') },
      { value: OF_COMPANIES, name: t('corporateOrders') },
    ],
  };
  // Sections hidden by `only` can't be changed, so their fields go into the record as null or
  // empty.
  return (
    <FilterPanel
      visible={visible}
      onClose={closeFilterDrawer}
      onReset={reset}
      onConfirm={confirmFilter}
      notice={notice && t(notice)}
    >
      <DateSection
        title={t('orderTimeSimple')}
        hint={<LongestRange />}
        start={choices.orderCreateTimeStart}
        end={choices.orderCreateTimeEnd}
        shortcut={choices.selectShortcutDay}
        onChange={(orderCreateTimeStart, orderCreateTimeEnd, selectShortcutDay) =>
          choose({ orderCreateTimeStart, orderCreateTimeEnd, selectShortcutDay })
        }
      />
      {!only && <Phones {...{ choices, choose }} />}
      {kinds.options.length > 0 && (
        <FilterSection title={kinds.title}>
          <FilterOptions
            options={kinds.options}
            isChosen={(value) => value === choices.filterFlag}
            onChoose={(filterFlag) => choose({ filterFlag })}
          />
        </FilterSection>
      )}
      {!only && orderTagList.length > 0 && <Tags {...{ orderTagList, choices, choose }} />}
      {!only && showAlreadySoldNotPickedFilter() && <NotPickedSections choices={choices} choose={choose} />}
    </FilterPanel>
  );
}

interface SectionProps {
  choices: FilterChoices;
  choose: (change: Partial<FilterChoices>) => void;
}

function Phones({ choices, choose }: SectionProps) {
  return (
    <>
      <PhoneSection
        title={t('customerPhoneToFilter')}
        areaCode={choices.customPhoneCode}
        phone={choices.customMobilePhone}
        onChange={(customPhoneCode, customMobilePhone) => choose({ customPhoneCode, customMobilePhone })}
      />
      <PhoneSection
        title={t('receiverPhoneToFilter')}
        areaCode={choices.receiverPhoneCode}
        phone={choices.receiverMobilePhone}
        onChange={(receiverPhoneCode, receiverMobilePhone) => choose({ receiverPhoneCode, receiverMobilePhone })}
      />
    </>
  );
}

/**
 * Merely tells the user about the limit; filterFault enforces it on confirming.
 */
function LongestRange() {
  const s = useFilterStyles();
  const { actionText } = useColors();
  return (
    <>
      <Picture source={errorIcon} size={14} color={actionText} />
      <Text style={s.hint}>{t('maxQuery60Days')}</Text>
    </>
  );
}

interface TagsProps extends SectionProps {
  orderTagList: readonly OrderTag[];
}

function Tags({ orderTagList, choices: { selectedTagCodes }, choose }: TagsProps) {
  // Several tags can be on at once. A press removes a code that is there and appends one that is
  // not: with A and B chosen, pressing A leaves B. Both ways build a new array, since the current
  // one may be the list shared through noChoices.
  const toggle = (code: string) =>
    choose({
      selectedTagCodes: selectedTagCodes.includes(code)
        ? selectedTagCodes.filter((other) => other !== code)
        : [...selectedTagCodes, code],
    });
  return (
    <FilterSection title={t('orderTags')}>
      <FilterOptions
        options={orderTagList.map(({ tagCode, tagName }) => ({ value: tagCode, name: tagName }))}
        isChosen={(code) => selectedTagCodes.includes(code)}
        onChoose={toggle}
      />
    </FilterSection>
  );
}
