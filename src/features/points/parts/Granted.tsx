import type { ReactNode } from 'react';
import { ListEmptyImage } from '#/components/list/ListEmptyImage';
import { PageContainer } from '#/components/page/PageContainer';
import { t } from '#/i18n/i18n';
import { type PointsButton, useMay } from '../rights';

interface Props {
  button: PointsButton;
  title: string;
  children: ReactNode;
}

/** A page for those who have its right, wherever they come from: messages and mini-apps know none. */
export function Granted({ button, title, children }: Props) {
  if (useMay(button)) return children;
  return (
    <PageContainer title={title}>
      <ListEmptyImage text={t('noMenuPermission')} />
    </PageContainer>
  );
}
