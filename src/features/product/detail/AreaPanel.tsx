/*
 * Lets the user pick a delivery region in a sheet and stores it as the regional address. `Areas`
 * loads the first lists when it mounts, and the picker asks for each deeper level through the
 * `address` effects, which fill the slice it reads from. A finished choice goes through `regionOf`
 * into the store, and then the parent is told.
 */
import { useEffect } from 'react';
import type { ChosenArea } from '#/components/area/areaRecords';
import { KivAreaSelectByTenant } from '#/components/area/KivAreaSelectByTenant';
import { SheetPanel } from '#/components/sheet/Sheet';
import type { RegionalAddress } from '#/features/session/sessionRecords';
import { t } from '#/i18n/i18n';
import { dispatch, getStore, useSelect } from '#/shell/store';

/** The region that was chosen in the area picker, two to four levels deep. */
export function regionOf([province, city, county, town]: readonly ChosenArea[]): Partial<RegionalAddress> {
  // County and town keys are left out when those levels weren't chosen, instead of being set to
  // undefined. Three levels give no `townId` or `townName` at all; a fourth with the value '0'
  // keeps its id but gets an empty name.
  return {
    provinceName: province?.name,
    provinceId: province?.value,
    cityName: city?.name,
    cityId: city?.value,
    ...(county && { countyName: county.name, countyId: county.value }),
    ...(town && { townId: town.value, townName: town.value === '0' ? '' : town.name }),
  };
}

interface Props {
  visible: boolean;
  onClose: () => void;
  /** Another region holds from now on. */
  onChange: () => void;
}

function Areas({ onClose, onChange }: Omit<Props, 'visible'>) {
  const { province, city, area, street, isNeedInit } = useSelect((state) => state.address);
  const { provinceId, cityId, countyId, townId } = useSelect((state) => state.Common.regionalAddress);
  // Reads the store directly and runs once per mount, so storing a new region does not load the
  // lists again.
  useEffect(() => {
    const { provinceId, cityId, countyId } = getStore().getState().Common.regionalAddress;
    // Without a saved province there is nothing to preselect, so both flags are false.
    const isGetCityInfo = Boolean(provinceId);
    void dispatch({
      type: 'address/getProvinceInfo',
      params: { provinceId, cityId, countyId },
      isGetCityInfo,
      isNeedInit: isGetCityInfo,
    });
  }, []);
  return (
    <KivAreaSelectByTenant
      async
      popupTitleName={t('deliveryDes')}
      popupTextStyle={{ fontSize: 22 }}
      cols={4}
      availableRegions={province}
      city={city}
      counties={area}
      towns={street}
      savedRegionArr={[provinceId, cityId, countyId, townId]}
      isNeedInit={isNeedInit}
      changeInit={() => dispatch({ type: 'address/setIsNeedInit', isNeedInit: false })}
      getCity={(provinceId, callBack) =>
        void dispatch({ type: 'address/getCityInfo', params: { provinceId }, callBack })
      }
      getCounties={(provinceId, cityId, callBack) =>
        void dispatch({ type: 'address/getAreaInfo', params: { provinceId, cityId }, callBack })
      }
      getTowns={(provinceId, cityId, countyId, callBack) =>
        void dispatch({ type: 'address/getStreetInfo', params: { provinceId, cityId, countyId }, callBack })
      }
      onChange={(choice) => {
        // The address is stored first, so whatever `onChange` reloads can already read the new
        // region.
        dispatch({ type: 'Common/setRegionalAddress', address: regionOf(choice) });
        onClose();
        onChange();
      }}
      onClose={onClose}
    />
  );
}

/** Where the product is to go: price, stock and offers depend on it. */
export function AreaPanel({ visible, onClose, onChange }: Props) {
  return (
    <SheetPanel visible={visible} title={t('deliveryDes')} onClose={onClose}>
      <Areas onClose={onClose} onChange={onChange} />
    </SheetPanel>
  );
}
