import { getStore } from '#/shell/store';

/** Whose circle friends a call is about. */
export const ownCircle = () => ({ servicerErp: getStore().getState().Common.userInfo.vexaErp });
