/*
 * Registers the service feature with its two models; it declares no routes.
 */
import { defineFeature } from '#/shell/feature';
import { oldToNew } from './oldToNewModel';
import { smartComfortHome } from './smartComfortHomeModel';

export const serviceFeature = defineFeature({ name: 'service', models: [oldToNew, smartComfortHome] });
