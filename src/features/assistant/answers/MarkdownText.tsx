/*
 * Turns the text of a message into native views. The text is read into a tree of parts; Parts and
 * PartView call each other down that tree until they reach inline parts, whose pieces PieceView
 * draws as a command's card, a picture, a jump or words. The surroundings (light colour, onJump,
 * command handlers) travel down unchanged as spread props, while a style is added on the way by
 * headings and table cells. Keys come from the position `at`, so a part keeps its view while the
 * text grows behind it.
 */
import { useMemo } from 'react';
import { type StyleProp, Text, type TextStyle, View } from 'react-native';
import { makeStyles } from '#/components/styles';
import { monospace } from '#/components/text/monospace';
import { VexaImage } from '#/kit/VexaImage';
import { AnswerCommand, type CommandHandlers } from './AnswerCommand';
import type { Jump } from './commands';
import { JumpLink, jumpText } from './JumpLink';
import { type Part, type Piece, readMarkdown, type Span } from './markdown';
import { openAddress } from './openAddress';

interface Surroundings extends CommandHandlers {
  /** White words, for a dark ground. */
  isLight?: boolean;
  onJump: (jump: Jump) => void;
}

/** A text of the chat with everything that its Markdown and its commands show. */
export function MarkdownText({ text, ...around }: { text: string } & Surroundings) {
  // Parsing depends on the text alone, so a render caused by new handlers doesn't read the
  // Markdown again.
  const parts = useMemo(() => readMarkdown(text), [text]);
  return <Parts parts={parts} {...around} />;
}

/**
 * The style is meant for the words at the bottom of the tree; the views in between pass it on
 * without using it.
 */
interface PartsProps extends Surroundings {
  parts: readonly Part[];
  style?: StyleProp<TextStyle>;
}

const Parts = ({ parts, ...around }: PartsProps) =>
  parts.map((part) => <PartView key={part.at} part={part} {...around} />);

/**
 * Tags missing here, such as h3 or h5, fall back to the look of h3.
 */
const headings: Readonly<Record<string, 'h1' | 'h2' | 'h3'>> = { h1: 'h1', h2: 'h2' };

function PartView({ part, ...around }: { part: Part } & Omit<PartsProps, 'parts'>) {
  const s = useStyles();
  const { type, parts } = part;
  switch (type) {
    case 'inline':
      return part.pieces.map((piece) => <PieceView key={piece.at} piece={piece} {...around} />);
    case 'heading': {
      // The same key picks two styles: h1 takes h1Box for the space around and h1 for the words.
      // The style stands after the spread so that it replaces one from further up.
      const look = headings[part.tag] ?? 'h3';
      return (
        <View style={s[`${look}Box`]}>
          <Parts parts={parts} {...around} style={s[look]} />
        </View>
      );
    }
    case 'paragraph':
      return (
        <View style={s.paragraph}>
          <Parts parts={parts} {...around} />
        </View>
      );
    case 'bullet_list':
    case 'ordered_list':
      // Items are drawn here and not through PartView, as the marker needs the list's type and
      // start. A list that starts at 3 numbers the item at 1 as "4.", which relies on `at`
      // counting items from 0.
      return parts.map((item) => (
        <View key={item.at} style={s.row}>
          <Text style={[s.words, around.isLight && s.light, s.marker]}>
            {type === 'bullet_list' ? '•' : `${part.start + item.at}.`}
          </Text>
          <View style={s.item}>
            <Parts parts={item.parts} {...around} />
          </View>
        </View>
      ));
    case 'blockquote':
      return (
        <View style={s.quote}>
          <Parts parts={parts} {...around} />
        </View>
      );
    case 'fence':
    case 'code_block':
      // Code ends with a line break, which would show as an empty last line in the box.
      return <Text style={[s.words, s.code, s.codeBlock]}>{part.text.trimEnd()}</Text>;
    case 'hr':
      return <View style={s.rule} />;
    // Cells share the width evenly through flex 1. Header cells pass bold down; for others the
    // style is false, which React Native ignores.
    case 'tr':
      return (
        <View style={[s.row, s.borderLine]}>
          {parts.map((cell) => (
            <View key={cell.at} style={s.cell}>
              <Parts parts={cell.parts} {...around} style={cell.tag === 'th' && s.fontBold} />
            </View>
          ))}
        </View>
      );
    // Parts without a look of their own, for example those that wrap table rows, just show their
    // children.
    default:
      return <Parts parts={parts} {...around} />;
  }
}

/**
 * Takes style, isLight and onJump out of the props, so that what remains for AnswerCommand are the
 * command handlers.
 */
function PieceView({ piece, style, isLight, onJump, ...handlers }: { piece: Piece } & Omit<PartsProps, 'parts'>) {
  const s = useStyles();
  if ('shown' in piece) return <AnswerCommand shown={piece.shown} {...handlers} />;
  if ('picture' in piece) return <VexaImage source={{ uri: piece.picture }} resizeMode="contain" style={s.picture} />;
  const { words } = piece;
  const [first] = words;
  // A jump that is the whole piece gets a line with a chevron; one among other words stays inside
  // the text, marked with "›".
  if (first?.jump && words.length === 1) return <JumpLink jump={first.jump} onJump={onJump} />;
  // A jump goes before an address. Plain words get undefined, so they don't react to a press.
  const press = ({ jump, href }: Span) => (jump ? () => onJump(jump) : href ? () => void openAddress(href) : undefined);
  // The later style wins in these arrays: a heading's size replaces that of words, and on a dark
  // ground light replaces the blue of a link but leaves its underline.
  return (
    <Text style={[s.words, isLight && s.light, style]}>
      {words.map((span) => (
        <Text
          key={span.at}
          role={span.jump || span.href ? 'link' : undefined}
          style={[
            span.isBold && s.fontBold,
            span.isItalic && s.italic,
            span.isStruck && s.struck,
            span.isCode && s.code,
            span.href && s.link,
            span.href && isLight && s.light,
            span.jump && s.jump,
          ]}
          onPress={press(span)}
        >
          {span.jump ? `${jumpText(span.jump)} ›` : span.text}
        </Text>
      ))}
    </Text>
  );
}

const useStyles = makeStyles((c) => ({
  words: { fontSize: 16, lineHeight: 24, color: c.text },
  light: { color: c.onAction },
  paragraph: { marginVertical: 4 },
  h1: { fontSize: 24, lineHeight: 32, fontWeight: '600' },
  h2: { fontSize: 20, lineHeight: 28, fontWeight: '600' },
  h3: { fontSize: 18, lineHeight: 26, fontWeight: '600' },
  h1Box: { marginVertical: 8 },
  h2Box: { marginVertical: 6 },
  h3Box: { marginVertical: 4 },
  marker: { minWidth: 20, marginVertical: 4 },
  item: { flex: 1, minWidth: 0 },
  quote: { marginVertical: 4, paddingLeft: 12, borderLeftWidth: 4, borderLeftColor: c.line },
  italic: { fontStyle: 'italic' },
  struck: { textDecorationLine: 'line-through' },
  code: { ...monospace, color: c.text, backgroundColor: c.field },
  codeBlock: { marginVertical: 4, padding: 12, borderRadius: 8, overflow: 'hidden' },
  link: { color: '#007AFF', textDecorationLine: 'underline' },
  jump: { color: c.noticeText },
  rule: { height: 1, marginVertical: 12, backgroundColor: c.line },
  cell: { flex: 1, minWidth: 0, paddingRight: 8 },
  picture: { width: 200, height: 150, marginVertical: 4 },
}));
