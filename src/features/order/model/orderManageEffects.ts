export { CancelBaoJiaOrder, cancelMasterOrder, DeleteBaoJiaOrder } from './cancelEffects';
export * from './deliveryEffects';
export * from './detailEffects';
export * from './listEffects';
export * from './otherEffects';
export * from './receiptEffects';
