/** The scale at which a picture covers a box. @public */
export const getScaleFactor = (width: number, height: number, boxWidth: number, boxHeight: number): number =>
  Math.max(boxWidth / width, boxHeight / height);
