/*
 * Holds the receipt being edited, in the store, next to its masked and encrypted values and a
 * snapshot to compare it with. Typing goes through setFormValue into mergeReceiptForm, which also
 * records it in `entered` as long as no receipt has settled. hydrateReceipt lays those entries
 * over the loaded values, and the setLoading that follows clears them.
 */
import { defineModel, later, mergeState } from '#/shell/store';
import type { EncryptedReceipt, MaskedReceipt, ReceiptForm } from './receiptRecords';

interface EditSalesReceiptState {
  /** The newest load. What comes for an earlier one may be another customer's. */
  load: object;
  loading: boolean;
  saving: boolean;
  /**
   * Turns true only through hydrateReceipt; after a failed load it stays false, and entries go on
   * being recorded.
   */
  hasFetched: boolean;
  lastError: string | null;
  receiptForm: ReceiptForm;
  /** The form as it was loaded or last saved. */
  initialSnapshot: ReceiptForm;
  maskedReceipt: MaskedReceipt;
  encryptInfo: EncryptedReceipt;
  /** What was entered before the receipt has come: it stays. */
  entered: Partial<ReceiptForm>;
}
type State = EditSalesReceiptState;

export const createInitialForm = (): ReceiptForm => ({
  code: '',
  customerName: '',
  phoneAreaCode: '',
  phoneNumber: '',
  email: '',
  emailEncrypt: '',
});

const createInitialMasked = (): MaskedReceipt => ({
  customerName: '',
  phoneNumber: '',
  phoneAreaCode: '',
  email: '',
});

const createInitialEncrypt = (): EncryptedReceipt => ({ nameEncrypt: '', phoneEncrypt: '', emailEncrypt: '' });

/**
 * Also serves as the resetState reducer. Each call makes a new `load` object, so answers to
 * earlier loads no longer match.
 */
const createInitialState = (): State => ({
  load: {},
  loading: false,
  saving: false,
  hasFetched: false,
  lastError: null,
  receiptForm: createInitialForm(),
  initialSnapshot: createInitialForm(),
  maskedReceipt: createInitialMasked(),
  encryptInfo: createInitialEncrypt(),
  entered: {},
});

export interface LoadedReceipt {
  form: ReceiptForm;
  maskedReceipt: MaskedReceipt;
  encryptInfo: EncryptedReceipt;
}

/** The receipt of the current customer, while it is edited. */
export const editSalesReceipt = defineModel({
  namespace: 'EditSalesReceipt',
  ofSale: true,
  state: createInitialState(),
  effects: later(() => import('./editSalesReceiptEffects')),
  reducers: {
    resetState: createInitialState,
    hydrateReceipt: (state: State, { payload }: { payload: Partial<LoadedReceipt> }): State => ({
      ...state,
      receiptForm: {
        ...createInitialForm(),
        ...payload.form,
        // What comes now would fill a field in which somebody is about to type.
        ...state.entered,
        // Saved empty, an e-mail that was only touched would be deleted.
        email: state.entered.email || (payload.form?.email ?? ''),
      },
      initialSnapshot: { ...createInitialForm(), ...payload.form },
      maskedReceipt: { ...createInitialMasked(), ...payload.maskedReceipt },
      encryptInfo: { ...createInitialEncrypt(), ...payload.encryptInfo },
      hasFetched: true,
      lastError: null,
    }),
    mergeReceiptForm: (state: State, { payload }: { payload: Partial<ReceiptForm> }): State => ({
      ...state,
      receiptForm: { ...state.receiptForm, ...payload },
      entered: state.loading || !state.hasFetched ? { ...state.entered, ...payload } : state.entered,
    }),
    // Without a field the same state object is returned, so nothing changes.
    setFormValue: (state: State, { payload }: { payload: { field?: keyof ReceiptForm; value: string } }): State =>
      payload.field
        ? editSalesReceipt.reducers.mergeReceiptForm(state, { payload: { [payload.field]: payload.value } })
        : state,
    // Runs at both ends of a load. After a failed first load the entries survive for the next
    // attempt; after hydrateReceipt they are already in the form and can go.
    setLoading: (state: State, { payload: loading }: { payload: boolean }): State => ({
      ...state,
      loading,
      entered: state.hasFetched ? {} : state.entered,
    }),
    setSaving: (state: State, { payload: saving }: { payload: boolean }): State => ({ ...state, saving }),
    setInitialSnapshot: (state: State, { payload }: { payload?: ReceiptForm }): State => ({
      ...state,
      initialSnapshot: { ...createInitialForm(), ...payload },
    }),
    setError: (state: State, { payload: lastError }: { payload: string | null }): State => ({ ...state, lastError }),
    updateState: mergeState<State>,
  },
});

declare module '#/shell/store' {
  interface Models {
    EditSalesReceipt: typeof editSalesReceipt;
  }
}
