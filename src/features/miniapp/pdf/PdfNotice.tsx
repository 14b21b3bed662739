import { StyleSheet, Text, View } from 'react-native';
import { makeStyles } from '#/components/styles';

interface Props {
  text: string;
  /** Lies over the pages, which show through. */
  isOver?: boolean;
}

/** What there is to say in place of a document. */
export function PdfNotice({ text, isOver }: Props) {
  const s = useStyles();
  return (
    <View role="alert" style={[isOver ? [StyleSheet.absoluteFill, s.over] : s.flex1, s.notice]}>
      <Text style={s.words}>{text}</Text>
    </View>
  );
}

const useStyles = makeStyles((c) => ({
  notice: { paddingTop: 20, paddingHorizontal: 24 },
  over: { backgroundColor: `${c.page}D9` },
  words: { fontSize: 16, lineHeight: 24, textAlign: 'center', color: c.actionText },
}));
