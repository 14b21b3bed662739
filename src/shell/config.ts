export const moduleName = 'Selvo';
