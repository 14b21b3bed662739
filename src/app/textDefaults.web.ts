/** Browsers have fonts and text sizes of their own. */
export function setTextDefaults(): void {}
