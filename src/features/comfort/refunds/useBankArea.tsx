/*
 * Holds the state and the lists behind a sheet in which a province and then a city is picked.
 * `open` fetches the provinces and shows the sheet once they are there; the select then asks for
 * the cities of a province through `areasBelow`, which remembers the lists that came. A pick
 * closes the sheet and goes to `onChoose`; the choice isn't stored here but comes in again as
 * `chosen`.
 */
import { type ReactElement, useState } from 'react';
import { KivLoading } from '#/components/dialog/KivLoading';
import { sayFailure } from '#/components/dialog/sayFailure';
import { SheetPanel } from '#/components/sheet/Sheet';
import { queryAllFirstLevelCity, queryAllProvince } from '#/features/results/commissionService';
import type { Region } from '#/features/results/payOut/payOutRecords';
import { t } from '#/i18n/i18n';
import type { ServiceResult } from '#/net/result';
import { BankAreaSelect, type CodedArea } from './BankAreaSelect';
import type { BankArea } from './refundForm';

const PROVINCES = '';

/** The areas below one; none after a failure, which was told. */
async function load(work: Promise<ServiceResult<readonly Region[]>>): Promise<readonly CodedArea[]> {
  const answer = await work;
  const areas = (answer.success && answer.data) || [];
  // A success without areas is told like a failure, since there would be nothing to choose from.
  if (!areas.length) sayFailure(answer, 'queryFailed');
  return areas.map(({ code: areaCode, name }) => ({ areaCode, name }));
}

/** Chooses the province and city in which a bank keeps an account. */
export function useBankArea(
  chosen: BankArea | undefined,
  onChoose: (area: BankArea) => void,
): { open: () => Promise<void>; panel: ReactElement } {
  const [isOpen, setOpen] = useState(false);
  /** The areas below each one that have come so far. */
  const [below] = useState(() => new Map<string, readonly CodedArea[]>());

  async function areasBelow(code: string): Promise<readonly CodedArea[]> {
    const known = below.get(code);
    if (known) return known;
    const areas = await load(code === PROVINCES ? queryAllProvince({}) : queryAllFirstLevelCity({ parentCode: code }));
    // An empty list isn't kept, so the next call asks again instead of finding nothing for good.
    if (areas.length) below.set(code, areas);
    return areas;
  }
  // The map is filled before `setOpen` runs. Filling it redraws nothing by itself; the change of
  // `isOpen` does, and the panel then reads the provinces.
  const open = async () => setOpen((await KivLoading.during(() => areasBelow(PROVINCES))).length > 0);
  const close = () => setOpen(false);
  const { province, city } = chosen ?? {};
  const panel = (
    <SheetPanel visible={isOpen} title={t('bankLocation')} onClose={close}>
      <BankAreaSelect
        async
        cols={2}
        popupTitleName={t('bankLocation')}
        availableRegions={below.get(PROVINCES)}
        city={below.get(province?.value ?? '')}
        savedRegionArr={[province?.value, city?.value]}
        getCity={async (code, receive) => {
          const cities = await areasBelow(code);
          if (cities.length) receive(cities);
        }}
        onChange={([province, city]) => {
          close();
          // With one of the two missing the sheet still closes, and the earlier choice stands.
          if (province && city) onChoose({ province, city });
        }}
        onClose={close}
      />
    </SheetPanel>
  );
  return { open, panel };
}
