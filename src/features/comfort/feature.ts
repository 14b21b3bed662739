import { defineFeature } from '#/shell/feature';
import { smartComfortHome } from './smartComfortHomeModel';

export const comfortFeature = defineFeature({ name: 'comfort', models: [smartComfortHome] });
