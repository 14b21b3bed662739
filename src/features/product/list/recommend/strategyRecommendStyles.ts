import { makeStyles } from '#/components/styles';

/** The strip of recommended products and its cards. */
export const useStrategyRecommendStyles = makeStyles((c) => ({
  panel: {
    marginTop: 12,
    marginHorizontal: 12,
    paddingTop: 12,
    paddingLeft: 12,
    paddingRight: 12,
    borderRadius: 8,
    overflow: 'hidden',
    backgroundColor: c.attentionTint,
  },
  low: { height: 116 },
  high: { height: 196 },
  toTheEdge: { paddingRight: 0 },
  title: { height: 16, marginBottom: 8, fontSize: 14, lineHeight: 16, fontWeight: '600', color: c.attentionText },
  cards: { flexDirection: 'row', justifyContent: 'space-between', gap: 8 },
  /** With more room the cards stay together. */
  cardsWide: { justifyContent: 'flex-start' },

  card: { backgroundColor: c.card, overflow: 'hidden' },
  single: { flex: 1, height: 64, padding: 8, borderRadius: 8 },
  double: { width: 167, height: 64, padding: 8, borderRadius: 8 },
  triple: { width: 104, height: 147, padding: 4, borderRadius: 4 },
  scroll: { width: 104, height: 147, padding: 4, marginRight: 8, borderRadius: 4 },
  last: { marginRight: 12 },
  across: { flexDirection: 'row', alignItems: 'center', gap: 8 },
  beside: { flex: 1, flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between', gap: 8 },
  below: { flex: 1 },
  smallPicture: { width: 48, height: 48 },
  picture: { width: 96, height: 96 },
  lowerPicture: { width: 96, height: 64 },
  name: { fontSize: 12, lineHeight: 16, color: c.text },
  nameBeside: { flexShrink: 1 },
  /** Clear of the tag in the corner. */
  nameNarrow: { width: 58 },
  nameBelow: { width: 88, marginTop: 2 },
  price: { color: c.actionText },
  tag: {
    position: 'absolute',
    top: 0,
    right: 0,
    zIndex: 1,
    height: 16,
    paddingHorizontal: 4,
    justifyContent: 'center',
    borderBottomLeftRadius: 4,
    backgroundColor: c.action,
  },
  tagWord: { fontSize: 10, lineHeight: 14, fontWeight: '500', color: c.onAction },
}));
