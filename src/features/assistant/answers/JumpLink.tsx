/*
 * Draws a pressable line that leads into a feature, and words it from the menu that grants the
 * feature. The wording is a function of its own because MarkdownText also uses it for jumps in the
 * middle of a sentence. The press is handed to onJump; nothing is opened here.
 */
import ChevronRight from 'lucide-react-native/icons/chevron-right';
import { Text } from 'react-native';
import { KivTouchableOpacity } from '#/components/button/KivTouchableOpacity';
import { Picture } from '#/components/images/Picture';
import { makeStyles, useColors } from '#/components/styles';
import { getLocalizedDisplayName } from '#/features/permissions/powerInfoAdapter';
import { t } from '#/i18n/i18n';
import { getStore } from '#/shell/store';
import { menuOf } from './actionJumps';
import type { Jump } from './commands';

/** What is opened, by the name of its menu. Of features that aren't granted staff read no name. */
export function jumpText({ operation, keyword }: Jump): string {
  // Reads the store at the moment of the call and doesn't subscribe, so a changed grant shows with
  // the next render.
  const menu = menuOf(operation, getStore().getState().PowerInfo);
  if (!menu) return t('openFeature');
  const name = getLocalizedDisplayName(menu.powerName, menu.moduleNameKey);
  // With the keyword "TV" the text names both feature and keyword; the empty keyword of a plain
  // jump leaves the feature alone.
  return keyword ? t('findInFeature', [name, keyword]) : t('openNamedFeature', [name]);
}

interface Props {
  jump: Jump;
  onJump: (jump: Jump) => void;
}

/** A way into a feature, on a line of its own. */
export function JumpLink({ jump, onJump }: Props) {
  const s = useStyles();
  const { noticeText } = useColors();
  return (
    <KivTouchableOpacity role="link" style={s.link} onPress={() => onJump(jump)}>
      <Text style={s.words}>{jumpText(jump)}</Text>
      <Picture source={ChevronRight} size={16} color={noticeText} />
    </KivTouchableOpacity>
  );
}

const useStyles = makeStyles((c) => ({
  link: { flexDirection: 'row', alignItems: 'center', alignSelf: 'flex-start', gap: 4, paddingVertical: 8 },
  words: { flexShrink: 1, fontSize: 16, lineHeight: 24, color: c.noticeText },
}));
