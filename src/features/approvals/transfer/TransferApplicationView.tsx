/*
 * Lists a store's applications to move goods, with a search by number and state and a button that
 * begins a new one. The application list asks for pages through the loader and draws each record
 * as a card. Pressing a card pushes the detail page with the record itself, so that page knows the
 * number before it has loaded anything. Beginning a new application empties the chosen lines
 * before the form opens.
 */
import { memo } from 'react';
import { Text, View } from 'react-native';
import { RowTouchable } from '#/components/button/RowTouchable';
import { makeStyles } from '#/components/styles';
import { t } from '#/i18n/i18n';
import { Actions } from '#/shell/Actions';
import { getStore } from '#/shell/store';
import { timeFormat } from '#/shell/time';
import { ApplicationList, type ApplicationSearch } from '../goods/ApplicationList';
import { withShop } from '../goods/withShop';
import { StateTag } from '../StateTag';
import { applyLines } from './applyLines';
import { stateOfTransfer } from './applyStates';
import type { Transfer } from './transferRecords';
import { getStkMoveList } from './transferService';

/** Codes of the states, as the list is asked for them. */
const states = { all: null, pending: '0', rejected: '2', approved: '1' } as const;
/**
 * Comes from the table above, here `null | '0' | '2' | '1'`, so a state added there is allowed in
 * the search as well. These codes are text, while `applyStatus` in a record is a number.
 */
type State = (typeof states)[keyof typeof states];

/**
 * A `status` of null sets no state. Page 0 is asked for as `pageNum` 1.
 */
function loadTransfers({ status, number }: ApplicationSearch<State>, page: number) {
  const { tenantId } = getStore().getState().Common.userInfo;
  // The early return counts as a success without data: no request goes out and no failure is
  // reported.
  return withShop(async ({ id: whId, siteId }) => {
    // Without a warehouse a store has nothing to move.
    if (!siteId) return { success: true };
    return getStkMoveList({
      pageNum: page + 1,
      pageSize: 10,
      type: 1,
      tenantId,
      whId,
      applyStatus: status,
      moveNo: number,
    });
  });
}

const keyOf = ({ moveNo }: Transfer) => moveNo;
/**
 * Spreading the record makes its fields the props, which `memo` compares one by one. A reloaded
 * record with unchanged plain values is then not drawn again, though it is a new object.
 */
const renderTransfer = (transfer: Transfer) => <TransferCard {...transfer} />;

/** Lines of an earlier application may still lie below its result. */
function addTransfer(): void {
  // Clearing comes before the push, so the form opens without the old lines.
  applyLines.clear();
  Actions.push({ routeName: 'AddTransfer' });
}

/** The store's applications to move goods. */
export default function TransferApplicationView() {
  return (
    <ApplicationList
      states={states}
      load={loadTransfers}
      keyOf={keyOf}
      renderRecord={renderTransfer}
      searchPlaceholder={t('applicationNumberSimple')}
      addText={t('addAdjustmentRequest')}
      onAdd={addTransfer}
    />
  );
}

/**
 * `transfer` is the props object, put together again from the spread fields, and goes on to the
 * detail page as the record.
 */
const TransferCard = memo((transfer: Transfer) => {
  const s = useStyles();
  const { moveNo, createDateStr, applyStatus, applyStatusName } = transfer;
  return (
    <RowTouchable style={s.card} onPress={() => Actions.push({ routeName: 'TransferDetail', props: { transfer } })}>
      <View style={s.words}>
        <Text numberOfLines={2} style={[s.fontTitle16, s.fontBold]}>
          {moveNo}
        </Text>
        <Text style={s.fontSubtitle14}>{createDateStr ? timeFormat(createDateStr, 'YYYY.MM.DD HH:mm:ss') : ''}</Text>
      </View>
      <StateTag status={stateOfTransfer(applyStatus)} name={applyStatusName} />
    </RowTouchable>
  );
});

/**
 * `flex: 1` with `minWidth: 0` lets a long number wrap or be cut within its column instead of
 * pushing the state tag out of the card.
 */
const useStyles = makeStyles((c) => ({
  card: { flexDirection: 'row', alignItems: 'center', gap: 12, padding: 12, borderRadius: 8, backgroundColor: c.card },
  words: { flex: 1, minWidth: 0, gap: 4 },
}));
