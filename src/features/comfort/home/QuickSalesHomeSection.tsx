/*
 * Lays out the start page of smart comfort: the month's sales and the ways into other pages in one
 * part, the open quick sales in the other, and a floating button that starts a new quick sale. The
 * month and the open sales are loaded by hooks here in the parent and passed down, so that one
 * place can refresh both when staff come back. Entries from `ways` are opened through `openPage`,
 * and the button goes to `gotoAuth`.
 */
import { Fragment } from 'react';
import { ScrollView, Text, View } from 'react-native';
import { KivButton } from '#/components/button/KivButton';
import { KivTouchableOpacity } from '#/components/button/KivTouchableOpacity';
import { Picture } from '#/components/images/Picture';
import { GradientGround } from '#/components/page/GradientGround';
import { makeStyles, useColors } from '#/components/styles';
import { useColumns } from '#/components/useColumns';
import { openPage } from '#/features/home/menuDispatch';
import { t } from '#/i18n/i18n';
import { useReturn } from '#/shell/useReturn';
import { InService } from './InService';
import { MonthCard } from './MonthCard';
import { gotoAuth } from './quickSale';
import { useInService } from './useInService';
import { useStaffMonth } from './useStaffMonth';
import { beginnings, services, type Way } from './ways';

/**
 * The title is translated at the press, so the opened page gets its name in the language in use at
 * that moment.
 */
const open = ({ routeName, title, props }: Way) => openPage(routeName, t(title), props);

/**
 * A divider goes before every entry except the first, so three entries would get two dividers. The
 * fragment carries the key because each entry may yield two siblings.
 */
function ServiceEntries() {
  const s = useStyles();
  const { attentionText } = useColors();
  return (
    <View style={s.services}>
      {services.map((way, at) => (
        <Fragment key={way.title}>
          {at > 0 && <View style={s.divider} />}
          <KivTouchableOpacity role="button" timeOut={500} style={s.service} onPress={() => open(way)}>
            <Picture source={way.icon} size={14} color={attentionText} />
            <Text numberOfLines={1} style={s.fontTitle14}>
              {t(way.title)}
            </Text>
          </KivTouchableOpacity>
        </Fragment>
      ))}
    </View>
  );
}

/**
 * Unlike the service entries, these show a second line, so each needs a `hint` besides its title.
 */
function Beginnings() {
  const s = useStyles();
  return (
    <View style={s.beginnings}>
      {beginnings.map((way) => (
        <KivTouchableOpacity key={way.title} role="button" timeOut={500} style={s.beginning} onPress={() => open(way)}>
          <View style={s.icon}>
            <Picture source={way.icon} size={32} />
          </View>
          <View style={s.words}>
            <Text numberOfLines={1} style={[s.fontTitle16, s.fontBold]}>
              {t(way.title)}
            </Text>
            <Text numberOfLines={1} style={s.fontSubtitle12}>
              {t(way.hint)}
            </Text>
          </View>
        </KivTouchableOpacity>
      ))}
    </View>
  );
}

/** What staff have sold this month, whom they serve, and every way into a sale of smart comfort. */
export function QuickSalesHomeSection() {
  const s = useStyles();
  const c = useColors();
  // With more than one column the two parts stand side by side and share the width equally through
  // `flex1`; otherwise they are stacked and take their natural height.
  const isWide = useColumns() > 1;
  const month = useStaffMonth();
  const inService = useInService();
  // Sales may have been made or submitted on the pages opened from here, so both are asked for
  // again. `ask` gets no role and thus keeps that of the last summary: whoever chose the second
  // tab comes back to it.
  useReturn(() => {
    month.ask();
    void inService.load();
  });
  // The floating area covers the lower end of the list. `box-none` lets touches on it through to
  // the rows beneath, while the button still takes its own. The fade starts from the page colour
  // with `00` appended as its alpha, which works only while `c.page` is a hex colour of six
  // digits.
  return (
    <View style={s.flex1}>
      <ScrollView showsVerticalScrollIndicator={false} contentContainerStyle={[s.content, isWide && s.wide]}>
        <View style={[s.column, isWide && s.flex1]}>
          <MonthCard summary={month.summary} onChoose={month.ask} />
          <ServiceEntries />
          <Beginnings />
        </View>
        <View style={[s.quick, isWide && s.flex1]}>
          <GradientGround colors={['#FFF4F0', '#FFFFFF']} to="bottom" isPale />
          <Text role="heading" style={[s.fontTitle20, s.fontBold]}>
            {t('quickSale')}
          </Text>
          <Text style={[s.fontSubtitle12, s.hint]}>{t('quickSaleHint')}</Text>
          <InService inService={inService} />
        </View>
      </ScrollView>
      <View pointerEvents="box-none" style={s.float}>
        <GradientGround colors={[`${c.page}00`, c.page]} to="bottom" />
        <KivButton
          kind="main"
          title={t('startQuickSale')}
          timeOut={500}
          style={s.start}
          contentContainerStyle={s.startButton}
          onPress={gotoAuth}
        />
      </View>
    </View>
  );
}

/**
 * The content's bottom padding of 112 equals the height of `float`, so the last row can be
 * scrolled clear of the button. Change both together. The button itself takes 48 plus 12 below it,
 * which leaves 52 above for the fade.
 */
const useStyles = makeStyles((c) => ({
  content: { gap: 12, padding: 12, paddingBottom: 112 },
  wide: { flexDirection: 'row', alignItems: 'flex-start', gap: 16, paddingHorizontal: 24 },
  column: { gap: 12 },
  services: {
    height: 45,
    flexDirection: 'row',
    alignItems: 'center',
    borderRadius: 8,
    backgroundColor: c.attentionTint,
  },
  service: { flex: 1, height: 45, flexDirection: 'row', alignItems: 'center', justifyContent: 'center', gap: 6 },
  divider: { width: 1, height: 31, backgroundColor: c.line },
  beginnings: { height: 88, flexDirection: 'row', borderRadius: 8, backgroundColor: c.card },
  beginning: { flex: 1, minWidth: 0, flexDirection: 'row', alignItems: 'center', gap: 8, paddingHorizontal: 12 },
  icon: { width: 44, height: 44, alignItems: 'center', justifyContent: 'center' },
  words: { flex: 1, minWidth: 0 },
  quick: { padding: 12, borderRadius: 8, backgroundColor: c.card, overflow: 'hidden' },
  hint: { marginTop: 4, marginBottom: 12 },
  float: {
    position: 'absolute',
    left: 0,
    right: 0,
    bottom: 0,
    height: 112,
    alignItems: 'center',
    justifyContent: 'flex-end',
    paddingHorizontal: 12,
    paddingBottom: 12,
  },
  start: { width: '100%', maxWidth: 536 },
  startButton: { height: 48 },
}));
