import { ErrorState } from '#/components/common/ListEmptyImage';
import { PageContainer } from '#/components/common/PageContainer';
import { PlaceholderRows } from '#/components/common/Placeholder';
import { useCommonStyles } from '#/components/common/styles';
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
