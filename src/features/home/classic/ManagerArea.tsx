/*
 * Draws one card from the home's figures in the store: the activity of the month, a warning and a
 * row of panels, each of which opens its own page when pressed. An unset `outcome` means that the
 * figures are still on their way, and placeholders stand in for the activity and the panels'
 * figures. Once it is set, the panels look up their values in the metrics by the field names of
 * their configuration, and a shared text component gives each value its sign, colour and unit.
 */
import { useState } from 'react';
import { Text, View } from 'react-native';
import { KivTouchableOpacity } from '#/components/button/KivTouchableOpacity';
import { PlaceholderBlock } from '#/components/list/Placeholder';
import { makeStyles, px2dp, useColors } from '#/components/styles';
import { useColorTheme } from '#/kit/theme';
import { useSelect } from '#/shell/store';
import { figure } from '../figures/figures';
import { Card } from '../newHome/boards/Card';
import { goldenMonthPage } from '../newHome/boards/goldenMonth';
import { GoldenMonthCard, WarnBanner } from '../newHome/boards/ManagerDataBoard';
import { openWob } from '../newHome/boards/openWob';
import { type DailyFigure, type DailyPanel, dailyPannelConfig } from './dailyPannelConfig';

/** The manager's store: its activity of the month, a warning when there is one, and the figures of the day. */
export function ManagerArea() {
  const s = useStyles();
  const { storeMetrics, goldenMonthEvent: event, outcome } = useSelect((state) => state.HomeView);
  // The panels spread their own uriParams after this code, so a panel that brings a shopCode of
  // its own overrules it.
  const shopCode = useSelect((state) => state.Common.userInfo.shopId) ?? '';
  // Only the text '1' counts as a warning; a number 1 or missing metrics do not.
  const hasWarning = storeMetrics?.warnFlag === '1';
  // An empty object stands for no activity, just as null does.
  const hasEvent = Boolean(event && Object.keys(event).length > 0);
  const isDense = hasWarning && hasEvent;
  // Fixed at mount: a card that began without figures keeps its minimum height after they arrive,
  // while one that had them from the start is as high as its content.
  const [isLate] = useState(!outcome);
  return (
    <Card style={isLate && s.late}>
      {!outcome && <EventPlaceholder />}
      {event && hasEvent && (
        <GoldenMonthCard data={event} isDense={isDense} onPress={() => openWob(goldenMonthPage(event))} />
      )}
      {hasWarning && <WarnBanner warnState={storeMetrics.warnState} onPress={() => openWob({ shopCode })} />}
      <View style={[s.panels, hasWarning && s.overlapping, isDense && s.dense]}>
        {dailyPannelConfig().map((panel, place) => (
          <KivTouchableOpacity
            key={panel.key}
            style={[s.panel, place > 0 && s.divided]}
            onPress={() => openWob({ shopCode, ...panel.uriParams })}
          >
            <Text numberOfLines={1} style={s.fontSubtitle12}>
              {panel.name}
            </Text>
            {outcome ? <PanelFigures panel={panel} metrics={storeMetrics ?? {}} /> : <PanelPlaceholder />}
          </KivTouchableOpacity>
        ))}
      </View>
    </Card>
  );
}

/** Most stores have an activity: its place is kept. */
function EventPlaceholder() {
  const s = useStyles();
  return (
    <View aria-busy style={s.event}>
      <PlaceholderBlock style={s.nameBlock} />
      <PlaceholderBlock style={s.periodBlock} />
    </View>
  );
}

function PanelFigures({ panel, metrics }: { panel: DailyPanel; metrics: Readonly<Record<string, unknown>> }) {
  const s = useStyles();
  // Both entries are read without a check, so a panel's configuration must name at least two;
  // further ones are not drawn.
  const [main, second] = panel.datas;
  return (
    <>
      <DailyFigureText value={metrics[main.field]} entry={main} />
      <View style={s.second}>
        <Text style={s.secondName}>{second.name}</Text>
        <DailyFigureText value={metrics[second.field]} entry={second} />
      </View>
    </>
  );
}

function PanelPlaceholder() {
  const s = useStyles();
  return (
    <View aria-busy style={s.blocks}>
      <PlaceholderBlock style={s.figureBlock} />
      <PlaceholderBlock style={s.secondBlock} />
    </View>
  );
}

/** A figure of the day; "--" for whatever is no number. */
export function DailyFigureText({ value, entry }: { value: unknown; entry: DailyFigure }) {
  const s = useStyles();
  const colors = useColors();
  const isDark = useColorTheme() === 'dark';
  const { style, isRate, unit = '' } = entry;
  // A font size of 28 gets a line of 36, any other a line of 14.
  const size = { fontSize: px2dp(style.fontSize), lineHeight: px2dp(style.fontSize === 28 ? 36 : 14) };
  // The dark theme has a dark ground for these dark figures.
  const own = style.color && (isDark ? colors.text : style.color);
  // What is no number leaves here, before parseFloat could turn it into NaN and the comparisons
  // below would take it for a gain.
  const text = figure(value);
  if (text === '--') return <Text style={[s.figure, size, own && { color: own }]}>--</Text>;
  const amount = Number.parseFloat(text);
  // The entry's own colour goes first, even for a negative rate. Without one, the sign decides for
  // rates, and 0 counts as a gain: -3.5 becomes "-3.5%" and 0 becomes "+0%". The sign is written
  // separately, hence Math.abs below.
  const color = own ?? (isRate ? (amount < 0 ? colors.actionText : colors.doneText) : '#808080');
  return (
    <Text numberOfLines={1} adjustsFontSizeToFit style={[s.figure, size, { color }]}>
      {isRate ? `${amount < 0 ? '-' : '+'}${Math.abs(amount)}` : text}
      {unit}
    </Text>
  );
}

/**
 * An activity of 66 above panels of 12 + 68 + 12 = 92 makes the 158 that a late card keeps. When a
 * warning joins the activity, paddings of 6 bring the panels down to 80.
 */
const useStyles = makeStyles((c) => ({
  event: { height: 66, paddingHorizontal: 12, justifyContent: 'center', gap: 8, backgroundColor: c.noticeTint },
  nameBlock: { width: 88, height: 16 },
  periodBlock: { width: 136, height: 12 },
  // Figures that come late have room for an activity or a warning, and move closer for both: nothing below them moves.
  late: { minHeight: 158, justifyContent: 'center' },
  dense: { paddingVertical: 6 },
  panels: { flexDirection: 'row', paddingVertical: 12, backgroundColor: c.card },
  overlapping: { marginTop: -8, borderTopLeftRadius: 8, borderTopRightRadius: 8 },
  panel: { flex: 1, minHeight: 68, paddingLeft: 12, paddingRight: 4 },
  divided: { borderLeftWidth: 1, borderLeftColor: c.line },
  figure: { fontWeight: '600', fontVariant: ['tabular-nums'], color: c.text2 },
  second: { flexDirection: 'row', alignItems: 'center', gap: 4 },
  secondName: { fontSize: 10, lineHeight: 14, color: c.text2 },
  blocks: { flex: 1, justifyContent: 'space-between', paddingTop: 8, paddingBottom: 2 },
  figureBlock: { width: 64, height: 22 },
  secondBlock: { width: 48, height: 10 },
}));
