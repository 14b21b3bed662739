import { oldToNew } from '#/features/tradeIn/oldToNewModel';
import { defineFeature } from '#/shell/feature';
import { smartComfortHome } from './smartComfortHomeModel';

export const serviceFeature = defineFeature({ name: 'service', models: [oldToNew, smartComfortHome] });
