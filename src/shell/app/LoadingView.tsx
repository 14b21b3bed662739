import { useEffect } from 'react';
import { DEFAULT_LANGUAGE } from '#/i18n/i18n';
import { initLanguage } from '#/i18n/initLanguage';
import { Actions } from '../Actions';

/** The first screen: leads to the list of all screens. */
export default function LoadingView() {
  useEffect(() => {
    initLanguage(DEFAULT_LANGUAGE).then(() => Actions.resetTo({ routeName: 'RouteList' }));
  }, []);
  return null;
}
