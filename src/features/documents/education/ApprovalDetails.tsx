/*
 * Sets up the shared DocumentApproval for an education discount application. getApplyDetails
 * fetches the application, and documentOf turns it into the facts, the goods and the photos to
 * decide on.
 */
import { View } from 'react-native';
import { PhotoStrip } from '#/components/images/PhotoStrip';
import { viewPhotos } from '#/components/images/viewPhotos';
import { makeStyles } from '#/components/styles';
import type { ApprovalDocument } from '#/features/approvals/ApprovalBody';
import { type ApprovalProps, DocumentApproval } from '#/features/deposit/documents/DocumentApproval';
import { t } from '#/i18n/i18n';
import { useSelect } from '#/shell/store';
import { ApplicationProduct } from './ApplicationProduct';
import type { ApplicationDetail } from './educationRecords';
import { getApplyDetails } from './educationService';

/**
 * Needs nothing but the application, so it can stand outside the component and stay the same
 * across renders. Missing lists of products or photos are treated as empty.
 */
const documentOf = (application: ApplicationDetail): ApprovalDocument => ({
  facts: [
    [t('customerName'), application.customerName],
    [t('eduOrderNumber'), application.appleNum],
    [t('storeName'), application.storeName],
  ],
  goods: {
    rows: (application.formDetailList ?? []).map((product) => (
      <ApplicationProduct key={product.skuId} product={product} isLast />
    )),
  },
  more: <Proofs photos={application.uploadUrlList ?? []} />,
});

/**
 * Without photos there is no band at all, since its padding alone would leave an empty strip. A
 * pressed photo is opened alone, hence the index 0.
 */
function Proofs({ photos }: { photos: readonly string[] }) {
  const s = useStyles();
  if (!photos.length) return null;
  return (
    <View style={s.band}>
      <PhotoStrip label={t('paperPhotos')} photos={photos} onView={(at) => viewPhotos([photos[at] ?? ''], 0)} />
    </View>
  );
}

/** Whether a customer gets the education discount. */
export default function ApprovalDetails(props: ApprovalProps) {
  // The pin of the signed-in user, not of the customer; it becomes part of the question for the
  // approval.
  const pin = useSelect((state) => state.Common.userInfo.pin);
  return (
    <DocumentApproval
      {...props}
      title={t('eduApplication')}
      asker={{ pin }}
      getDocument={getApplyDetails}
      documentOf={documentOf}
    />
  );
}

const useStyles = makeStyles((c) => ({
  band: { padding: 12, backgroundColor: c.card },
}));
