/*
 * Offers two wheels, years and months, and turns the chosen pair of row keys into one month key
 * for the caller. Each wheel ends in an "all" row; with all years chosen, the month wheel holds
 * nothing else, so a month can't be picked without its year.
 */
import { WheelPanel } from '#/components/sheet/WheelPanel';
import { t } from '#/i18n/i18n';
import { MONTH_KEY_ALL, type MonthKey, monthKeyOf, monthOf } from '../monthKey';

const FIRST_YEAR = 2020;
const MONTHS = Array.from({ length: 12 }, (_, at) => at + 1);

interface Props {
  visible: boolean;
  selectedKey: MonthKey;
  onSelect: (key: MonthKey) => void;
  onClose: () => void;
}

/** Chooses a month, a whole year, or everything. */
export function MonthPickerModal({ visible, selectedKey, onSelect, onClose }: Props) {
  const now = new Date().getFullYear();
  // Newest first, down to FIRST_YEAR: in 2023 the length is 4 and the rows are 2023, 2022, 2021
  // and 2020.
  const years = Array.from({ length: now - FIRST_YEAR + 1 }, (_, ago) => now - ago);
  const all = { key: MONTH_KEY_ALL, text: t('pointsAll') };
  // A part that the key lacks selects the "all" row of its wheel.
  const { year = MONTH_KEY_ALL, month = MONTH_KEY_ALL } = monthOf(selectedKey);
  return (
    <WheelPanel
      visible={visible}
      title={t('pointsSelectMonth')}
      cancel={t('pointsPickerCancel')}
      confirm={t('pointsPickerConfirm')}
      chosen={[String(year), String(month)]}
      columns={([chosen]) => [
        {
          label: t('pointsYears'),
          rows: [...years.map((one) => ({ key: String(one), text: t('pointsYear', [one]) })), all],
        },
        {
          label: t('pointsMonths'),
          rows:
            chosen === MONTH_KEY_ALL
              ? [all]
              : [...MONTHS.map((one) => ({ key: String(one), text: t('pointsMonth', [one]) })), all],
        },
      ]}
      onConfirm={([chosenYear = '', chosenMonth = '']) => onSelect(monthKeyOf(chosenYear, chosenMonth))}
      onClose={onClose}
    />
  );
}
