/*
 * Drives a wheel panel with two columns, where the cities on offer follow the province turned to.
 * Opening it loads the provinces if need be, then the cities of the first province to show, and
 * only then makes the panel visible. Turning to another province loads its cities into the store.
 * Confirming hands both regions to the caller, which stores them; a failed load closes the panel
 * with a message.
 */
import { type ReactElement, useState } from 'react';
import { KivLoading } from '#/components/dialog/KivLoading';
import { toast } from '#/components/dialog/KivToast';
import { WheelPanel } from '#/components/sheet/WheelPanel';
import { t } from '#/i18n/i18n';
import { notePage } from '#/shell/Actions';
import { dispatch, getStore, useSelect } from '#/shell/store';
import { SHOWN } from '../model/ownIdentity';
import type { Region } from '../payOutRecords';

const formNow = () => getStore().getState().IdentityAuthentication;
const rowsOf = (regions: readonly Region[]) => regions.map(({ code, name }) => ({ key: code, text: name }));

/** The province to begin with: the one that is confirmed, if it still is on offer, or the first. */
async function firstProvince(): Promise<string | undefined> {
  // The form asks for the provinces as it opens, so this request is needed just when they are not
  // there yet.
  if (!formNow().province.length) await dispatch({ type: 'IdentityAuthentication/getAllProvinces', payload: {} });
  const { province, selectedProvince } = formNow();
  // A code of 99 on file that is not in the list 31, 33 gives 31. An empty list gives undefined,
  // which counts as a failed load.
  return (province.find(({ code }) => code === selectedProvince.code) ?? province[0])?.code;
}

interface Ends {
  confirmRegion: (province: Region, city: Region) => void;
  /** Takes back what was confirmed. */
  cancleRegion: () => void;
}

/** Chooses the province and city in which a bank keeps the account. */
export function useRegionWheel({ confirmRegion, cancleRegion }: Ends): { openRegion: () => void; panel: ReactElement } {
  const { province, city, selectedProvince, selectedCity } = useSelect((state) => state.IdentityAuthentication);
  const [show, setShow] = useState(false);
  /** The province to which the cities belong. */
  const [turned, setTurned] = useState('');

  async function loadCities(selectedProvince: string | undefined): Promise<boolean> {
    if (selectedProvince === undefined) return false;
    // Noted before the request, so a second turn to the same province meanwhile doesn't ask again.
    setTurned(selectedProvince);
    // Anything but `true` counts as failed.
    return (await dispatch({ type: 'IdentityAuthentication/getAllFirstLevelCity', selectedProvince })) === true;
  }
  function end(isLoaded: boolean): void {
    setShow(isLoaded);
    if (!isLoaded) toast(t('queryFailed'), SHOWN);
  }
  async function openRegion(): Promise<void> {
    // Taken before the wait, to tell afterwards whether the user is still on this page; if not,
    // neither the panel nor the message appears.
    const isStillOnTop = notePage();
    const isLoaded = await KivLoading.during(async () => loadCities(await firstProvince()));
    if (isStillOnTop()) end(isLoaded);
  }
  async function turnTo(provinceCode: string): Promise<void> {
    // A turn of the city column reports the same province and loads nothing. Success needs no step
    // here, as the panel is already visible.
    if (provinceCode !== turned && !(await loadCities(provinceCode))) end(false);
  }
  const panel = (
    <WheelPanel
      visible={show}
      title={t('bankRegion')}
      cancel={t('clean')}
      chosen={[selectedProvince.code, selectedCity.code]}
      columns={([provinceCode]) => [
        { label: t('province'), rows: rowsOf(province) },
        { label: t('city'), rows: provinceCode === turned ? rowsOf(city) : [] },
      ]}
      onTurn={([provinceCode = '']) => void turnTo(provinceCode)}
      onCancel={cancleRegion}
      onConfirm={([provinceCode, cityCode]) => {
        // The wheel knows codes alone, so they are turned back into whole regions. If either is
        // not found, as when no city is loaded, nothing is confirmed.
        const isChosen = (code?: string) => (region: Region) => region.code === code;
        const [inProvince, inCity] = [province.find(isChosen(provinceCode)), city.find(isChosen(cityCode))];
        if (inProvince && inCity) confirmRegion(inProvince, inCity);
      }}
      onClose={() => setShow(false)}
    />
  );
  return { openRegion: () => void openRegion(), panel };
}
