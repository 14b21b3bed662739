/*
 * Lets the user put together a filter in a drawer and hands it over whole on confirmation. Until
 * then the changes live in `choice`, a copy of the list's filter that is taken anew at each
 * opening, so closing without confirming leaves the list as it was. Rules about which options go
 * together come from leadSearch; the drawer only applies them.
 */
import { useState } from 'react';
import { Calendar } from '#/components/filter/Calendar';
import { FilterPanel } from '#/components/filter/FilterPanel';
import { FilterOptions, FilterSection } from '#/components/filter/FilterSection';
import { StartAndEndDay } from '#/components/filter/StartAndEndDay';
import { t } from '#/i18n/i18n';
import { TrackingPackageStatusEnum } from '../followUpRecords';
import {
  type BaseData,
  BaseDataTypeKeyEnum,
  type GroupKey,
  goesWith,
  groupOf,
  type LeadFilter,
  type LeadTab,
  noFilter,
  pressSource,
} from './leadSearch';

interface Props {
  visible: boolean;
  status: LeadTab;
  filterData: BaseData;
  /** What the list shows; the drawer opens with it. */
  data: LeadFilter;
  onConfirm: (filter: LeadFilter) => void;
  onDrawerClose: () => void;
}

const { sourceType, documentType, intentType } = BaseDataTypeKeyEnum;

/** Narrows the leads of a tab. What else can be chosen depends on their source. */
export function FilterDrawer({ visible, status, filterData, data, onConfirm, onDrawerClose }: Props) {
  const [choice, setChoice] = useState(data);
  const [showCalendarPanel, setShowCalendarPanel] = useState(false);
  const [wasVisible, setWasVisible] = useState(visible);
  // Set during render, so that React renders again before anything of the old choice is shown.
  // wasVisible has to follow at once, or the condition would stay true and render without end.
  // Closing keeps the choice, and only the next opening replaces it.
  if (visible !== wasVisible) {
    setWasVisible(visible);
    setShowCalendarPanel(false);
    if (visible) setChoice(data);
  }
  const { shortcut, start, end } = choice;
  // Fields given as undefined are cleared, fields left out stay. An undefined `next` changes
  // nothing, which is what pressSource may return.
  const change = (next: Partial<LeadFilter> | undefined) => setChoice({ ...choice, ...next });
  const closeCalendar = () => setShowCalendarPanel(false);

  // Options that don't go with the chosen source are switched off. Pressing the chosen one again
  // clears it: with code 2 chosen, a press on 2 sets the field to undefined.
  const dependent = (key: GroupKey, field: 'documentType' | 'intention') => {
    const { title, options } = groupOf(filterData, key);
    return (
      <FilterSection title={title}>
        <FilterOptions
          areLong
          options={options}
          isChosen={(code) => code === choice[field]}
          isOff={(code) => !goesWith(filterData, choice.sourceType, key, code)}
          onChoose={(code) => change({ [field]: code === choice[field] ? undefined : code })}
        />
      </FilterSection>
    );
  };
  const sources = groupOf(filterData, sourceType);
  // Leads that still wait for a call get neither the visit time nor the intent section.
  const isFollowedUp = status !== TrackingPackageStatusEnum.waiting;
  return (
    <FilterPanel
      visible={visible}
      onClose={onDrawerClose}
      onReset={() => setChoice(noFilter(status, filterData))}
      onConfirm={() => onConfirm(choice)}
    >
      {isFollowedUp && (
        <FilterSection title={t('returnVisitTime')}>
          <StartAndEndDay
            startDay={start}
            endDay={end}
            selectShortcutDay={shortcut}
            updateStartAndEndDay={(first, last, days) => change({ start: first, end: last, shortcut: days })}
            showCalendarFunc={() => setShowCalendarPanel(true)}
          />
          <Calendar
            visible={showCalendarPanel}
            start={start}
            end={end}
            onMask={closeCalendar}
            onCancel={closeCalendar}
            onConfirm={(first, last) => {
              // Days picked by hand set the shortcut back to 0, so that an earlier shortcut
              // doesn't stay beside days it never stood for.
              change({ start: first, end: last, shortcut: 0 });
              closeCalendar();
            }}
          />
        </FilterSection>
      )}
      <FilterSection title={sources.title}>
        <FilterOptions
          areLong
          options={sources.options}
          isChosen={(code) => code === choice.sourceType}
          onChoose={(code) => change(pressSource(status, filterData, choice.sourceType, code))}
        />
      </FilterSection>
      {dependent(documentType, 'documentType')}
      {isFollowedUp && dependent(intentType, 'intention')}
    </FilterPanel>
  );
}
