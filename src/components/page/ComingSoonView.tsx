import { t } from '#/i18n/i18n';
import { ListEmptyImage } from '../list/ListEmptyImage';
import { useCommonStyles } from '../styles';
import { PageContainer } from './PageContainer';

/** Stands in the place of a feature that isn't there yet. */
export default function ComingSoonView({ title }: { title: string }) {
  const s = useCommonStyles();
  return (
    <PageContainer title={title} style={s.bgColorGray}>
      <ListEmptyImage type={ListEmptyImage.ImgType[2]} text={t('stayTuned')} />
    </PageContainer>
  );
}
