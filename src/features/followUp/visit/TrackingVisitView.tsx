/*
 * Holds the form for one visit and sends it through the `trackingVisit` model. All fields sit in
 * one state object, which the rows, the two panels and the remark box change in part. The rules in
 * `visitRules` decide whether a number is asked for and what still hinders submitting. Once the
 * visit is noted, the page to go to depends on what is on top by then, since staff may have moved
 * on while the answer was under way.
 */
import { useState } from 'react';
import { Keyboard, ScrollView, Text, View } from 'react-native';
import { FootButton } from '#/components/button/FootButton';
import { KivDialog } from '#/components/dialog/KivDialog';
import { toast } from '#/components/dialog/KivToast';
import { ChoiceRow, FormRow } from '#/components/form/FormRow';
import { RemarkBox } from '#/components/form/RemarkBox';
import { PageContainer } from '#/components/page/PageContainer';
import { makeStyles } from '#/components/styles';
import { t } from '#/i18n/i18n';
import { isPhoneCorrectByTenant } from '#/i18n/tenant';
import { Actions, getCurrentRouteInfo, notePage } from '#/shell/Actions';
import { pageCloser } from '#/shell/closePage';
import { dispatch } from '#/shell/store';
import { intentionName } from '../customer/intentions';
import { type FollowUpRecord, REMARK_LENGTH } from '../followUpRecords';
import { DateTimePicker, momentText } from './DateTimePicker';
import { IntentionPanel, useIntentionColor } from './IntentionPanel';
import { checkShowPhoneInput, emptyVisit, sendsCoupon, type VisitForm, visitFault } from './visitRules';

interface Props {
  /** The customer's record in the lead. */
  trackDetailId: string;
  /**
   * Tells the lead of this visit from another one that may be open when the answer comes.
   */
  trackCode: string;
  couponInfo?: FollowUpRecord['couponInfo'];
  /** One of `DocumentTypeEnum`. */
  documentType?: number;
  /** One of `SourceTypeEnum`. */
  sourceType?: number;
  /** Until when the customer is to be called. */
  expireTime?: string;
}

