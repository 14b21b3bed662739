import type { RootState } from '#/shell/store';

/** Who is signed in, and for whom. */
export const accountOf = ({ Common: { userInfo } }: RootState): string =>
  userInfo.pin ? [userInfo.pin, userInfo.tenantId].join('/') : '';

/** Whose home it is: the account and the store that it works for now. */
export const ownerOf = ({ Common: { userInfo } }: RootState): string =>
  userInfo.pin ? [userInfo.pin, userInfo.tenantId, userInfo.shopId, userInfo.bStoreId].join('/') : '';
