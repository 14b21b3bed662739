/*
 * Draws a column of letters at the right edge and turns both a press and a slide into calls of
 * onJump. Both ways meet in one function, which remembers the last letter and passes on only a
 * different one.
 */
import { useRef } from 'react';
import { Text, View } from 'react-native';
import { makeStyles } from '#/components/styles';
import { slideStyle, useSlide } from '#/kit/useSlide';
import { VexaTouchable } from '#/kit/VexaTouchable';

/**
 * Serves the drawn rows and the slide alike; if the two differed, the index of the slide would
 * drift from the letter under the finger.
 */
const LETTER_HEIGHT = 24;

interface Props {
  letters: readonly string[];
  onJump: (letter: string) => void;
}

/** The letters over the right edge of a list, to press or to slide along. */
export function LetterBar({ letters, onJump }: Props) {
  const s = useStyles();
  const last = useRef<string>(undefined);
  function jump(letter?: string): void {
    // An index outside the letters gives undefined, which ends here too.
    if (!letter || letter === last.current) return;
    last.current = letter;
    onJump(letter);
  }
  const slide = useSlide(LETTER_HEIGHT, ({ index }) => jump(letters[index]));
  return (
    <View pointerEvents="box-none" style={s.bar}>
      <View {...slide} style={slideStyle}>
        {letters.map((letter) => (
          <VexaTouchable key={letter} style={[s.letter, { height: LETTER_HEIGHT }]} onPress={() => jump(letter)}>
            <Text style={s.text}>{letter}</Text>
          </VexaTouchable>
        ))}
      </View>
    </View>
  );
}

const useStyles = makeStyles((c) => ({
  bar: { position: 'absolute', top: 0, bottom: 0, right: 0, width: 36, justifyContent: 'center' },
  letter: { alignItems: 'center', justifyContent: 'center' },
  text: { fontSize: 12, lineHeight: 16, fontWeight: '500', color: c.text2 },
}));
