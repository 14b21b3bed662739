/*
 * Registers the native model with the shell as feature `launch`.
 */
import { defineFeature } from '#/shell/feature';
import { nativeModel } from './nativeModel';

export const launchFeature = defineFeature({ name: 'launch', models: [nativeModel] });
