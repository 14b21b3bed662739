/** All effects of the pay-out identity. */
export * from './accountEffects';
export * from './bankEffects';
export * from './cardFileEffects';
export * from './personEffects';
