import type { Colors } from '../colors';

/** The look of small options side by side, of which some are chosen: spread it into a sheet of `makeStyles`. */
export const optionStyles = (c: Colors) =>
  ({
    option: {
      height: 30,
      paddingHorizontal: 6,
      alignItems: 'center',
      justifyContent: 'center',
      borderWidth: 1,
      borderColor: c.field,
      borderRadius: 4,
      backgroundColor: c.field,
    },
    chosen: { borderColor: c.action, backgroundColor: c.tint },
    word: { fontSize: 14, lineHeight: 20, color: c.text },
    chosenWord: { color: c.deep },
  }) as const;
