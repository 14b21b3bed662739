/*
 * Draws the frame that record lists share: title, time and signed points on top, then an optional
 * picture with words, then whatever the caller adds. A touchable fills the card behind the
 * content, and the texts let touches through to it. Pictures and children keep their own presses
 * because they lie above it. The touchable carries one spoken label for the whole record.
 */
import type { ReactNode } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { KivTouchableOpacity } from '#/components/button/KivTouchableOpacity';
import { makeStyles } from '#/components/styles';
import type { PointsRecord } from '../pointsRecords';
import { SignedPoints } from './SignedPoints';

interface Props {
  record: PointsRecord;
  /**
   * Without one, the record's own detailName is the title.
   */
  title?: string;
  sign: '+' | '-';
  /** Stands before the words. */
  picture?: ReactNode;
  person?: string;
  text?: string;
  /** How many lines the text has at most. */
  textLines?: number;
  onPress: () => void;
  /** What can be done with the record. */
  children?: ReactNode;
}

/** One record of points. A press anywhere opens it, except on what can be pressed by itself. */
export function RecordCard({ record, sign, picture, person, text, textLines = 2, onPress, children, ...props }: Props) {
  // Missing points count as 0, in the spoken label as well as on screen.
  const { createTime: time, points = 0, status, detailName } = record;
  // The default applies to an explicit undefined too, so a caller may pass `title={undefined}` to
  // get the record's name. The spoken label joins title, signed points and time, and leaves out an
  // empty title or time.
  const { title = detailName } = props;
  const s = useStyles();
  return (
    <View style={s.card}>
      <KivTouchableOpacity
        aria-label={[title, `${sign}${points}`, time].filter(Boolean).join(' ')}
        style={[StyleSheet.absoluteFill, s.ground]}
        onPress={onPress}
      />
      <View pointerEvents="none" style={s.head}>
        <View style={s.flex1}>
          <Text numberOfLines={2} style={[s.fontTitle16, s.fontMedium]}>
            {title}
          </Text>
          <Text style={s.fontSubtitle12}>{time}</Text>
        </View>
        <SignedPoints points={points} status={status} sign={sign} />
      </View>
      {(picture || person || text) && (
        <View pointerEvents="box-none" style={s.body}>
          {picture}
          <View pointerEvents="none" style={s.words}>
            {person ? <Text style={s.fontSubtitle12}>{person}</Text> : null}
            {text ? (
              <Text numberOfLines={textLines} style={s.fontTitle14}>
                {text}
              </Text>
            ) : null}
          </View>
        </View>
      )}
      {children}
    </View>
  );
}

/**
 * The card itself has no background: the colour and the round corners belong to the touchable that
 * fills it.
 */
const useStyles = makeStyles((c) => ({
  card: { flex: 1, padding: 12 },
  ground: { borderRadius: 8, backgroundColor: c.card },
  head: { flexDirection: 'row', alignItems: 'flex-start', gap: 12 },
  body: { flexDirection: 'row', alignItems: 'center', gap: 12, marginTop: 12 },
  words: { flex: 1, gap: 2 },
}));
