import { makeStyles } from '#/components/styles';

/** How products and orders stand in an answer. */
export const useCardStyles = makeStyles((c) => ({
  column: { width: '100%', maxWidth: 334, gap: 8 },
  card: { borderWidth: 1, borderColor: c.line, borderRadius: 12, overflow: 'hidden', backgroundColor: c.card },
}));
