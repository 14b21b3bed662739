import { defineFeature } from '#/shell/feature';
import { trackingDetail } from './lead/trackingDetailModel';

export const followUpFeature = defineFeature({ name: 'followUp', models: [trackingDetail] });
