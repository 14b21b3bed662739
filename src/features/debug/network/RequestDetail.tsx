/*
 * Lays out one request as short facts followed by longer sections for headers, parameters, body,
 * response and error. The record is turned into text here by the helpers of `shownText`, and the
 * same text is both shown and copied. Parts that have no value are left out, so a pending request
 * shows less than a finished one. `Fact` and `SectionHead` share `copyToClipboard`, which confirms
 * with a toast.
 */
import { ScrollView, Text, View } from 'react-native';
import { KivToast } from '#/components/dialog/KivToast';
import { makeStyles } from '#/components/styles';
import { monospace } from '#/components/text/monospace';
import { KivClipboard } from '#/host/KivClipboard';
import { VexaTouchable } from '#/kit/VexaTouchable';
import { RED, SmallButton } from '../parts';
import type { RequestRecord } from './requestRecords';
import { asJson, bodyText, paramsText, responseText } from './shownText';

/**
 * The label becomes part of the toast, so `URL` gives `URL已复制`.
 */
function copyToClipboard(text: string, label: string): void {
  KivClipboard.setString(text);
  KivToast.showString(`${label}已复制`, 2000, 'center');
}

/** All that is known of one request, to read and to copy. */
export function RequestDetail({ request, statusColor }: { request: RequestRecord; statusColor: string }) {
  const s = useStyles();
  const { url, method, statusCode, status, duration, functionId, headers, params, body, response, error } = request;
  // The names are in lower case because both interceptors store response headers that way. A
  // pending request or a failed `fetch` has no response headers, hence the empty object, and both
  // facts are then left out.
  const { 'x-api-request-id': requestId, 'x-api-wl-message': gatewayState } = request.responseHeaders ?? {};
  // A code of 0 or none falls back to the status word, so a broken XHR reads `failed` and a
  // waiting request `pending`. A duration of 0 is shown as `-`, like a missing one. `Boolean()`
  // around body and response keeps an unknown falsy value from being rendered itself.
  return (
    <View style={s.detail}>
      <Text style={s.title}>基本信息</Text>
      <Fact name="URL:" value={url} copyLabel="URL" />
      <Fact name="方法:" value={method} />
      <Fact name="状态:" value={String(statusCode || status)} color={statusColor} />
      <Fact name="耗时:" value={duration ? `${duration}ms` : '-'} />
      {functionId && <Fact name="方法名:" value={functionId} copyLabel="FunctionId" />}
      {requestId && <Fact name="请求ID:" value={requestId} copyLabel="请求ID" />}
      {gatewayState && <Fact name="网关状态:" value={gatewayState} />}
      <Section title="请求头" text={asJson(headers)} />
      {params && <Section title="请求参数" text={paramsText(params)} />}
      {Boolean(body) && <Section title="请求体" text={bodyText(body)} />}
      {Boolean(response) && <Section title="响应" text={responseText(response)} />}
      {error && (
        <>
          <SectionHead title="错误" text={error} label="错误信息" color={RED} />
          <Text selectable style={s.error}>
            {error}
          </Text>
        </>
      )}
    </View>
  );
}

interface FactProps {
  name: string;
  value: string;
  color?: string;
  /**
   * Names the value in the toast and for screen readers. Without it the fact has no copy button.
   */
  copyLabel?: string;
}

/**
 * Copies `value` exactly as shown. `color` comes last in the style array so that it wins over the
 * theme's text colour; when undefined it adds nothing.
 */
function Fact({ name, value, color, copyLabel }: FactProps) {
  const s = useStyles();
  return (
    <View style={s.fact}>
      <Text style={s.name}>{name}</Text>
      <Text selectable style={[s.value, color && { color }]}>
        {value}
      </Text>
      {copyLabel && (
        <VexaTouchable aria-label={`复制${copyLabel}`} hitSlop={12} onPress={() => copyToClipboard(value, copyLabel)}>
          <Text style={s.icon}>📋</Text>
        </VexaTouchable>
      )}
    </View>
  );
}

function SectionHead({
  title,
  text,
  label = title,
  color,
}: {
  title: string;
  text: string;
  /**
   * Used for the copy button and the toast where the title alone would read badly: the error
   * section has the title `错误` but copies as `错误信息`. Otherwise the title serves.
   */
  label?: string;
  color?: string;
}) {
  const s = useStyles();
  return (
    <View style={s.head}>
      <Text style={[s.title, color && { color }]}>{title}</Text>
      <SmallButton text="复制" label={`复制${label}`} onPress={() => copyToClipboard(text, label)} />
    </View>
  );
}

/**
 * The outer scroll view is limited in height and moves up and down, the inner one sideways, so
 * long lines of JSON aren't wrapped. Both need `nestedScrollEnabled`, since on Android a scroll
 * view inside another scrolling list would otherwise not get the gesture.
 */
function Section({ title, text }: { title: string; text: string }) {
  const s = useStyles();
  return (
    <>
      <SectionHead title={title} text={text} />
      <ScrollView nestedScrollEnabled style={s.box}>
        <ScrollView horizontal nestedScrollEnabled>
          <Text selectable style={[s.text, monospace]}>
            {text}
          </Text>
        </ScrollView>
      </ScrollView>
    </>
  );
}

/**
 * `name` has a fixed width so that the values line up below each other, and `value` may break
 * anywhere because addresses have few spaces.
 */
const useStyles = makeStyles((c) => ({
  detail: { paddingHorizontal: 12, paddingBottom: 16, gap: 6 },
  title: { fontSize: 14, lineHeight: 20, fontWeight: '600', color: c.text },
  fact: { flexDirection: 'row', alignItems: 'flex-start', gap: 8 },
  name: { width: 68, fontSize: 12, lineHeight: 18, color: c.text2 },
  value: { flex: 1, fontSize: 12, lineHeight: 18, color: c.text, wordBreak: 'break-all' },
  icon: { fontSize: 14, lineHeight: 18, color: c.text },
  head: { marginTop: 8, flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between' },
  box: { maxHeight: 300, padding: 8, borderRadius: 4, backgroundColor: c.field },
  text: { fontSize: 12, lineHeight: 18, color: c.text },
  error: { fontSize: 12, lineHeight: 18, color: RED },
}));
