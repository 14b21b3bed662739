import { Dimensions } from 'react-native';
import { makeStyles } from '#/components/styles';
import { scaleOf } from '#/kit/scale';

/** The styles that the popups of the checkout share, with the common ones behind them. */
export const usePopupStyles = makeStyles(() => {
  const window = Dimensions.get('window');
  // A share of the window is no design size: the sheet is not to scale it.
  const height = window.height / scaleOf(window.width);
  return {
    /** Body of a tall popup. */
    actions: { height: height / 1.6 },
    /** Body of the popup for the store discount, with room for the amount. */
    actionsPrice: { height: Math.max(height / 2 - 100, 100) },
    couponTag: {
      position: 'absolute',
      left: 11,
      top: 9,
      width: 38,
      height: 21,
      borderTopLeftRadius: 6,
      borderBottomRightRadius: 14,
    },
    agreementTextStyle: { paddingHorizontal: 24, fontSize: 14, color: '#808080' },
    agreementBtnStyle: { height: 88 },
    btnStyle: { height: 40 },
    borderPink: { borderWidth: 1, borderColor: '#FFCBBD' },
  };
});
