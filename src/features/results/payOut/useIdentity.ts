import { useEffect, useRef } from 'react';
import { useSelect } from '#/shell/store';
import { useSaleResumed } from '#/shell/useSale';
import { loadIdentity } from './model/ownIdentity';

/** Looks up what is on file when a page opens, and once more when it was forgotten with a change of store. */
export function useIdentity(): void {
  const isForgotten = useSelect(({ IdentityAuthentication, Common }) =>
    Boolean(!IdentityAuthentication.outcome && Common.userInfo.pin),
  );
  const isOpening = useRef(true);
  useEffect(() => {
    if (isOpening.current || isForgotten) loadIdentity();
    isOpening.current = false;
  }, [isForgotten]);
  // Something may have been filed above this page.
  useSaleResumed(loadIdentity);
}
