/*
 * Lists the user's own records, one tab for incentives and one for deductions, for a chosen
 * period. The list's query holds both tab and period, so the tabs, the total, the cards and the
 * detail sheets all follow from it. A change of either goes through list.ask, and the answer's
 * first page also brings the total. A pressed record opens in the sheet of its kind, and the
 * appeal routes are reached from a card or from the deduction sheet.
 */
import FileText from 'lucide-react-native/icons/file-text';
import { useState } from 'react';
import { View } from 'react-native';
import { emptyIcon2 } from '#/components/images/icons';
import { ListTabs } from '#/components/list/ListTabs';
import { RecordRows } from '#/components/list/RecordRows';
import { useRecords } from '#/components/list/useRecords';
import { BarButton } from '#/components/page/NavigationBar';
import { PageContainer } from '#/components/page/PageContainer';
import { useCommonStyles } from '#/components/styles';
import { showPhoto } from '#/features/order/photos/PhotoPreview';
import { t } from '#/i18n/i18n';
import { Actions } from '#/shell/Actions';
import { today } from '#/shell/days';
import { useReturn } from '#/shell/useReturn';
import { useSteady } from '#/shell/useSteady';
import { FLOW_TYPE_DEDUCT, FLOW_TYPE_INCENTIVE, mayAppeal } from '../constants';
import { noRecord, type PointsRecord, recordKey } from '../pointsRecords';
import { type OwnQuery, queryOwnRecords } from '../pointsService';
import { DeductDetailModal } from './DeductDetailModal';
import { IncentiveDetailModal } from './IncentiveDetailModal';
import { MonthPickerModal } from './MonthPickerModal';
import { PeriodTotal } from './PeriodTotal';
import { PointsRecordCard } from './PointsRecordCard';

/** The points that the staff member was given and has lost. */
export function PersonalPointsList() {
  const s = useCommonStyles();
  // Sums by query object, not by its contents: a lookup succeeds only with the very object that
  // was loaded. A query without an answer yet finds nothing, and PeriodTotal shows '--' instead of
  // the previous period's sum.
  const [totals, setTotals] = useState<ReadonlyMap<OwnQuery, number>>(new Map());
  // Held in state so that the object stays the same across renders, which the map above relies on.
  // The first seven characters of the day make the month: "2024-05-17" gives "2024-05".
  const [first] = useState<OwnQuery>(() => ({ flowType: FLOW_TYPE_INCENTIVE, monthKey: today().slice(0, 7) }));
  const list = useRecords({
    async load(query: OwnQuery, page) {
      const answer = await queryOwnRecords(query, page);
      // Only a successful first page sets the sum; later pages leave it alone. Copying the map
      // gives React a new reference, without which the total wouldn't be drawn again.
      if (answer.success && page === 0) setTotals((now) => new Map(now).set(query, answer.total));
      return answer;
    },
    first,
    keyOf: recordKey,
  });
  const { flowType, monthKey } = list.query;
  const isDeduct = flowType === FLOW_TYPE_DEDUCT;
  const [showPicker, setShowPicker] = useState(false);
  // One record serves both detail sheets: isDeduct picks the visible one, and undefined hides
  // both.
  const [opened, setOpened] = useState<PointsRecord>();

  // A record that can still be appealed goes to the form, any other to the result. Callers offer
  // this action only where one of the two applies.
  const openAppeal = useSteady((item: PointsRecord) => {
    Actions.push({
      routeName: mayAppeal(item) ? 'EmployeePointsAppeal' : 'EmployeePointsAppealResult',
      props: { item },
    });
  });
  // An appeal is filed on another route and can change a record's state, so the list is renewed on
  // the way back.
  useReturn(list.renew);
  const renderRecord = useSteady((item: PointsRecord) => (
    <PointsRecordCard
      item={item}
      isDeduct={isDeduct}
      onDetailPress={setOpened}
      onActionPress={openAppeal}
      onImagePress={(uri) => showPhoto({ uri })}
    />
  ));
  const close = () => setOpened(undefined);
  return (
    <View style={s.flex1}>
      <PageContainer
        title={t('pointsMyTitle')}
        rightCon={
          <BarButton
            icon={FileText}
            label={t('pointsDeductRuleTitle')}
            onPress={() => Actions.push({ routeName: 'EmployeePointsDeductRule' })}
          />
        }
        style={s.bgColorGray}
      >
        <ListTabs
          tabs={[
            { name: t('pointsIncentives'), value: FLOW_TYPE_INCENTIVE },
            { name: t('pointsDeductions'), value: FLOW_TYPE_DEDUCT },
          ]}
          chosen={flowType}
          onChoose={(next) => {
            // Pressing the current tab again asks for nothing, so the list isn't loaded anew.
            if (next !== flowType) void list.ask({ flowType: next });
          }}
        />
        <PeriodTotal
          isDeduct={isDeduct}
          monthKey={monthKey}
          points={totals.get(list.query)}
          onChoosePeriod={() => setShowPicker(true)}
        />
        <RecordRows
          list={list}
          keyOf={recordKey}
          renderRecord={renderRecord}
          onRefresh={list.onRefresh}
          empty={{ type: emptyIcon2, text: t('noPointsRecords') }}
        />
      </PageContainer>
      <MonthPickerModal
        visible={showPicker}
        selectedKey={monthKey}
        onSelect={(key) => void list.ask({ monthKey: key })}
        onClose={() => setShowPicker(false)}
      />
      <IncentiveDetailModal visible={Boolean(opened) && !isDeduct} data={opened ?? noRecord} onClose={close} />
      <DeductDetailModal
        visible={Boolean(opened) && isDeduct}
        data={opened ?? noRecord}
        onClose={close}
        onActionPress={openAppeal}
      />
    </View>
  );
}
