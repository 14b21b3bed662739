import { sayFailure } from '#/components/dialog/sayFailure';
import { keptWithWorkplace } from '#/features/home/workplace';
import { findDeptByOutBussiness } from '#/features/session/sessionService';
import { hasNoAnswer } from '#/net/result';
import { deptTypeEnum } from '#/shell/enums';
import { dispatch, type Select } from '#/shell/store';
import { queryPromotionInfo } from '../../commissionService';

/** How long the pages of the pay-out identity show what they say, in ms. */
export const SHOWN = 1500;

/** Whose identity, photos and card number these are. */
export const keepOwn = keptWithWorkplace(({ dispatch }) => dispatch({ type: 'IdentityAuthentication/resetState' }));

/** Looks up what is on file, for the pages that show it. */
export const loadIdentity = () => void dispatch({ type: 'IdentityAuthentication/getPromotionInfo', payload: {} });

/** Looks it up once something was filed. Until then nobody knows what may be filed next. */
export function reloadIdentity(): void {
  dispatch({ type: 'IdentityAuthentication/setOutcome', outcome: 'outdated' });
  loadIdentity();
}

interface ShopDepartment {
  code: string;
  name: string;
  /** No answer has come, which was said: nothing may be filed under what stands in. */
  isLost: boolean;
}

/** The department of the staff member's store. Their own stands in where there is no store, or none is found. */
export async function shopDepartment(select: Select): Promise<ShopDepartment> {
  const { userInfo, shopInfo } = select((state) => state.Common);
  const { shopId, deptCode = '' } = userInfo;
  const answer = shopId ? await findDeptByOutBussiness({ outBussinessId: shopId }) : undefined;
  if (answer && !answer.success) sayFailure(answer, undefined, SHOWN);
  const shop = answer?.data?.deptHeadInfoDTOList?.findLast(({ deptType }) => deptType === deptTypeEnum.SHOP);
  return {
    code: shop?.code || deptCode,
    name: shop?.deptName || shopInfo.name || '',
    isLost: answer !== undefined && hasNoAnswer(answer),
  };
}

/** What the company has on file for the staff member. */
export function findIdentity(select: Select, departmentCode: string): ReturnType<typeof queryPromotionInfo> {
  const { shopId } = select((state) => state.Common.userInfo);
  return queryPromotionInfo({ storeCodeList: [departmentCode], shopIdList: shopId ? [shopId] : null });
}
