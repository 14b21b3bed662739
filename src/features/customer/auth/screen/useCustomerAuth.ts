import { useEffect, useEffectEvent, useLayoutEffect, useRef, useState } from 'react';
import { Actions, getCurrentRouteName } from '#/shell/Actions';
import { localStorageEnum } from '#/shell/enums';
import { Global } from '#/shell/Global';
import { recall, remember } from '#/shell/storage';
import { setCustomerAuthPV } from '#/shell/tracks/customers';
import { useReturn } from '#/shell/useReturn';
import { useRouteClosed } from '#/shell/useRouteClosed';
import { useSale } from '#/shell/useSale';
import type { Phone } from '../../phone/PhoneFields';
import { authorizedToolEnum } from '../../phoneAuth';
import { type AuthorizationScene, customerAuthGetQRCodeParamsByTenant } from '../../tenant/authCodeRequest';
import { customerAuthFirstInitGuideVisibleByTenant } from '../../tenant/authTexts';
import { isVisitOnTop } from '../visit';

const FIRST_VISIT = 'isFirstInitCustomerAuth';

/** Closes what has been opened since, so that the top page leads back to whoever asked. */
function closeBelowTop(): void {
  const routeNames = getCurrentRouteName();
  const own = routeNames.lastIndexOf('CustomerAuth');
  if (own >= 0) Actions.deleteRoutes(own, routeNames.length - 1 - own);
}

/** Asks for a customer's consent for as long as the page is open. */
export function useCustomerAuth(scene: AuthorizationScene, callback?: (customerPin?: string) => void) {
  const { dispatch, getState } = useSale();
  const [showTips, isShowTips] = useState(true);
  const [isGuideShown, setGuideShown] = useState(false);
  const isClosed = useRef(false);
  /** A customer who has agreed in the moment in which a notice led to another page. */
  const waiting = useRef<string>(undefined);
  const [phoneAuthInfo, handlePhoneInfoChange] = useState<Phone>({ areaCode: '', mobile: '' });

  /** The code is used up. Where this page stays all the same, as after a failure, the next customer needs another. */
  const offerCode = () => {
    if (!isClosed.current) dispatch({ type: 'CustomerAuth/updateState', payload: { needReload: true } });
  };
  const handOn = (pin?: string) => {
    callback?.(pin);
    offerCode();
  };
  const onFound = async (pin: string) => {
    if (!(await dispatch({ type: 'CustomerAuth/setPinAndFetchUserInfo', num: 3, pin }))) return offerCode();
    // Closing this page would close what has opened above it, and this customer's sale has been put aside for that.
    if (!isVisitOnTop()) {
      waiting.current = pin;
      return;
    }
    if (callback) closeBelowTop();
    handOn(pin);
  };
  const getQRCode = () => {
    void dispatch({ type: 'CustomerAuth/canGetAuthResult' });
    const authorizedTool = authorizedToolEnum[Global.isPosDevice ? 'POS' : 'APP'];
    const request = customerAuthGetQRCodeParamsByTenant({ scene, authorizedTool });
    void dispatch({ type: 'CustomerAuth/getQRCode', scene: request, callback: (pin) => void onFound(pin) });
  };

  // Another visit may lie below: whoever scanned its code here would wait for nothing.
  useLayoutEffect(() => dispatch({ type: 'CustomerAuth/setStateInit' }), [dispatch]);
  const defaultInit = useEffectEvent(async () => {
    setCustomerAuthPV();
    getQRCode();
    if ((await recall(FIRST_VISIT)) === localStorageEnum.false) return;
    void remember(FIRST_VISIT, localStorageEnum.false);
    setGuideShown(customerAuthFirstInitGuideVisibleByTenant());
  });
  useEffect(() => void defaultInit(), []);
  useRouteClosed(() => {
    isClosed.current = true;
    void dispatch({ type: 'CustomerAuth/breakGetAuthResult' });
    dispatch({ type: 'CustomerAuth/setStateInit' });
  });

  // Another visit that lay above takes its code along, though only after this.
  useReturn(() =>
    setTimeout(() => {
      if (isClosed.current) return;
      const pin = waiting.current;
      waiting.current = undefined;
      if (pin) void onFound(pin);
      else if (!getState().CustomerAuth.qrcode) getQRCode();
    }),
  );

  return {
    showTips,
    isShowTips,
    isGuideShown,
    handleIsFirstInitClick: () => setGuideShown(false),
    handlePhoneInfoChange,
    handOn,
    getQRCode,
    onShow: () => Actions.push({ routeName: 'CustomerList', props: { scene, callback } }),
    handleGoToRegister() {
      const { areaCode: initAreaCode, mobile: initMobile } = phoneAuthInfo;
      Actions.push({ routeName: 'CustomerRegister', props: { initAreaCode, initMobile, scene, callback } });
    },
    async selectPublicPin() {
      // A customer may have agreed while the finger was on its way.
      if (isClosed.current || !(await dispatch({ type: 'CustomerAuth/selectCommonPin' }))) return;
      await dispatch({ type: 'CustomerAuth/breakGetAuthResult' });
      handOn();
    },
  };
}
