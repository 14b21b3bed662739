/*
 * Lists the service refunds of one contract in a sheet, page by page, and opens the detail of the
 * one that is pressed. `RefundPanel` only holds the panel; `Refunds` inside it owns the list,
 * which `useRecords` fills through `load` and `RecordRows` draws with `Refund`. A press closes the
 * sheet and then goes to the detail page with the row.
 */
import { Text, View } from 'react-native';
import { emptyIcon1 } from '#/components/images/icons';
import { ListCard } from '#/components/list/ListCard';
import { RecordRows } from '#/components/list/RecordRows';
import { useRecords } from '#/components/list/useRecords';
import { Sheet, SheetPanel } from '#/components/sheet/Sheet';
import { makeStyles } from '#/components/styles';
import { StateWord } from '#/components/text/StateWord';
import { stateIcons } from '#/features/order/list/stateIcons';
import { openPage } from '#/features/product/detail/openPage';
import { t } from '#/i18n/i18n';
import { withCurrency } from '#/i18n/moneyText';
import { useSelect } from '#/shell/store';
import { useSteady } from '#/shell/useSteady';
import { REFUND_STATUS_ENUM as STATUS } from '../../enums';
import { RefundedService } from '../../refunds/RefundedService';
import type { RefundRow } from '../contractRecords';
import { getRefundList } from '../contractService';

interface Props {
  contractId: string;
  onClose: () => void;
}

/** The services of a contract whose money went back, or is to go back. */
export function RefundPanel({ visible, ...props }: Props & { visible: boolean }) {
  // The hooks that ask for records sit in `Refunds`, so they run only when `SheetPanel` renders
  // its children.
  return (
    <SheetPanel visible={visible} title={t('serviceRefunds')} onClose={props.onClose}>
      <Refunds {...props} />
    </SheetPanel>
  );
}

/**
 * Both `useRecords` and `RecordRows` get this one function, so they tell rows apart in the same
 * way.
 */
const keyOf = ({ id }: RefundRow) => String(id);
/**
 * Adds one to the page it is given: 0 asks for page 1 and 2 asks for page 3, ten refunds each.
 */
const load = ({ contractId }: { contractId: string }, page: number) =>
  getRefundList({ contractId, page: page + 1, size: 10 });

function Refunds({ contractId, onClose }: Props) {
  const s = useStyles();
  const height = useSelect((state) => state.commonModelStyles.height);
  const list = useRecords({ load, first: { contractId }, keyOf });
  const open = useSteady((listed: RefundRow) => {
    // Closing comes before opening, while the row is still at hand; the page gets it as `listed`
    // next to its id.
    onClose();
    openPage('ServiceRefundOrderDetail', { refundServiceId: listed.refundServiceId, listed });
  });
  const renderRefund = useSteady((refund: RefundRow) => <Refund refund={refund} onOpen={() => open(refund)} />);
  // The sheet takes 70% of the stored height: 560 where that is 800.
  return (
    <Sheet title={t('serviceRefunds')} isTall height={height * 0.7} onClose={onClose}>
      <View style={[s.flex1, s.bgColorGray]}>
        <RecordRows
          list={list}
          keyOf={keyOf}
          renderRecord={renderRefund}
          columns={1}
          empty={{ type: emptyIcon1, text: t('noServiceRefunds') }}
        />
      </View>
    </Sheet>
  );
}

const { REFUND_SUCCESS, ABNORMAL_REFUND_SUCCESS, REFUND_FAILED, REVERSE_ORDER_FAILED } = STATUS;

/**
 * Statuses 2 and 5 give 'done', 1 and 7 give 'cancelled'. Whatever is left gives 'pending',
 * including a missing status and codes that the enum doesn't know, so there is an icon name for
 * any input.
 */
function iconOf(status?: number): keyof typeof stateIcons {
  if (status === REFUND_SUCCESS || status === ABNORMAL_REFUND_SUCCESS) return 'done';
  return status === REFUND_FAILED || status === REVERSE_ORDER_FAILED ? 'cancelled' : 'pending';
}

function Refund({ refund, onOpen }: { refund: RefundRow; onOpen: () => void }) {
  const s = useStyles();
  return (
    <ListCard onOpen={onOpen}>
      <View style={s.line}>
        <RefundedService refund={refund} />
      </View>
      <View style={s.state}>
        <StateWord icon={stateIcons[iconOf(refund.refundStatus)]} color="actionText" text={refund.refundName ?? ''} />
        <Text style={[s.fontTitle16, s.fontMedium]}>{withCurrency(refund.refundAmount, '¥')}</Text>
      </View>
    </ListCard>
  );
}

const useStyles = makeStyles(() => ({
  line: { padding: 12 },
  state: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between', paddingHorizontal: 12 },
}));
