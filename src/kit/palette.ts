/** The dark colours of the kit's style sheets. */
export const CT_DARK_1 = '#ECECEC';
export const CT_DARK_2 = '#848383';
export const CT_DARK_3 = '#555353';
export const BG_DARK_1 = '#141212';
export const BG_DARK_2 = '#1D1B1B';
export const BG_DARK_3 = '#302E2E';
export const RED_DARK = '#FF2D19';
