export { abandonAssessBridgeFlow, completeAssessBridgeSession } from './endItem';
export { assessItemCreate, submitAssessItemAndEnqueue, submitAssessItemSessionEnd } from './handIn';
export { startAssessItemBridgeFlow } from './openItem';
export { processQueuedAssessUpload, queryAssessUploadStatus, retryAssessUpload } from './uploadEffects';
