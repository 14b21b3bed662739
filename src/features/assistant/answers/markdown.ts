import MarkdownIt, { type Token } from 'markdown-it';
import { ownOriginOf } from '#/components/webView/ownPages';
import { isOnWeb, type Jump, readCommand, replaceCommands, type Shown } from './commands';

/** Words that look alike. */
export interface Span {
  /** Its place among its neighbours: an answer only grows at its end. */
  at: number;
  text: string;
  isBold?: boolean;
  isItalic?: boolean;
  isStruck?: boolean;
  isCode?: boolean;
  /** Of a page on the web. */
  href?: string;
  /** Opens a feature. */
  jump?: Jump;
}

/** What stands between words on lines of its own. */
export type Piece = { at: number } & ({ words: readonly Span[] } | { shown: Shown } | { picture: string });

/** A part of an answer, by the name that the parser gives it. */
export interface Part {
  at: number;
  type: string;
  /** "h1" to "h6" of headings. */
  tag: string;
  /** Of code. */
  text: string;
  /** Of a numbered list. */
  start: number;
  pieces: readonly Piece[];
  parts: readonly Part[];
}

/** The commands of a text, by what stands for them while it is read. */
type Env = {
  __cmdPayloadMap?: Map<string, string>;
};

/** HTML stays text: nothing in an answer may run, or look like the application's own. */
const markdown = new MarkdownIt({ linkify: true });
// Other addresses than those of the web show as plain words.
markdown.validateLink = () => true;

// Before anything is read, so that no sign within a command counts as Markdown.
markdown.core.ruler.before('block', 'cmd_preprocess_token', (state) => {
  const payloads = new Map<string, string>();
  state.src = replaceCommands(state.src, (payload) => {
    const name = `&__CMD_TOKEN_${payloads.size}__;`;
    payloads.set(name, payload);
    return name;
  });
  (state.env as Env).__cmdPayloadMap = payloads;
});

markdown.inline.ruler.before('entity', 'cmd_inline_token', (state, isSilent) => {
  const [name = ''] = /^&__CMD_TOKEN_\d+__;/.exec(state.src.slice(state.pos, state.pos + 40)) ?? [];
  const payload = (state.env as Env).__cmdPayloadMap?.get(name);
  if (payload === undefined) return false;
  if (!isSilent) state.push('cmd_inline', '', 0).content = payload;
  state.pos += name.length;
  return true;
});

const looks: Readonly<Record<string, keyof Span>> = { strong: 'isBold', em: 'isItalic', s: 'isStruck' };

function pieceOf(token: Token, at: number): Span | Piece | undefined {
  const { type, content } = token;
  if (type === 'softbreak' || type === 'hardbreak') return { at, text: '\n' };
  if (type === 'code_inline') return { at, text: content, isCode: true };
  if (type === 'image') {
    const source = token.attrGet('src');
    if (!isOnWeb(source)) return { at, text: content };
    // Nobody else learns that an answer is read, or what their address says, before it is pressed.
    return ownOriginOf(source) ? { at, picture: source } : { at, text: content || source, href: source };
  }
  if (type !== 'cmd_inline') return content ? { at, text: content } : undefined;
  const shown = readCommand(content);
  return shown && ('jump' in shown ? { at, text: '', jump: shown.jump } : { at, shown });
}

/** Breaks beside what has lines of its own would only leave gaps. */
function withoutOuterBreaks(words: readonly Span[]): readonly Span[] {
  const isWord = ({ text, jump }: Span) => jump || text.trim();
  const first = words.findIndex(isWord);
  return first < 0 ? [] : words.slice(first, words.findLastIndex(isWord) + 1);
}

function piecesOf(tokens: readonly Token[]): readonly Piece[] {
  const pieces: Piece[] = [];
  let words: Span[] = [];
  let look: Partial<Span> = {};
  const endWords = () => {
    const seen = withoutOuterBreaks(words);
    if (seen[0]) pieces.push({ at: seen[0].at, words: seen });
    words = [];
  };
  for (const [at, token] of tokens.entries()) {
    const kind = token.type.replace(/_(open|close)$/, '');
    const name = looks[kind];
    if (name) look = { ...look, [name]: token.nesting === 1 };
    else if (kind === 'link') {
      const href = token.attrGet('href');
      look = { ...look, href: isOnWeb(href) ? href : undefined };
    } else {
      const piece = pieceOf(token, at);
      if (piece && 'text' in piece) words.push({ ...look, ...piece });
      else if (piece) {
        endWords();
        pieces.push(piece);
      }
    }
  }
  endWords();
  return pieces;
}

/** Within code a command is text like any other. */
function restoreCode(tokens: readonly Token[], { __cmdPayloadMap: payloads }: Env): void {
  for (const token of tokens) {
    if (/^(code|fence)/.test(token.type))
      token.content = token.content.replace(/&__CMD_TOKEN_\d+__;/g, (name) => payloads?.get(name) ?? name);
    restoreCode(token.children ?? [], { __cmdPayloadMap: payloads });
  }
}

/** A line of which nothing is shown leaves no gap. */
const isSeen = ({ type, parts, pieces }: Part): boolean =>
  type === 'inline' ? pieces.length > 0 : type !== 'paragraph' || parts.some(isSeen);

/** Reads an answer, commands included. */
export function readMarkdown(text: string): readonly Part[] {
  const env: Env = {};
  const tokens = markdown.parse(text, env);
  restoreCode(tokens, env);
  const all: Part[] = [];
  const open = [all];
  for (const token of tokens) {
    if (token.nesting < 0) {
      open.pop();
      continue;
    }
    const parts: Part[] = [];
    const siblings = open.at(-1) ?? all;
    siblings.push({
      at: siblings.length,
      type: token.type.replace(/_open$/, ''),
      tag: token.tag,
      text: token.content,
      start: Number(token.attrGet('start') ?? 1),
      pieces: piecesOf(token.children ?? []),
      parts,
    });
    if (token.nesting > 0) open.push(parts);
  }
  return all.filter(isSeen);
}
