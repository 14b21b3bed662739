/*
 * Adapts a carrier document to the shared approval page. That page gets a loader, which fetches
 * the document by its form number, and a mapping that turns the record into label and value pairs
 * plus a block of photos and coupons. The page itself keeps no state.
 */
import { View } from 'react-native';
import { makeStyles } from '#/components/styles';
import type { ApprovalDocument } from '#/features/approvals/ApprovalBody';
import { type ApprovalProps, DocumentApproval } from '#/features/deposit/documents/DocumentApproval';
import { t } from '#/i18n/i18n';
import { moneyText } from '#/i18n/moneyText';
import { Coupons } from './Coupons';
import type { CarrierDocument } from './carrierRecords';
import { getOrderDetails } from './carrierService';
import { FiledPhotos } from './FiledPhotos';

/**
 * The element under more is created for every document; Proofs decides on its own whether it draws
 * anything.
 */
const documentOf = (paper: CarrierDocument): ApprovalDocument => ({
  facts: [
    [t('customerName'), paper.customerName],
    [t('businessPhoneNumber'), paper.businessPhone],
    [t('paperOperator'), paper.ispTypeName],
    [t('operatorNumber'), paper.ispNum],
    [t('paperPackageName'), paper.comboRuleName],
    [t('prepaymentAmount'), moneyText(paper.prepayAmount)],
    [t('remark'), paper.orderRemark],
  ],
  more: <Proofs paper={paper} />,
});

function Proofs({ paper }: { paper: CarrierDocument }) {
  const s = useStyles();
  const coupons = paper.couponList ?? [];
  // Returning null avoids an empty padded band when there are neither photos nor coupons. Null,
  // missing and empty imageKeys are treated alike.
  if (!paper.imageKeys && !coupons.length) return null;
  return (
    <View style={s.band}>
      {paper.imageKeys ? <FiledPhotos imageKeys={paper.imageKeys} /> : null}
      <Coupons coupons={coupons} />
    </View>
  );
}

/** Whether what a customer has signed with a carrier is in order. */
export default function ApprovalDetails(props: ApprovalProps) {
  // The props are spread first, so the title and the two functions given here win over props of
  // the same name.
  return (
    <DocumentApproval
      {...props}
      title={t('operatorDocument')}
      getDocument={(formNum) => getOrderDetails({ formNum })}
      documentOf={documentOf}
    />
  );
}

const useStyles = makeStyles((c) => ({
  band: { gap: 12, padding: 12, backgroundColor: c.card },
}));
