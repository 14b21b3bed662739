import { defineFeature } from '#/shell/feature';
import { oldToNew } from './oldToNewModel';

export const tradeInFeature = defineFeature({ name: 'tradeIn', models: [oldToNew] });
