/*
 * Shows a card with today's check-in state and a button that checks in. The state is read on
 * mount, when the app becomes active and when the page is returned to, and is stamped with its day
 * so that the same day isn't read twice. A press runs checkIn, then writes the result into that
 * same state. Since reads and a check-in can overlap, the questions object decides which answers
 * may still be stored.
 */
import CalendarCheck from 'lucide-react-native/icons/calendar-check';
import ChevronRight from 'lucide-react-native/icons/chevron-right';
import { useEffect, useState } from 'react';
import { AppState, Text, View } from 'react-native';
import { KivTouchableOpacity } from '#/components/button/KivTouchableOpacity';
import { toast } from '#/components/dialog/KivToast';
import { Picture } from '#/components/images/Picture';
import { GradientGround } from '#/components/page/GradientGround';
import { makeStyles, useColors } from '#/components/styles';
import { jumpToMiniAppFunc } from '#/features/miniapp/jumpToMiniAppFunc';
import { t } from '#/i18n/i18n';
import { handleCatchError } from '#/net/errors';
import { ma_from_page_enum, promoter_verify_uuid } from '#/shell/miniApps';
import { newestOnly } from '#/shell/newest';
import { useAlone } from '#/shell/useAlone';
import { useReturn } from '#/shell/useReturn';
import { useSteady } from '#/shell/useSteady';
import { type CheckIn, checkIn, readCheckIn } from './checkIn';

const openAnomalies = () =>
  jumpToMiniAppFunc(
    { uuid: promoter_verify_uuid, path: '/anomalyApply', fromPage: ma_from_page_enum.OtherPage },
    null,
    false,
  );

/**
 * The device's local calendar day, used for comparison and not shown.
 */
const dayNow = () => new Date().toDateString();

/** Lets promoters check in once a day; nobody else sees it. */
export function DailyCheckIn() {
  const s = useStyles();
  const colors = useColors();
  // Undefined both before the first answer and after a status that couldn't be read; the card is
  // hidden in either case.
  const [today, setToday] = useState<CheckIn & { day: string }>();
  // Passed as an initializer, so React calls it once and the same counter lives as long as the
  // card.
  const [questions] = useState(newestOnly);
  const [isSending, setSending] = useState(false);
  const alone = useAlone();

  // A state from today ends the matter. One from yesterday, or none after an unsuccessful answer,
  // leads to a new request, so coming back to the page also serves as the retry.
  const read = useSteady(() => {
    // Taken before the request: an answer that arrives after midnight is stamped with the old day
    // and is read again at the next return.
    const day = dayNow();
    if (today?.day === day) return;
    const isNewest = questions.begin();
    readCheckIn().then(
      (answer) => isNewest() && setToday(answer && { ...answer, day }),
      (error) => handleCatchError('DailyCheckIn', error),
    );
  });
  // The page may stay open overnight.
  useEffect(() => {
    // The listener reacts to 'active' alone, so going to the background asks nothing.
    read();
    const listener = AppState.addEventListener('change', (state) => state === 'active' && read());
    return () => listener.remove();
  }, [read]);
  useReturn(() => read());

  if (!today?.isNeeded) return null;

  const send = async () => {
    // A check-in already recorded is not sent again.
    if (today.isDone) return;
    setSending(true);
    try {
      const result = await checkIn();
      if ('time' in result) {
        // Retires status reads still under way. Their answers may date from before the check-in
        // and would bring the button back.
        questions.drop();
        // Stamped with the present day instead of today.day, since the card may have been drawn
        // before midnight.
        setToday({ ...today, isDone: true, time: result.time, day: dayNow() });
      }
      // Tests for the key and not its value: a check-in whose time is unknown gives an empty time
      // and is still a success.
      toast('time' in result ? t('promoterCheckInSuccess') : result.failure);
    } catch (error) {
      handleCatchError('DailyCheckIn', error);
      toast(t('promoterCheckInFailed'));
    } finally {
      // Frees the button after success, refusal and exception alike.
      setSending(false);
    }
  };

  return (
    <View style={s.card}>
      <View style={s.line}>
        <View style={s.title}>
          <Picture source={CalendarCheck} size={15} />
          <Text role="heading" numberOfLines={1} style={[s.fontTitle18, s.fontBold, s.shrink]}>
            {t('promoterDailyCheckInTitle')}
          </Text>
        </View>
        <KivTouchableOpacity role="link" hitSlop={12} style={s.link} onPress={openAnomalies}>
          <Text style={s.fontSubtitle12}>{t('promoterCheckInViewAll')}</Text>
          <Picture source={ChevronRight} size={12} color={colors.text3} />
        </KivTouchableOpacity>
      </View>
      <View style={[s.line, s.mt12]}>
        <Text style={[s.fontTitle14, s.shrink]}>
          {t('promoterCheckInTimeLabel')}
          {today.isDone ? today.time : '--:--:--'}
        </Text>
        {today.isDone ? (
          <View style={[s.button, s.done]}>
            <Text style={s.label}>{t('promoterCheckInBtnChecked')}</Text>
          </View>
        ) : (
          <KivTouchableOpacity
            disabled={isSending}
            aria-busy={isSending}
            isNeedTimeOut={false}
            activeOpacity={0.8}
            hitSlop={7}
            style={s.button}
            onPress={() => void alone(send)}
          >
            <GradientGround colors={SUNRISE} />
            <Text style={s.label}>{t(isSending ? 'promoterCheckInLoading' : 'promoterCheckInBtnUnchecked')}</Text>
          </KivTouchableOpacity>
        )}
      </View>
    </View>
  );
}

const SUNRISE = ['#F8D800', '#FF6800', '#FA2C19'];

/**
 * The button is 30 high, and its hitSlop of 7 above and below makes 44 to touch. Hiding the
 * overflow clips the gradient to the rounded corners.
 */
const useStyles = makeStyles((c) => ({
  card: {
    margin: 12,
    paddingHorizontal: 16,
    paddingVertical: 12,
    borderRadius: 8,
    backgroundColor: c.card,
  },
  line: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between', gap: 12 },
  title: { flexShrink: 1, flexDirection: 'row', alignItems: 'center', gap: 6 },
  shrink: { flexShrink: 1 },
  link: { flexDirection: 'row', alignItems: 'center', gap: 2 },
  button: {
    width: 90,
    height: 30,
    borderRadius: 4,
    overflow: 'hidden',
    alignItems: 'center',
    justifyContent: 'center',
  },
  done: { backgroundColor: '#FF816B' },
  // Dark in both themes: white can't be read on yellow and salmon.
  label: { fontSize: 14, lineHeight: 20, fontWeight: '600', color: '#262626' },
}));
