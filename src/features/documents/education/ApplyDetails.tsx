/*
 * Shows one education discount application as a paper page. useDetail runs getApplyDetails, the
 * component turns the answer into a state, facts and sections, and PaperPage draws them together
 * with the approval it was given. The callback for useReturn and the reload handler both call the
 * same load.
 */
import { PhotoStrip } from '#/components/images/PhotoStrip';
import { viewPhotos } from '#/components/images/viewPhotos';
import { useDetail } from '#/components/page/useDetail';
import { t } from '#/i18n/i18n';
import { useReturn } from '#/shell/useReturn';
import { PaperPage, type PaperProps } from '../papers/PaperPage';
import { applicationStates } from './educationRecords';
import { getApplyDetails } from './educationService';
import { ProductStrip } from './ProductStrip';

/** An application for the education discount. */
export default function ApplyDetails({ formNum, approval }: PaperProps) {
  const { detail, isFailed, load } = useDetail(() => getApplyDetails(formNum), 'requestFailed', 2000);
  useReturn(() => void load());
  // A missing list counts as empty, and an empty one leaves out the whole photo section below.
  const photos = detail?.uploadUrlList ?? [];
  // A status that applicationStates does not hold leaves state undefined, while statusName is
  // still passed on. A pressed photo is opened alone, hence the index 0.
  const paper = detail && {
    state: applicationStates.find(([status]) => status === detail.status)?.[1],
    stateName: detail.statusName,
    subject: t('eduDiscountOrderNumberPlaceholder', [detail.appleNum ?? '--']),
    facts: [
      [
        [t('customerName'), detail.customerName],
        [t('storeName'), detail.storeName],
        [t('shoppingGuide'), detail.userName],
        [t('paperNumber'), detail.formNum],
        [t('applicationTime'), detail.createTime],
      ],
    ] as const,
    sections: [
      { title: t('orderGoods'), content: <ProductStrip products={detail.formDetailList ?? []} /> },
      photos.length > 0 && {
        title: t('paperPhotos'),
        content: (
          <PhotoStrip label={t('paperPhotos')} photos={photos} onView={(at) => viewPhotos([photos[at] ?? ''], 0)} />
        ),
      },
    ],
  };
  return (
    <PaperPage
      title={t('eduApplication')}
      paper={paper}
      approval={approval}
      isFailed={isFailed}
      onReload={() => void load()}
    />
  );
}
