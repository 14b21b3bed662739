/** From this width on the sections stand in two columns. */
export const TWO_COLUMNS = 900;
