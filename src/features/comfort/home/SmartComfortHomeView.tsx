/*
 * Frames the quick sales section as a page, reports the page view once when mounted, and clears up
 * the previous sale whenever the page gains focus.
 */
import { useFocusEffect } from '@react-navigation/native';
import { useCallback, useEffect } from 'react';
import { PageContainer } from '#/components/page/PageContainer';
import { useCommonStyles } from '#/components/styles';
import { endComfortSale } from '#/features/session/comfortSale';
import { t } from '#/i18n/i18n';
import { setSmartComfortHomePV } from '#/shell/tracks/products';
import { useSale } from '#/shell/useSale';
import { QuickSalesHomeSection } from './QuickSalesHomeSection';

/** Where all sales of smart comfort begin, and lead back to. */
export default function SmartComfortHomeView() {
  const s = useCommonStyles();
  const sale = useSale();
  useEffect(() => setSmartComfortHomePV(), []);
  // `useFocusEffect` runs again when its callback changes, hence `useCallback`: without it every
  // render would end the sale. A changed `sale` runs it again as well.
  useFocusEffect(useCallback(() => endComfortSale(sale), [sale]));
  return (
    <PageContainer title={t('menu-smartComfort')} style={s.bgColorGray}>
      <QuickSalesHomeSection />
    </PageContainer>
  );
}
