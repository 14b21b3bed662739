/*
 * Two pickers built on the same wheel panel, one for a month and one for a role. Both turn their
 * choices into rows with keys, hand the panel the keys now chosen, and turn the confirmed keys
 * back into what the caller wants. The choice itself stays with the caller, who passes it in and
 * hears of a new one.
 */
import { WheelPanel } from '#/components/sheet/WheelPanel';
import { t } from '#/i18n/i18n';
import { zeroFill } from '#/shell/days';
import { firstSalesMonth, thisMonth } from './months';
import type { TagPerson } from './salesService';

interface PickerProps {
  visible: boolean;
  onClose: () => void;
}

/**
 * A function, so the words are looked up at each render and not once when the module loads.
 */
const words = () => ({ cancel: t('salesPerfCancel'), confirm: t('salesPerfConfirm') });

interface MonthPickerProps extends PickerProps {
  /** "YYYY-MM", or nothing for this month. */
  selectedKey: string;
  onSelect: (key: string) => void;
}

/** A month from January of last year to this one. */
export function SalesMonthPickerModal({ selectedKey, onSelect, ...props }: MonthPickerProps) {
  const now = thisMonth();
  // This year first, then the last: in March 2028 that gives 2028 and 2027.
  const years = [now, firstSalesMonth()].map((month) => month.slice(0, 4));
  const monthsOf = (year: string) =>
    Array.from({ length: 12 }, (_, at) => {
      const key = zeroFill(at + 1);
      // Both sides are "YYYY-MM" with a filled month, so comparing them as text compares them in
      // time. In March 2028, 2028-04 is off, while no month of 2027 is.
      return { key, text: `${at + 1}${t('salesPerfMonthUnit')}`, isOff: `${year}-${key}` > now };
    });
  return (
    <WheelPanel
      {...props}
      {...words()}
      title={t('salesPerfSelectMonth')}
      chosen={(selectedKey || now).split('-')}
      columns={([year = '']) => [
        { label: t('salesPerfYear'), rows: years.map((key) => ({ key, text: `${key}${t('salesPerfYearUnit')}` })) },
        { label: t('salesPerfMonth'), rows: monthsOf(year) },
      ]}
      onConfirm={(chosen) => onSelect(chosen.join('-'))}
    />
  );
}

interface RolePickerProps extends PickerProps {
  roleList: readonly TagPerson[];
  selectedCode: string;
  onSelect: (role: TagPerson) => void;
}

/** A role under which sales count. */
export function RolePickerModal({ roleList, selectedCode, onSelect, ...props }: RolePickerProps) {
  return (
    <WheelPanel
      {...props}
      {...words()}
      title={t('salesPerfSelectRole')}
      chosen={[selectedCode]}
      columns={() => [
        {
          label: t('salesPerfSelectRole'),
          rows: roleList.map(({ tagPerson, tagPersonName }) => ({ key: tagPerson, text: tagPersonName })),
        },
      ]}
      onConfirm={([code]) => {
        // The panel hands back a key, but the caller wants the whole role. A code that isn't in
        // the list selects nothing.
        const role = roleList.find(({ tagPerson }) => tagPerson === code);
        if (role) onSelect(role);
      }}
    />
  );
}
