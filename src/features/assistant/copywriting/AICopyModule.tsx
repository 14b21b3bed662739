/*
 * Shows the text that useCopywriting streams in, with buttons to have another written or to copy
 * it, and two groups of choices that each start a new text. The hook owns the text and the
 * choices; this module only draws its state and hands user actions back to it. While a text is
 * being written the buttons and choices are disabled and the text is read-only; after that a field
 * for editing lies over it. A parent reads the result through the ref, by the same getCopywriting
 * that the copy button uses.
 */
import Copy from 'lucide-react-native/icons/copy';
import RefreshCw from 'lucide-react-native/icons/refresh-cw';
import Sparkles from 'lucide-react-native/icons/sparkles';
import { type Ref, useImperativeHandle } from 'react';
import { Text, TextInput, View } from 'react-native';
import { KivTouchableOpacity } from '#/components/button/KivTouchableOpacity';
import { toast } from '#/components/dialog/KivToast';
import { Picture, type PictureSource } from '#/components/images/Picture';
import { makeStyles, useColors } from '#/components/styles';
import { KivClipboard } from '#/host/KivClipboard';
import { type MessageKey, t } from '#/i18n/i18n';
import { CrowdTypeEnum, StyleTypeEnum, useCopywriting } from './useCopywriting';

export interface AICopyModuleHandle {
  /** The text as it stands, edits included; empty while there is none for customers. */
  getCopywriting: () => string;
}

interface Props {
  /**
   * Read when a text is asked for. The hook asks on its own only when it mounts, so a new skuId by
   * itself leaves the old text standing until the next choice or "changeAnother"; a parent that
   * wants a fresh one at once can give the module a key.
   */
  skuId?: string | number;
  ref?: Ref<AICopyModuleHandle>;
}

/**
 * The order here is the order of the buttons. "as const" keeps the literal types, so that Choice
 * can infer its T and the names are checked as message keys.
 */
const styleTypes = [
  { value: StyleTypeEnum.XIAOHONGSHU, name: 'xiaohongshuStyle' },
  { value: StyleTypeEnum.WECHAT, name: 'wechatStyleText' },
] as const;
const crowdTypes = [
  { value: CrowdTypeEnum.NORMAL, name: 'normalCrowd' },
  { value: CrowdTypeEnum.EVALUATION, name: 'evaluationCrowd' },
] as const;

/** Writes a promotional text for a product, which staff choose, edit and copy. */
export function AICopyModule({ skuId, ref }: Props) {
  const s = useStyles();
  const c = useColors();
  const copywriting = useCopywriting(skuId);
  const { displayText, isGenerating, fetchCopywriting, getCopywriting } = copywriting;
  // Without a dependency list the handle is renewed after every render. It has to be:
  // getCopywriting closes over the state of its own render, and a handle made once would go on
  // returning the text of the first.
  useImperativeHandle(ref, () => ({ getCopywriting }));

  const onCopyText = () => {
    const text = getCopywriting();
    // Empty also when the text shown is only an error message, so that one is neither copied nor
    // confirmed with a toast.
    if (!text) return;
    KivClipboard.setString(text);
    toast(t('copiedToClipboard'), 2000);
  };
  // Text and field share s.text, so their lines wrap alike and the invisible text is as high as
  // what is typed above it. Keep font, padding and line height the same in both, or the field,
  // which doesn't scroll, cuts off its end. Each group passes only its own choice, and the hook
  // keeps the other; pressing the option that is already chosen writes a new text, too.
  return (
    <View style={s.card}>
      <View style={s.head}>
        <Picture source={Sparkles} size={18} color={c.notice} />
        <Text role="heading" style={[s.fontTitle16, s.fontBold, s.flex1]}>
          {t('copywritingTitle')}
        </Text>
        <HeadButton icon={RefreshCw} name="changeAnother" disabled={isGenerating} onPress={() => fetchCopywriting()} />
        <HeadButton icon={Copy} name="copyTextBtn" disabled={isGenerating} onPress={onCopyText} />
      </View>
      <Choice
        label="selectStyle"
        options={styleTypes}
        chosen={copywriting.styleType}
        disabled={isGenerating}
        onChoose={(styleType) => fetchCopywriting({ styleType })}
      />
      <Choice
        label="selectCrowd"
        options={crowdTypes}
        chosen={copywriting.crowdType}
        disabled={isGenerating}
        onChoose={(crowdType) => fetchCopywriting({ crowdType })}
      />
      <View aria-live="polite" aria-busy={isGenerating} style={s.area}>
        {/* While the text is edited, this one still gives the field its height, with a line to go on in. */}
        <Text aria-hidden={!isGenerating} style={[s.text, !displayText && s.waiting, !isGenerating && s.measure]}>
          {isGenerating ? displayText || t('aiLoadingText') : `${displayText}\n `}
        </Text>
        {!isGenerating && (
          <TextInput
            aria-label={t('copywritingTitle')}
            multiline
            scrollEnabled={false}
            placeholder={t('copywritingPlaceholder')}
            placeholderTextColor={c.text2}
            value={displayText}
            style={[s.text, s.field]}
            onChangeText={copywriting.onTextChange}
          />
        )}
      </View>
    </View>
  );
}

