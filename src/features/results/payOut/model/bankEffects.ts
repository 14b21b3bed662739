import { KivLoading } from '#/components/dialog/KivLoading';
import { newestOnly } from '#/shell/newest';
import type { Effects } from '#/shell/store';
import { queryAllBank, queryAllFirstLevelCity, queryAllProvince, queryBankUnionInfo } from '../../commissionService';
import { groupBanks } from './groupBanks';

/** Each answers whether the list has come. */
type IsLoaded = Promise<boolean>;

const cities = newestOnly();
const choices = newestOnly();

/** All provinces, with `isFirst` also the cities of the first one. */
export async function getAllProvinces({ payload }: { payload: { isFirst?: boolean } }, { put }: Effects): IsLoaded {
  const { success, data } = await queryAllProvince({});
  if (!success) return false;
  const province = data ?? [];
  put({ type: 'IdentityAuthentication/setProvinces', payload: { province } });
  if (!payload.isFirst) return true;
  const [first] = province;
  return Boolean(
    await put({ type: 'IdentityAuthentication/getAllFirstLevelCity', selectedProvince: first?.code ?? '' }),
  );
}

/** The cities of a province. Those of another one are gone at once: none of them may be confirmed for it. */
export async function getAllFirstLevelCity(
  { selectedProvince }: { selectedProvince: string },
  { put }: Effects,
): IsLoaded {
  const isNewest = cities.begin();
  put({ type: 'IdentityAuthentication/setCitys', payload: { city: [] } });
  const { success, data } = await queryAllFirstLevelCity({ parentCode: selectedProvince });
  if (!isNewest()) return true;
  if (!success) return false;
  put({ type: 'IdentityAuthentication/setCitys', payload: { city: data ?? [] } });
  return true;
}

export async function getAllBank(_: { payload: object }, { put }: Effects): IsLoaded {
  const isNewest = choices.begin();
  const { success, data } = await KivLoading.during(() => queryAllBank({}));
  if (isNewest())
    put({
      type: 'IdentityAuthentication/setMainBanks',
      mainBanks: groupBanks(data?.filter(({ bankName }) => bankName) ?? []),
    });
  return success;
}

/** The branches of a bank in a city. */
export async function getBankUnionInfo(
  { payload }: { payload: Parameters<typeof queryBankUnionInfo>[0] },
  { put }: Effects,
): IsLoaded {
  const isNewest = choices.begin();
  const { success, data } = await KivLoading.during(() => queryBankUnionInfo(payload));
  if (!success || !isNewest()) return success;
  const allBanks = data?.filter(({ opBankName }) => opBankName) ?? [];
  put({ type: 'IdentityAuthentication/setAllBanks', allBanks });
  put({ type: 'IdentityAuthentication/setBankListResult', bankListResult: allBanks });
  return true;
}

/** The choice has closed: nothing of it shows when the next one opens, whenever it arrives. */
export async function clearBanks(_: object, { put }: Effects): Promise<void> {
  choices.drop();
  put({ type: 'IdentityAuthentication/setAllBanks', allBanks: [] });
  put({ type: 'IdentityAuthentication/setBankListResult', bankListResult: [] });
  put({ type: 'IdentityAuthentication/setMainBanks', mainBanks: [] });
}
