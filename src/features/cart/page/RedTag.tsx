/*
 * Draws a short text as a small filled tag.
 */
import { Text } from 'react-native';
import { makeStyles } from '#/components/styles';

/** A running promotion, or what else sets goods apart. */
export function RedTag({ text }: { text: string }) {
  const s = useStyles();
  return <Text style={s.tag}>{text}</Text>;
}

/**
 * Height and line height are equal to centre the text. On iOS a Text clips its background to the
 * rounded corners only with overflow hidden.
 */
const useStyles = makeStyles((c) => ({
  tag: {
    height: 18,
    paddingHorizontal: 4,
    fontSize: 12,
    lineHeight: 18,
    fontWeight: '500',
    borderRadius: 2,
    overflow: 'hidden',
    color: c.onAction,
    backgroundColor: c.action,
  },
}));
