export * from './consentEffects';
export * from './listEffects';
export * from './phoneEffects';
export * from './selectionEffects';
