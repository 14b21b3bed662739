/** How finely the host records a picture, from the camera and from the screen. */
export const IOSVideoQuality = { CIF: 1, MEDIUM_540: 2, HIGH: 3 } as const;
export type IOSVideoQuality = (typeof IOSVideoQuality)[keyof typeof IOSVideoQuality];

/** Pictures a second. */
export const IOSVideoFrameRate = { FPS_15: 15, FPS_30: 30 } as const;
export type IOSVideoFrameRate = (typeof IOSVideoFrameRate)[keyof typeof IOSVideoFrameRate];
