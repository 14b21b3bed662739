/*
 * Fills the order detail page while there is no order to show: placeholder rows during loading,
 * and after that an error state whose reload calls back to the caller.
 */
import { ErrorState } from '#/components/list/ListEmptyImage';
import { PlaceholderRows } from '#/components/list/Placeholder';
import { PageContainer } from '#/components/page/PageContainer';
import { useCommonStyles } from '#/components/styles';
import { t } from '#/i18n/i18n';

/** In place of an order that isn't there. */
export function NoOrder({ isLoading, onReload }: { isLoading: boolean; onReload: () => void }) {
  const s = useCommonStyles();
  return (
    <PageContainer title={t('orderDetails')} style={s.bgColorGray}>
      {isLoading ? <PlaceholderRows /> : <ErrorState onReload={onReload} />}
    </PageContainer>
  );
}
