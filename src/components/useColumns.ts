import { useWindowDimensions } from 'react-native';

const TWO_COLUMNS = 900;

/** How many columns there is room for. */
export const useColumns = (): number => (useWindowDimensions().width < TWO_COLUMNS ? 1 : 2);
