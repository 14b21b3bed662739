import type { CustomerAddress } from '#/features/customer/address/addressRecords';
import { defineModel, keeping, later } from '#/shell/store';
import { invoiceAfter, invoiceFor } from '../model/invoice';
import type { PieceInvoice, PieceTrade } from './pieceRecords';

interface PieceSaleState {
  /** The settlement; none before it is loaded. */
  settlementObj: PieceTrade | null;
  /** Where the piece goes. */
  settleAddress: CustomerAddress | null;
  /** Null when they couldn't be had: the customer may have some all the same. */
  userAddressList: readonly CustomerAddress[] | null;
  /** Staff may add addresses for this customer. */
  addAddressPermission: boolean;
  invoiceInfo: PieceInvoice;
  remarks: string;
  showDroneRegulationDialog: boolean;
  /** The order that was made, whatever has become of the customer's code for it. */
  orderCode: string | null;
  /** No answer has come to a request for the order: it may be there all the same. */
  isAnswerLost: boolean;
  /** Grows when a sale is closed: answers to an earlier one come too late. */
  visit: number;
  /** The newest question that has been answered with a settlement. */
  answered: number;
}

type State = PieceSaleState;

const pieceInvoiceFor = (address: CustomerAddress | null): PieceInvoice => ({ ...invoiceFor(address), areaCode: '' });

const initial: State = {
  settlementObj: null,
  settleAddress: null,
  userAddressList: [],
  addAddressPermission: false,
  invoiceInfo: pieceInvoiceFor(null),
  remarks: '',
  showDroneRegulationDialog: false,
  orderCode: null,
  isAnswerLost: false,
  visit: 0,
  answered: 0,
};

const keep = keeping<State>();

/** The sale of a single piece: a sample, or clearance goods. */
export const orderSettlement = defineModel({
  namespace: 'OrderSettlement',
  ofSale: true,
  state: initial,
  effects: later(() => import('./orderSettlementEffects')),
  reducers: {
    setSettlementObj: keep('settlementObj'),
    setRemarks: keep('remarks'),
    setInvoiceInfo: keep('invoiceInfo'),
    setShowDroneRegulationDialog: (state: State, { show }: { show: boolean }): State => ({
      ...state,
      showDroneRegulationDialog: show,
    }),
    setOrderCode: keep('orderCode'),
    setAnswerLost: keep('isAnswerLost'),
    setAnswered: keep('answered'),
    setAddressBook: (state: State, book: Pick<State, 'addAddressPermission' | 'userAddressList'>): State => ({
      ...state,
      addAddressPermission: book.addAddressPermission,
      userAddressList: book.userAddressList,
    }),
    setSettleAddress: (state: State, { address }: { address: CustomerAddress | null }): State => ({
      ...state,
      settleAddress: address,
      invoiceInfo: {
        areaCode: '',
        ...invoiceAfter({ invoice: state.invoiceInfo, from: state.settleAddress, to: address }),
      },
    }),
    /** The next customer finds nothing of this sale. */
    clearOrder: ({ visit }: State): State => ({ ...initial, visit: visit + 1 }),
  },
});

declare module '#/shell/store' {
  interface Models {
    OrderSettlement: typeof orderSettlement;
  }
}
