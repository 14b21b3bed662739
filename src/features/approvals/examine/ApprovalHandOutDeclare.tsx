/*
 * Shows a store's commission payout to whoever decides on it. Loading goes through useExamined,
 * which fetches the approval first and then runs loadDocument; the payout lands in the shared
 * ExamineAndApproveCommision state, from where the selector brings it back for the next render.
 * ApprovalPage gets the facts, the history of steps and the rules for deciding, all tied to the
 * same instance id.
 */
import { Text, View } from 'react-native';
import { makeStyles } from '#/components/styles';
import { t } from '#/i18n/i18n';
import { moneyText } from '#/i18n/moneyText';
import { dispatch, useSelect } from '#/shell/store';
import { ApprovalPage } from '../ApprovalPage';
import { stepsOf } from '../flow/history';
import { type ApprovalProps, examineRules, useExamined } from './useExamined';

/** A store wants to pay out its commission of a month. */
export default function ApprovalHandOutDeclare({ instanceId: id = '', fromPage }: ApprovalProps) {
  const s = useStyles();
  const payOut = useSelect((state) => state.ExamineAndApproveCommision.approveHandoutData);
  const approval = useExamined({
    id,
    // The keys from the approval's dataMap are left aside, because the instance id alone finds the
    // payout.
    loadDocument: () => [
      dispatch({
        type: 'ExamineAndApproveCommision/toGetCommissionPayApprove',
        payload: { instanceId: id, queryType: 2 },
      }),
    ],
  });
  // Stays undefined until the payout has come. An empty or null item list gives no band at all,
  // and an amount without text shows as "--".
  const document = payOut && {
    facts: [
      [t('storeName'), payOut.storeName],
      [t('divisionName'), payOut.branchName],
      [t('commissionMonth'), payOut.summaryDate],
      [t('commissionTotal'), moneyText(payOut.totalAmount)],
    ] as const,
    more: payOut.commissionCollectItems?.length ? (
      <View style={s.band}>
        {payOut.commissionCollectItems.map(({ typeName = '', commissionAmount }) => (
          <View key={typeName} style={s.line}>
            <Text style={s.fontTitle16}>{typeName}</Text>
            <Text style={[s.fontTitle16, s.fontMedium]}>{moneyText(commissionAmount) || '--'}</Text>
          </View>
        ))}
      </View>
    ) : undefined,
  };
  return (
    <ApprovalPage
      title={t('commissionApproval')}
      approval={approval}
      document={document}
      history={stepsOf(approval.flow?.nodeChangeResults)}
      rules={examineRules({ id, placeholder: () => 'fillInRemarkInformationOptional' })}
      fromPage={fromPage}
    />
  );
}

const useStyles = makeStyles((c) => ({
  band: { paddingHorizontal: 12, backgroundColor: c.card },
  line: { minHeight: 48, flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between', gap: 12 },
}));
