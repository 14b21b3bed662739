import type { Answer, Call, Handler } from '../types';
import { inEnglish } from './english';
import { hongKong } from './hongKong';

/** Fields that hold what people have written: it stays as it is. */
const written =
  /^(remarks?|(evidence|appeal)Remark|deductReason|addressDetail|description|personName|(receiver|customer|electronTitle|invoice\w+|qy)Name)$/;

type Say = (text: string, field: string) => string;

/** What the gateway words itself comes in the language of the call, the rest in that of the company. */
function wordsFor({ language, tenant }: Call): Say | undefined {
  const isHongKong = tenant === 'T4';
  if (!isHongKong && language !== 'zh_HK' && language !== 'en_US') return undefined;
  return (text, field) => {
    const isWritten = written.test(field);
    const english = inEnglish(text, language === 'en_US' && !isWritten);
    if (english === undefined) return isHongKong && !isWritten ? hongKong(text).replaceAll('¥', 'HK$') : text;
    const said = language === 'en_US' ? english : language === 'zh_HK' ? hongKong(text) : text;
    if (!isHongKong) return said;
    // An English sentence may name people and places, which the company writes in its own way.
    return (language === 'en_US' ? hongKong(said) : said).replaceAll('¥', 'HK$');
  };
}

const hasWords = /[\u4e00-\u9fff¥]/;

/** Some records have words for keys: a colour and a size, each as in the list of choices. */
const saidKey = (key: string, say: Say): string =>
  hasWords.test(key)
    ? key
        .split(',')
        .map((part) => say(part, ''))
        .join(',')
    : key;

function said(value: unknown, say: Say, field = ''): unknown {
  if (typeof value === 'string') return hasWords.test(value) ? say(value, field) : value;
  if (Array.isArray(value)) return value.map((one) => said(one, say, field));
  if (!value || typeof value !== 'object') return value;
  // An address has the name of a person, everything else that of a thing.
  const fieldOf = (key: string) => (key === 'name' && 'mobile' in value ? 'personName' : key);
  return Object.fromEntries(
    Object.entries(value).map(([key, one]) => [saidKey(key, say), said(one, say, fieldOf(key))]),
  );
}

/** An answer as the one who asks reads it. */
export function worded<T>(answer: T, call: Call): T {
  const say = wordsFor(call);
  return say ? (said(answer, say) as T) : answer;
}

/** Lets a function answer in the words of its callers. */
export function inWords(handler: Handler): Handler {
  const answer: Handler = async (params, call) => {
    const given = await handler(params, call);
    return given instanceof Response ? given : (worded(given, call) as Answer);
  };
  return Object.assign(answer, { open: handler.open });
}
