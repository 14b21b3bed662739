/*
 * Shows three web pages about a product under tabs. Each tab keeps its own failure state, so one
 * page that doesn't load can be retried while the others stay as they are.
 */
import { useState } from 'react';
import { ListEmptyImage } from '#/components/list/ListEmptyImage';
import { PageContainer } from '#/components/page/PageContainer';
import { useColors } from '#/components/styles';
import { KivWebView } from '#/components/webView/KivWebView';
import { t } from '#/i18n/i18n';
import { VexaScrollTabView } from '#/kit/VexaScrollTabView';
import { Actions } from '#/shell/Actions';
import { backToWork } from '#/shell/openHome';
import type { ProductDetail } from './detail/productRecords';
import { useSaleKind } from './saleKind';

const { ScrollTabView } = VexaScrollTabView;

interface Props {
  /**
   * Each address may be missing; an empty record still gives all three tabs, with the empty notice
   * in each.
   */
  productInfo: Partial<Pick<ProductDetail, 'proDescribes' | 'proSpecifications' | 'proAfterSale'>>;
}

/** One of the pages. The others stay usable when it can't be reached. */
function InfoPage({ uri }: { tabLabel: string; uri?: string | null }) {
  const [hasFailed, setHasFailed] = useState(false);
  // A missing, null or empty address never reaches the web view. It stands below the state hook
  // because React needs hooks to run in the same order at each render.
  if (!uri) return <ListEmptyImage text={t('noData')} />;
  if (hasFailed) {
    // Clearing the flag brings the web view back. It was unmounted while the error showed, so it
    // is created anew and loads the address from the start.
    const retry = { title: t('retry'), onPress: () => setHasFailed(false) };
    return <ListEmptyImage text={t('networkError')} action={retry} />;
  }
  return (
    <KivWebView
      source={{ uri }}
      androidPhysicalBack
      onAndroidPhysicalBack={() => Actions.pop()}
      disableDefaultErrorHandle
      onError={() => setHasFailed(true)}
      onContentProcessDidTerminate={backToWork}
    />
  );
}

/** What the back end tells of a product: introduction, specifications and what is in the box. */
export default function ProductDetailInfoView({ productInfo }: Props) {
  const { card } = useColors();
  const { isDeposit } = useSaleKind();
  const { proDescribes, proSpecifications, proAfterSale } = productInfo;
  // For a deposit product the third tab changes its title but still shows the address in
  // `proAfterSale`. The titles also serve as keys below, so they have to differ from one another.
  const pages = [
    { title: t('productIntroduction'), uri: proDescribes },
    { title: t('specifications'), uri: proSpecifications },
    { title: t(isDeposit ? 'afterSalesGuarantee' : 'packageList'), uri: proAfterSale },
  ];
  return (
    <PageContainer title={t('productParametersDetail')} style={{ backgroundColor: card }}>
      <ScrollTabView tabBarPosition="top" initialPage={0} preLoad locked>
        {pages.map(({ title, uri }) => (
          <InfoPage key={title} tabLabel={title} uri={uri} />
        ))}
      </ScrollTabView>
    </PageContainer>
  );
}
