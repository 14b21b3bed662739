/*
 * Frames one of two contents under a title with a button to the home page: a table of declarations
 * if the props carry any, or else an agreement to confirm. The remaining props go through to that
 * content unchanged.
 */
import House from 'lucide-react-native/icons/house';
import { BarButton } from '#/components/page/NavigationBar';
import { PageContainer } from '#/components/page/PageContainer';
import { useCommonStyles } from '#/components/styles';
import { backHomePage } from '#/features/home/homeNavigation';
import { t } from '#/i18n/i18n';
import { Declarations, type DeclarationsProps } from '../../commission/Declarations';
import { type DocumentProps, ReadDocument } from './ReadDocument';

interface Props extends DocumentProps, DeclarationsProps {
  title?: string;
}

/** A document to read: an agreement that has to be confirmed, or what is declared for approval. */
export default function ShowDocumentPageView({ title, ...content }: Props) {
  const s = useCommonStyles();
  // An empty array still counts as a table, since it is truthy; only null and undefined fall
  // through to the agreement.
  const isTable = Boolean(content.detailData ?? content.declarations);
  return (
    <PageContainer
      title={title}
      rightCon={<BarButton icon={House} label={t('backToHome')} onPress={() => backHomePage()} />}
      hasBottomTabBar={!isTable}
      style={s.bgColorGray}
    >
      {isTable ? <Declarations {...content} /> : <ReadDocument {...content} />}
    </PageContainer>
  );
}
