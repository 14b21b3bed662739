import { defineFeature } from '#/shell/feature';
import { cpsAuthorize } from './cpsAuthorizeModel';
import { customerAuth } from './customerAuthModel';

export const customerFeature = defineFeature({ name: 'customer', models: [customerAuth, cpsAuthorize] });
