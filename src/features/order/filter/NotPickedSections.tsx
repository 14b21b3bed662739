/*
 * Shows three sections of the filter drawer: whether the customer was asked, how long ago the
 * goods were paid for, and a range of delivery days. It keeps no state of its own. Values come in
 * through `choices`, and each handler sends only the changed fields to `choose`, which the drawer
 * merges into the rest.
 */
import { TextInput } from 'react-native';
import { FilterOptions, FilterSection } from '#/components/filter/FilterSection';
import { useFilterStyles } from '#/components/filter/filterStyles';
import { useColors } from '#/components/styles';
import { t } from '#/i18n/i18n';
import { AlreadySoldNotPickedDayEnum, AlreadySoldNotPickedTaskEnum } from '../enums';
import type { FilterChoices } from './choices';
import { DateSection } from './DateSection';

/**
 * ALL is a choice of its own, the string 'ALL', and differs from null, which means that no option
 * was pressed.
 */
const { ALL, VISITED, NOT_VISITED } = AlreadySoldNotPickedTaskEnum;
const { DAY_15, DAY_30, DAY_60 } = AlreadySoldNotPickedDayEnum;

interface Props {
  choices: FilterChoices;
  choose: (change: Partial<FilterChoices>) => void;
}

/** For goods that are sold and still wait in the store. */
export function NotPickedSections({ choices, choose }: Props) {
  const s = useFilterStyles();
  const colors = useColors();
  // The chosen and the typed days exclude each other, so both handlers write both fields. Pressing
  // a chip empties the text, because filterRecordOf prefers typed days and a leftover would
  // override the chip. Typing sets the chip's value to null and keeps digits alone: "4x5" becomes
  // "45".
  const { alreadySoldNotPickedDays: days, alreadySoldNotPickedCustomDays: typedDays } = choices;
  // Deliveries can lie in the future, hence isAhead on the date section: it opens days after today
  // and next year in the calendar.
  return (
    <>
      <FilterSection title={t('alreadySoldNotPickedTask')}>
        <FilterOptions
          options={[
            { value: ALL, name: t('alreadySoldNotPickedAll') },
            { value: VISITED, name: t('alreadySoldNotPickedVisited') },
            { value: NOT_VISITED, name: t('notVisitedStatus') },
          ]}
          isChosen={(value) => value === choices.isFollowVisited}
          onChoose={(isFollowVisited) => choose({ isFollowVisited })}
        />
      </FilterSection>
      <FilterSection title={t('alreadySoldNotPickedDays')}>
        <FilterOptions
          options={[
            { value: DAY_15, name: t('alreadySoldNotPickedDay15') },
            { value: DAY_30, name: t('alreadySoldNotPickedDay30') },
            { value: DAY_60, name: t('alreadySoldNotPickedDay60') },
          ]}
          isChosen={(value) => value === days && !typedDays}
          onChoose={(value) => choose({ alreadySoldNotPickedDays: value, alreadySoldNotPickedCustomDays: '' })}
        />
        <TextInput
          aria-label={t('alreadySoldNotPickedCustomDays')}
          placeholder={t('alreadySoldNotPickedCustomDays')}
          placeholderTextColor={colors.text2}
          keyboardType="numeric"
          returnKeyType="done"
          maxLength={3}
          value={typedDays}
          style={[s.field, s.input]}
          onChangeText={(typed) =>
            choose({ alreadySoldNotPickedDays: null, alreadySoldNotPickedCustomDays: typed.replace(/\D/g, '') })
          }
        />
      </FilterSection>
      <DateSection
        title={t('alreadySoldNotPickedDeliveryTime')}
        start={choices.deliveryDateStart}
        end={choices.deliveryDateEnd}
        shortcut={choices.selectDeliveryShortcutDay}
        isAhead
        onChange={(deliveryDateStart, deliveryDateEnd, selectDeliveryShortcutDay) =>
          choose({ deliveryDateStart, deliveryDateEnd, selectDeliveryShortcutDay })
        }
      />
    </>
  );
}
