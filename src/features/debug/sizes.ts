/*
 * Turns the current window size into the font sizes, paddings and heights of the menu, in three
 * steps from small to large. The hook reads the window at render, so a rotated or resized window
 * gets new measures.
 */
import { Platform, useWindowDimensions } from 'react-native';

interface WindowSize {
  width: number;
  height: number;
}

/** The menu's measures, by the size of the window. */
function getResponsiveStyles({ width, height }: WindowSize) {
  // Small is tested first: a window 800 wide but only 600 high takes step 0, not 2.
  const kind = width < 375 || height < 667 ? 0 : width >= 768 ? 2 : 1;
  const of = (small: number, normal: number, large: number) => [small, normal, large][kind] ?? normal;
  const [font, scale, padding] = [of(14, 16, 18), of(0.85, 1, 1.15), of(10, 16, 20)];
  // At the normal step this is (16 - 2) * 1 = 14, with a line height of 18.2.
  const description = (font - 2) * scale;
  const isIOS = Platform.OS === 'ios';
  return {
    headerButton: { fontSize: font * scale },
    headerTitle: { fontSize: (font + 2) * scale },
    item: {
      minHeight: of(70, 80, 90),
      marginHorizontal: of(8, 12, 16),
      paddingHorizontal: padding,
      paddingVertical: 0.75 * padding,
    },
    icon: { fontSize: of(24, 28, 32), marginRight: 0.75 * padding },
    itemTitle: { fontSize: (font + 1) * scale, marginBottom: of(4, 6, 6) },
    itemDescription: { fontSize: description, lineHeight: description * 1.3 },
    buttonLabel: { fontSize: font - 2 },
    list: { paddingBottom: width >= 768 ? (isIOS ? 40 : 24) : isIOS ? 32 : 20 },
  };
}

export const useSizes = () => getResponsiveStyles(useWindowDimensions());
