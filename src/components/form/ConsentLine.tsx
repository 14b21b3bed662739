/*
 * Puts two touch areas side by side: a checkbox that reports a press through `onSelect`, and a
 * link with the title that calls `onRead`. Reading therefore never changes the choice. The tick
 * follows `isSelected` alone, so it moves only once the caller passes the new value back.
 */
import { Text, View } from 'react-native';
import { i18n, t } from '#/i18n/i18n';
import { KivTouchableOpacity } from '../button/KivTouchableOpacity';
import { makeStyles } from '../styles';
import { CheckMark } from './CheckMark';

interface Props {
  /** What is agreed to. */
  title: string;
  isSelected: boolean;
  onSelect: () => void;
  /** Shows what it says. */
  onRead: () => void;
}

/** Whether an agreement was read and agreed to, with the way to read it. */
export function ConsentLine({ title, isSelected, onSelect, onRead }: Props) {
  const s = useStyles();
  // The title is drawn outside the checkbox, so the checkbox has to name it in its own label to
  // tell what is agreed to.
  return (
    <View style={s.line}>
      <KivTouchableOpacity
        role="checkbox"
        aria-checked={isSelected}
        aria-label={t('readAndAgree') + title}
        isNeedTimeOut={false}
        style={s.consent}
        onPress={onSelect}
      >
        <CheckMark isTicked={isSelected} />
        <Text style={s.fontTitle14}>{t('readAndAgree')}</Text>
      </KivTouchableOpacity>
      <KivTouchableOpacity role="link" style={s.title} onPress={onRead}>
        <Text style={s.titleText}>{i18n.language.startsWith('zh') ? `《${title}》` : title}</Text>
      </KivTouchableOpacity>
    </View>
  );
}

/**
 * A title that doesn't fit beside the checkbox wraps below it.
 */
const useStyles = makeStyles((c) => ({
  line: { flexDirection: 'row', flexWrap: 'wrap', paddingHorizontal: 12 },
  consent: { minHeight: 44, flexDirection: 'row', alignItems: 'center', gap: 8 },
  title: { minHeight: 44, justifyContent: 'center', paddingHorizontal: 4 },
  titleText: { fontSize: 14, lineHeight: 20, color: c.deep },
}));