interface HeadButtonProps {
  icon: PictureSource;
  name: MessageKey;
  disabled: boolean;
  onPress: () => void;
}

function HeadButton({ icon, name, disabled, onPress }: HeadButtonProps) {
  const s = useStyles();
  const c = useColors();
  return (
    <KivTouchableOpacity disabled={disabled} isNeedTimeOut={false} hitSlop={8} style={s.button} onPress={onPress}>
      <Picture source={icon} size={14} color={disabled ? c.off : c.text} />
      <Text style={[s.fontTitle14, disabled && s.off]}>{t(name)}</Text>
    </KivTouchableOpacity>
  );
}

/**
 * One T ties the options, the chosen value and the callback together, so a group of styles can't
 * report a crowd.
 */
interface ChoiceProps<T> {
  label: MessageKey;
  options: ReadonlyArray<{ value: T; name: MessageKey }>;
  chosen: T;
  disabled: boolean;
  onChoose: (value: T) => void;
}

/**
 * T is a string because the value doubles as the React key, so it must be unique within its
 * options.
 */
function Choice<T extends string>({ label, options, chosen, disabled, onChoose }: ChoiceProps<T>) {
  const s = useStyles();
  // wordOn comes after off in the list of styles and wins: the chosen option keeps its colour
  // while the group is disabled.
  return (
    <View role="group" aria-label={t(label)} style={s.choice}>
      <Text style={[s.fontSubtitle14, s.label]}>{t(label)}</Text>
      {options.map(({ value, name }) => (
        <KivTouchableOpacity
          key={value}
          aria-pressed={value === chosen}
          disabled={disabled}
          isNeedTimeOut={false}
          style={[s.tab, value === chosen && s.tabOn]}
          onPress={() => onChoose(value)}
        >
          <Text style={[s.fontTitle14, disabled && s.off, value === chosen && s.wordOn]}>{t(name)}</Text>
        </KivTouchableOpacity>
      ))}
    </View>
  );
}

/**
 * In text, one line takes 24 + 2 × 12 = 48 and is raised to minHeight 62; two lines take 72. An
 * empty text being edited already counts as two, because of the line break added to it. The
 * measure style uses opacity, since a text taken out of the layout would no longer give the area
 * its height.
 */
const useStyles = makeStyles((c) => ({
  card: { padding: 12, gap: 12, borderRadius: 8, backgroundColor: c.card },
  head: { flexDirection: 'row', alignItems: 'center', gap: 8 },
  button: { flexDirection: 'row', alignItems: 'center', gap: 4, marginLeft: 8 },
  off: { color: c.off },
  choice: { flexDirection: 'row', alignItems: 'center', gap: 8 },
  label: { minWidth: 64 },
  tab: { height: 32, paddingHorizontal: 12, justifyContent: 'center', borderRadius: 4, backgroundColor: c.field },
  tabOn: { backgroundColor: c.noticeTint },
  wordOn: { fontWeight: '500', color: c.noticeText },
  area: { borderRadius: 4, backgroundColor: c.field },
  text: { minHeight: 62, padding: 12, fontSize: 16, lineHeight: 24, color: c.text },
  waiting: { color: c.text2 },
  measure: { opacity: 0 },
  field: { position: 'absolute', top: 0, right: 0, bottom: 0, left: 0, textAlignVertical: 'top', outlineWidth: 0 },
}));