/** Notes what a customer of a lead said, and when to ask again. */
export default function TrackingVisitView(props: Props) {
  const { trackDetailId, trackCode, couponInfo, documentType, sourceType, expireTime } = props;
  const s = useStyles();
  const [visit, setVisit] = useState(emptyVisit);
  // One state for both panels, so that they can't be open together; undefined means that both are
  // closed.
  const [panel, setPanel] = useState<'intention' | 'time'>();
  const { intentionTag, customerPhone, followTime, content } = visit;
  // Worked out anew with each render, so the number field comes and goes with the intention. What
  // was typed stays in `visit` while the field is hidden.
  const asksForPhone = checkShowPhoneInput(sourceType, documentType, intentionTag);
  // Builds on the latest state, not on the one of this render, so two changes in a row don't undo
  // each other.
  const change = (part: Partial<VisitForm>) => setVisit((now) => ({ ...now, ...part }));
  const open = (next: typeof panel) => {
    Keyboard.dismiss();
    setPanel(next);
  };
  const close = () => setPanel(undefined);

  // Takes the place of the page's own way back. An intention, a number or a remark makes it ask
  // first; without them the page closes at once.
  function leave(): void {
    Keyboard.dismiss();
    if (!intentionTag && !customerPhone && !content) {
      Actions.pop();
      return;
    }
    KivDialog.showCommon({
      content: t('leaveVisit'),
      confirm: t('leaveVisitConfirm'),
      onConfirm() {
        KivDialog.hide();
        Actions.pop();
      },
    });
  }
  async function submit(): Promise<void> {
    Keyboard.dismiss();
    // The same check gives the button its second look, but the button still takes presses, so that
    // this toast can tell what is missing.
    const fault = visitFault(visit, asksForPhone);
    if (fault) return toast(t(fault), 2000);
    // A number can be left over from a field that is no longer shown: "1390000" typed while the
    // customer was interested isn't checked after the choice of another intention. It is then sent
    // as null because it isn't a correct number.
    const phone = customerPhone.trim();
    // Both have to be taken before the wait, while this form is surely the page that they refer
    // to.
    const isStillOnTop = notePage();
    const closePage = pageCloser();
    await dispatch({
      type: 'trackingVisit/saveTrackingVisit',
      params: {
        trackDetailId,
        intentionTag,
        followTime,
        content: content.trim(),
        customerPhone: isPhoneCorrectByTenant(phone) ? phone : null,
      },
      trackCode,
      // Runs only when the visit was noted. After a failure the form stays as it is, ready for
      // another try.
      callBack() {
        const top = getCurrentRouteInfo();
        // Whoever left the form meanwhile sees the visit in its lead, and stays where they are otherwise.
        const isInLead = top?.routeName === 'TrackingDetailView' && top.props.trackCode === trackCode;
        // Going back with a refresh suits two cases: the form is still on top, or its own lead is.
        // If staff opened lead GJ2 while a visit in GJ1 was being noted, neither holds, and GJ2
        // must not be replaced.
        if (isStillOnTop() || isInLead) Actions.popToWithRefresh('TrackingDetailView', { trackCode });
        else closePage();
      },
    });
  }

  return (
    <View style={s.flex1}>
      <PageContainer title={t('noteVisit')} hasBottomTabBar leftFunc={leave} style={s.bgColorGray}>
        <ScrollView
          automaticallyAdjustKeyboardInsets
          keyboardShouldPersistTaps="handled"
          style={s.flex1}
          contentContainerStyle={s.column}
        >
          {expireTime ? <Text style={s.until}>{t('followUpBefore', [expireTime.slice(5, 16)])}</Text> : null}
          <View style={s.bgColorWhite}>
            <ChoiceRow
              label={t('customerIntent')}
              value={intentionName(intentionTag)}
              color={useIntentionColor(intentionTag)}
              onPress={() => open('intention')}
            />
            {asksForPhone && (
              <FormRow
                label={t('contactMobile')}
                placeholder={t('phoneNumberInputTips')}
                inputMode="tel"
                maxLength={20}
                value={customerPhone}
                onChangeText={(typed) => change({ customerPhone: typed })}
              />
            )}
            <ChoiceRow
              label={t('nextFollowUp')}
              value={followTime && momentText(followTime)}
              isLast
              onPress={() => open('time')}
            />
          </View>
          <View style={s.band}>
            <Text style={s.fontSubtitle16}>{t('remark')}</Text>
            <RemarkBox
              label={t('remark')}
              placeholder={t('remarkInputTips')}
              maxLength={REMARK_LENGTH}
              value={content}
              onChange={(typed) => change({ content: typed })}
            />
          </View>
        </ScrollView>
        <FootButton title={t('submit')} isSecond={Boolean(visitFault(visit, asksForPhone))} onPress={submit} />
      </PageContainer>
      <IntentionPanel
        visible={panel === 'intention'}
        chosen={intentionTag}
        hasCoupon={sendsCoupon(couponInfo, sourceType)}
        onChoose={(tag) => {
          // The panel only reports the choice, so it is closed here.
          change({ intentionTag: tag });
          close();
        }}
        onClose={close}
      />
      <DateTimePicker
        isShow={panel === 'time'}
        title={t('nextFollowUp')}
        defaultSelectTime={followTime}
        getSelectedDateTime={(time) => change({ followTime: time })}
        cancel={close}
      />
    </View>
  );
}

const useStyles = makeStyles((c) => ({
  column: { width: '100%', maxWidth: 560, alignSelf: 'center', gap: 12, paddingVertical: 12 },
  until: { paddingHorizontal: 12, fontSize: 14, lineHeight: 20, color: c.text2 },
  band: { gap: 8, padding: 12, backgroundColor: c.card },
}));
