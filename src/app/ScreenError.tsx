import { ErrorState } from '#/components/common/ListEmptyImage';
import { PageContainer } from '#/components/common/PageContainer';
import { useColors } from '#/components/common/styles';
import { t } from '#/i18n/i18n';
import { Actions } from '#/shell/Actions';

/** What a screen that broke leaves: the rest of the application goes on. */
export function ScreenError({ onReload }: { onReload: () => void }) {
  const c = useColors();
  const isLast = Actions.getCurrentRoutes().length < 2;
  return (
    <PageContainer hideLeftIcon={isLast} style={{ backgroundColor: c.card }}>
      <ErrorState text={t('screenFailed')} onReload={onReload} />
    </PageContainer>
  );
}
