import { makeStyles } from '#/components/styles';

const DARK = 'rgba(0,0,0,0.6)';

/** What rows and cards of products share. */
export const useProductCardStyles = makeStyles((c) => ({
  /** A promotion. */
  tagStyle: {
    minWidth: 28,
    minHeight: 14,
    paddingHorizontal: 4,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 2,
    backgroundColor: c.tint,
  },
  /** A promotion of a delivery deposit. */
  deliveryTagStyle: {
    minWidth: 28,
    minHeight: 14,
    paddingHorizontal: 4,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 2,
    backgroundColor: c.attentionTint,
  },

  // On the picture.
  productNumStyle: {
    position: 'absolute',
    bottom: 0,
    width: 56,
    height: 14,
    alignItems: 'center',
    justifyContent: 'center',
    borderBottomLeftRadius: 4,
    borderBottomRightRadius: 4,
    backgroundColor: DARK,
  },
  productImageTagStyle: {
    position: 'absolute',
    bottom: 0,
    width: 72,
    height: 18,
    alignItems: 'center',
    justifyContent: 'center',
    borderBottomLeftRadius: 4,
    borderBottomRightRadius: 4,
    backgroundColor: DARK,
  },
  unusableProduct: {
    position: 'absolute',
    top: 4,
    left: 4,
    width: 48,
    height: 48,
    borderRadius: 24,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: DARK,
  },

  btnSizeCommon: { width: 120, height: 40 },
  delStyle: { width: 90, height: 30, borderWidth: 1, borderColor: c.action, borderRadius: 4 },

  // The customer and their cart, above a list.
  cartStyle: {
    position: 'absolute',
    right: 12,
    bottom: 12,
    width: 222,
    height: 96,
    padding: 12,
    borderRadius: 8,
    backgroundColor: c.card,
  },
  feedback: { flexDirection: 'row', alignItems: 'center', gap: 8 },
  phoneStyle: { flex: 1, fontSize: 16, lineHeight: 24, color: c.text },
  userImg: { width: 24, height: 24, borderRadius: 12 },
  cartImg: { width: 20, height: 20 },
  cartNumStyle: {
    minWidth: 16,
    height: 16,
    paddingHorizontal: 4,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 8,
    backgroundColor: c.action,
  },
  closeStyle: { width: 44, height: 44, alignItems: 'center', justifyContent: 'center' },
}));
