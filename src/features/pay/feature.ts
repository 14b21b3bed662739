import { defineFeature } from '#/shell/feature';
import { pay } from './payModel';

export const payFeature = defineFeature({ name: 'pay', models: [pay] });
