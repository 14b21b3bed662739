export * from './areaEffects';
export * from './bookEffects';
export * from './saveEffects';
