/*
 * Shows a commission rule that is up for approval, with a row of figures for each product.
 * useExamined is given the way to load the rule, the rule itself is read from the
 * ExamineAndApproveCommision state, and the page gets no document until it is there. Rows show a
 * limited number of scopes; RuleBand leads to a page that is handed the full tables.
 */
import ChevronRight from 'lucide-react-native/icons/chevron-right';
import { Text, View } from 'react-native';
import { KivTouchableOpacity } from '#/components/button/KivTouchableOpacity';
import { Picture } from '#/components/images/Picture';
import { makeStyles, useColors } from '#/components/styles';
import { ExpandableText } from '#/components/text/ExpandableText';
import type { Declaration } from '#/features/results/declarationColumns';
import { t } from '#/i18n/i18n';
import { moneyText } from '#/i18n/moneyText';
import { Actions } from '#/shell/Actions';
import { dispatch, useSelect } from '#/shell/store';
import type { Amount } from '#/shell/utils/amounts';
import { ApprovalPage } from '../ApprovalPage';
import { stepsOf } from '../flow/history';
import type { CommissionRule } from './documents';
import { GoodsFigures } from './GoodsFigures';
import { type ApprovalProps, examineRules, useExamined } from './useExamined';

/**
 * Only undefined and null turn into dashes. A planned quantity of 0 is a real value and shows as
 * 0.
 */
const textOf = (value: unknown) => (value === undefined || value === null ? '--' : String(value));

/** What staff get for one piece, and how many are to be sold. */
const figuresOf = (product: Declaration, scopes: number) => [
  ...Array.from(
    { length: scopes },
    (_, at) =>
      [
        moneyText(product[`singleCommissionAmount${at + 1}`] as Amount) || '--',
        t('commissionOfScope', [at + 1]),
      ] as const,
  ),
  [textOf(product.planSales), t('plannedSalesQuantity')] as const,
];

/** More scopes than that stand in the tables alone. */
const MOST_SCOPES = 3;

/** A division wants a rule for its commission. */
export default function ApprovalCommisRuleDeclare({ instanceId: id = '', fromPage }: ApprovalProps) {
  const rule = useSelect((state) => state.ExamineAndApproveCommision.approveRuleData);
  // The ruleCode is handed in by useExamined and isn't among the props used here, so the rule
  // can't be asked for before loadDocument is called.
  const approval = useExamined({
    id,
    loadDocument: ({ ruleCode = '' }) => [
      dispatch({ type: 'ExamineAndApproveCommision/toGetCommissionRuleApprove', payload: { ruleCode } }),
    ],
  });
  // With a maxScopeColumn of 5 the rows get 3 scopes, that is singleCommissionAmount1 to
  // singleCommissionAmount3, and then the planned sales. Without a maxScopeColumn they get 0
  // scopes and the planned sales alone. If the start or the end of the time is missing, the filter
  // drops it, so no dash is left hanging.
  const document = rule && {
    facts: [
      [t('commissionRuleName'), rule.ruleName],
      [t('implementingDiv'), rule.branchRelations?.map(({ branchName }) => branchName).join('、')],
      [t('commissionRuleTime'), [rule.startTime, rule.endTime].filter(Boolean).join(' – ')],
    ] as const,
    more: <RuleBand rule={rule} />,
    goods: {
      alwaysShown: 1,
      rows: (rule.declarations ?? []).map((product) => (
        <GoodsFigures
          key={String(product.goodsCode)}
          code={textOf(product.goodsCode)}
          name={textOf(product.goodsName)}
          figures={figuresOf(product, Math.min(rule.maxScopeColumn ?? 0, MOST_SCOPES))}
        />
      )),
    },
  };
  // The history is read from the flow and the document from the store, so either may be there
  // before the other.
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

/** What the rule says, and the way to all its figures. */
function RuleBand({ rule }: { rule: CommissionRule }) {
  const s = useStyles();
  const { text3 } = useColors();
  const { declarations, branchRelations, maxScopeColumn } = rule;
  // Passes maxScopeColumn on as it is, not cut to MOST_SCOPES, so the scopes left out of the rows
  // can still be shown there. Missing lists go as empty ones.
  const showFigures = () =>
    Actions.push({
      routeName: 'ShowDocumentPage',
      props: {
        title: t('commissionRuleFigures'),
        declarations: declarations ?? [],
        branchRelations: branchRelations ?? [],
        maxScopeColumn,
      },
    });
  // The link tests the length with a ternary that ends in null. With && an empty list would leave
  // a bare 0 in the View, and React Native refuses text outside a Text.
  return (
    <View style={s.band}>
      {rule.ruleDesc ? <ExpandableText numberOfLines={3} content={rule.ruleDesc} style={s.fontTitle14} /> : null}
      {declarations?.length ? (
        <KivTouchableOpacity timeOut={500} style={s.link} onPress={showFigures}>
          <Text style={[s.fontTitle16, s.flex1]}>{t('commissionRuleFigures')}</Text>
          <Picture source={ChevronRight} size={16} color={text3} />
        </KivTouchableOpacity>
      ) : null}
    </View>
  );
}

const useStyles = makeStyles((c) => ({
  band: { paddingTop: 12, paddingHorizontal: 12, backgroundColor: c.card },
  link: { height: 48, flexDirection: 'row', alignItems: 'center', gap: 8 },
}));
