/*
 * Lists the store's appointments in two tabs, by arrival or by the time they were made, and
 * carries out what staff choose on a card. A tap travels from the card through the rows to `take`,
 * which opens a panel or asks for confirmation. Marks and remarks then go through `update`, which
 * saves first and changes the list only after success. Both tabs share one list and its query, so
 * switching tabs asks for the records anew.
 */
import { useCallback, useState } from 'react';
import { View } from 'react-native';
import { KivDialog } from '#/components/dialog/KivDialog';
import { KivLoading } from '#/components/dialog/KivLoading';
import { sayFailure } from '#/components/dialog/sayFailure';
import { emptyIcon3 } from '#/components/images/icons';
import { PlaceholderRows } from '#/components/list/Placeholder';
import { RecordRows } from '#/components/list/RecordRows';
import { StatusChips } from '#/components/list/StatusChips';
import { PageContainer } from '#/components/page/PageContainer';
import { TabBar, TabPage } from '#/components/page/TabBar';
import { useCommonStyles } from '#/components/styles';
import { t } from '#/i18n/i18n';
import { VexaScrollTabView } from '#/kit/VexaScrollTabView';
import type { ServiceResult } from '#/net/result';
import { useSteady } from '#/shell/useSteady';
import { CallPanel } from '../call/CallPanel';
import type { AppointmentStep } from './AppointmentCard';
import { AppointmentRows } from './AppointmentRows';
import { type Appointment, type AppointmentChange, markCalled, orderEnum, saveRemark } from './appointmentService';
import { RemarkPanel } from './RemarkPanel';
import { type AppointmentGroup, useAppointments } from './useAppointments';

const { arrival, making } = orderEnum;
/**
 * Tabs stand in this order and `onChangeTab` looks up its index here. Arrival comes first because
 * the list also starts with it.
 */
const orders = [arrival, making] as const;
/**
 * Can serve as a key because `groupsOf` makes one group for each time.
 */
const timeOf = ({ time }: AppointmentGroup) => time;

/** Refusals that tell of an appointment that has changed meanwhile. */
const OUTDATED = ['1001', '1002', '1003', '1004'];

/** Customers who want to see a product in the store, to be called before they come. */
export default function SkuLeadSalesTrafficView() {
  const s = useCommonStyles();
  const list = useAppointments();
  // One state for both panels, so at most one is open. The step `mark` doesn't get here, as it has
  // a dialog instead.
  const [open, setOpen] = useState<{ step: AppointmentStep; appointment: Appointment }>();
  const close = () => setOpen(undefined);
  const isOpen = (step: AppointmentStep) => open?.step === step;
  const { appointment } = open ?? {};

  // Saves behind the loading indicator. After a refusal the panel stays open, so a typed remark
  // isn't lost and can be sent again.
  async function update(one: Appointment, save: () => Promise<ServiceResult<AppointmentChange>>): Promise<void> {
    const answer = await KivLoading.during(save);
    if (answer.success) {
      // The answer may hold more than was asked for: `saveRemark` also returns a status that a
      // colleague has set meanwhile.
      list.change(one, answer.data ?? {});
      close();
      return;
    }
    sayFailure(answer, 'systemErrorPleaseTryAgainLater', 2000);
    // Codes are compared as strings, so a numeric 1003 counts as well. Other failures leave the
    // list as it is.
    if (OUTDATED.includes(String(answer.code))) list.renew();
  }
  function askToMark(one: Appointment): void {
    KivDialog.showCommon({
      title: t('markReturnVisit'),
      content: t('markReturnVisitContent', [one.userName || t('customer')]),
      onConfirm() {
        // Hidden before the save begins, so the dialog is gone whatever the outcome.
        KivDialog.hide();
        void update(one, () => markCalled(one));
      },
    });
  }
  // Marking needs a confirmation first; calling and noting have panels with buttons of their own.
  const take = useSteady((step: AppointmentStep, one: Appointment) =>
    step === 'mark' ? askToMark(one) : setOpen({ step, appointment: one }),
  );
  // Stays the same function for as long as `take` does.
  const renderGroup = useCallback((group: AppointmentGroup) => <AppointmentRows group={group} onStep={take} />, [take]);

  // Only the tab whose order matches the query gets the records; the other shows placeholders, so
  // no rows appear under the wrong order. Both panels are always placed and switched by `visible`,
  // which `CallPanel` relies on to cancel an earlier call.
  return (
    <View style={s.flex1}>
      <PageContainer title={t('menu-goodsAppointments')}>
        <VexaScrollTabView.ScrollTabView
          renderTabBar={() => (
            <>
              <TabBar />
              <StatusChips
                entries={[
                  { name: t('all'), flag: false },
                  { name: t('toFollowUpLater'), flag: true },
                ]}
                chosen={list.query.isWaiting}
                onChoose={(isWaiting) => void list.ask({ isWaiting })}
              />
            </>
          )}
          onChangeTab={({ i }) => void list.ask({ order: orders[i] })}
        >
          {orders.map((order) => (
            <TabPage key={order} tabLabel={t(order === arrival ? 'byArrival' : 'byAppointment')}>
              {order === list.query.order ? (
                <RecordRows
                  list={{ ...list, records: list.groups }}
                  keyOf={timeOf}
                  renderRecord={renderGroup}
                  onRefresh={list.onRefresh}
                  empty={{ type: emptyIcon3, text: t('noAppointmentRecords') }}
                  endText="showAllItems"
                  columns={1}
                />
              ) : (
                <PlaceholderRows count={4} />
              )}
            </TabPage>
          ))}
        </VexaScrollTabView.ScrollTabView>
      </PageContainer>
      <CallPanel
        visible={isOpen('call')}
        name={appointment?.userName}
        customerPhoneEncrypt={appointment?.phoneEncrypt || appointment?.phone}
        onClose={close}
      />
      <RemarkPanel
        visible={isOpen('remark')}
        remark={appointment?.remark}
        onClose={close}
        onSave={(remark) => appointment && void update(appointment, () => saveRemark(appointment, remark))}
      />
    </View>
  );
}
