/*
 * Shows a deposit as a card in a list, with its first goods standing for all of them and the
 * pieces added up. A press opens the details, and a deposit that waits for money also gets a
 * button that hands it to `onPay`.
 */
import { memo } from 'react';
import { KivButton } from '#/components/button/KivButton';
import { makeStyles } from '#/components/styles';
import { t } from '#/i18n/i18n';
import { Actions } from '#/shell/Actions';
import { customerOfDeposit } from '../../documents/customers';
import { DocumentCard } from '../../documents/DocumentCard';
import { iconOfDeposit, isToPay } from '../depositLook';
import type { Deposit, DepositGoods } from '../depositRecords';

/**
 * Goods without a quantity count as 0, and so does a missing list: quantities 2, none and 3 give
 * 5.
 */
export const piecesOf = (goods: readonly DepositGoods[] | null | undefined): number =>
  goods?.reduce((sum, { skuQuantity = 0 }) => sum + skuQuantity, 0) ?? 0;

/** A daily deposit among others. */
export const DepositCard = memo(function DepositCard(props: { deposit: Deposit; onPay: (deposit: Deposit) => void }) {
  // `memo` compares by identity, so a new `onPay` function at each render of the list would draw
  // every card again.
  const { deposit, onPay } = props;
  const s = useStyles();
  const { depositNum, depositProductList: goods } = deposit;
  // Without a `statusCode` the card has the icon `onWay` and still offers payment, as `isToPay`
  // takes that for 10.
  return (
    <DocumentCard
      number={depositNum}
      stateName={deposit.statusName}
      icon={iconOfDeposit(deposit.statusCode)}
      picture={goods?.[0]?.skuImage}
      title={goods?.[0]?.skuName}
      count={piecesOf(goods)}
      amount={deposit.totalAmount}
      customer={customerOfDeposit(deposit, depositNum)}
      onOpen={() => Actions.push({ routeName: 'DepositDepositDetails', props: { depositNum, deposit } })}
    >
      {isToPay(deposit) && (
        <KivButton
          kind="main"
          title={t('goToPayment')}
          hitSlop={4}
          contentContainerStyle={s.pay}
          textStyle={s.fontWhite14}
          onPress={() => onPay(deposit)}
        />
      )}
    </DocumentCard>
  );
});

const useStyles = makeStyles(() => ({
  pay: { height: 36, paddingHorizontal: 16 },
}));
