export { CountdownTimer } from './CountdownTimer';
export { NationalSubsidyTag } from './NationalSubsidyTag';
export { PickupCodeModal } from './PickupCodeModal';
