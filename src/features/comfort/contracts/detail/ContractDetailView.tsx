/*
 * Shows one contract with its customer and what can be ordered from it, and opens the overlays for
 * its start day, its refunds and its confirmation code. useContract supplies the record, the
 * readable customer and load; until there is a record, a placeholder or an error with a retry
 * takes the page. A single panel value decides which overlay is visible, so no two are open
 * together. Once the start day has been changed or the code closed, load runs again to bring the
 * page up to date.
 */
import { useState } from 'react';
import { View } from 'react-native';
import { toast } from '#/components/dialog/KivToast';
import { ErrorState } from '#/components/list/ListEmptyImage';
import { PageContainer } from '#/components/page/PageContainer';
import { StateFrame } from '#/components/page/StateFrame';
import { useCommonStyles } from '#/components/styles';
import { copyToClipboard } from '#/components/text/copyToClipboard';
import { addressText } from '#/features/customer/address/addressText';
import { CallButton } from '#/features/followUp/call/CallButton';
import { CustomerLines } from '#/features/order/CustomerLines';
import { Card, InfoLine } from '#/features/order/detail/master/parts';
import { t } from '#/i18n/i18n';
import { moneyText } from '#/i18n/moneyText';
import { CONTRACT_STATUS_ENUM } from '../../enums';
import { CommonAlertPopup } from '../../parts/CommonAlertPopup';
import { StartDayPanel } from '../../parts/StartDayPanel';
import { callContractCustomer } from '../callContractCustomer';
import { changeStartDay } from '../changeContract';
import { showBilledOrders } from '../orderFromContract';
import { useContract } from '../useContract';
import { ContractFoot } from './ContractFoot';
import { ContractPlaceholder } from './ContractPlaceholder';
import { OpenLines } from './OpenLines';
import { RefundPanel } from './RefundPanel';

type Panel = 'startDay' | 'refunds' | 'code';

/** One contract: its customer, what can still be ordered, and what came of the rest. */
export default function ContractDetailView({ contractCode }: { contractCode: string }) {
  const s = useCommonStyles();
  // The page tells three cases of customer apart: a record can be revealed, null brings a line
  // that offers to try again, and with neither the masked fields stand alone without a toggle.
  const { contract, customer, isFailed, load } = useContract(contractCode);
  const [isRevealed, setRevealed] = useState(false);
  const [panel, setPanel] = useState<Panel>();
  const close = () => setPanel(undefined);
  /** The customer may have confirmed the contract meanwhile. */
  function closeCode(): void {
    close();
    void load();
  }

  // A failure counts only while there is no contract, so a reload that fails doesn't put the error
  // in place of a page that still has its record.
  if (!contract)
    return isFailed ? (
      <PageContainer title={t('contractDetail')} style={s.bgColorGray}>
        <ErrorState onReload={() => void load()} />
      </PageContainer>
    ) : (
      <ContractPlaceholder />
    );

  const { plannedCommenceDate, quotePrice, statusCode, statusName } = contract;
  // The customer may be missing or null. With an empty object the fields below are simply
  // undefined, and the call button stays away.
  const customerInfo = contract.customerInfo ?? {};
  const { addressDetail: place, mobileEncrypt } = customerInfo;
  // Revealed values replace the masked ones field by field, so one that is missing falls back to
  // its mask, and the address to '***'. If the customer is gone after a reload, the masks return
  // although isRevealed is still set.
  const plain = isRevealed ? customer : undefined;
  // The detail may come without a statusCode; the contract then counts as not cancelled.
  const isCancelled = statusCode === CONTRACT_STATUS_ENUM.CANCELED;

  // On failure changeStartDay has already shown the reason, and the panel stays open for another
  // choice. On success it closes before the reload, so the user doesn't wait for that.
  async function setStartDay(day: string): Promise<void> {
    if (!(await changeStartDay(contractCode, day))) return;
    close();
    toast(t('updateSuccess'), 2000);
    await load();
  }
  // A cancelled contract keeps its billed orders and refunds within reach, but its start day can't
  // be pressed and the line for the confirmation code is left out. The code's popup ends in
  // closeCode whether it is confirmed or closed, because the customer may have acted in either
  // case.
  return (
    <>
      <StateFrame
        title={t('contractDetail')}
        state={statusName}
        isCancelled={isCancelled}
        aside={<OpenLines contract={contract} isCancelled={isCancelled} />}
        foot={<ContractFoot contract={contract} load={load} onShowCode={() => setPanel('code')} />}
      >
        <Card>
          <CustomerLines
            name={plain?.name ?? customerInfo.name}
            phone={plain?.mobile ?? customerInfo.mobile}
            address={addressText({ ...place, addressDetail: plain?.address ?? '***' })}
            isRevealed={isRevealed}
            onToggle={customer ? () => setRevealed(!isRevealed) : undefined}
          />
          {customer === null && <InfoLine label={t('contractCustomerUnreadable')} action={t('retry')} onPress={load} />}
          {mobileEncrypt && (
            <View style={[s.row, s.mt8]}>
              <CallButton onPress={() => callContractCustomer(mobileEncrypt)} />
            </View>
          )}
        </Card>
        <Card>
          <InfoLine
            label={t('contractNumber')}
            value={contract.code}
            action={t('copy')}
            onPress={() => copyToClipboard(contract.code)}
          />
          <InfoLine label={t('contractQuotation')} value={moneyText(quotePrice)} />
          <InfoLine
            label={t('plannedStartDate')}
            value={plannedCommenceDate || t('pleaseSelect')}
            onPress={isCancelled ? undefined : () => setPanel('startDay')}
          />
        </Card>
        <Card>
          <InfoLine label={t('billedOrders')} onPress={() => showBilledOrders(contract.code)} />
          <InfoLine label={t('serviceRefunds')} onPress={() => setPanel('refunds')} />
          {!isCancelled && <InfoLine label={t('contractConfirmationCode')} onPress={() => setPanel('code')} />}
        </Card>
      </StateFrame>
      <StartDayPanel visible={panel === 'startDay'} day={plannedCommenceDate} onChoose={setStartDay} onClose={close} />
      <RefundPanel visible={panel === 'refunds'} contractId={contract.code} onClose={close} />
      <CommonAlertPopup
        visible={panel === 'code'}
        contractCode={contract.code}
        customerPin={customerInfo.pin}
        subtitle={t('contractCodeHint')}
        confirmText={t('contractCodePurpose')}
        onConfirm={closeCode}
        onClose={closeCode}
      />
    </>
  );
}
