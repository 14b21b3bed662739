import { gatewayLoginEffects } from './gatewayLogin';
import { handOffEffects } from './handOff';
import { logoutEffects } from './logout';
import { qrCodeLoginEffects } from './qrCodeLogin';
import { signInEffects } from './signIn';
import { tenantStepEffects } from './tenantStep';

/** From the press on the login's button to the home, and out again. */
export const loginSteps = {
  ...gatewayLoginEffects,
  ...signInEffects,
  ...qrCodeLoginEffects,
  ...tenantStepEffects,
  ...handOffEffects,
  ...logoutEffects,
};
