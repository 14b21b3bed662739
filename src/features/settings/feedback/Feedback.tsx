/*
 * Shows a form with a choice of feedback type and a free description, and sends both through the
 * `PersonalCenter` model. The types come from the store after a query on mount, while the chosen
 * code and the typed text live in the component. Everything after the input works on the trimmed
 * text: the counter, the check that enables the button, and the payload. The button stays disabled
 * until a type is chosen and some text is left after trimming.
 */
import Info from 'lucide-react-native/icons/info';
import { useEffect, useState } from 'react';
import { Keyboard, ScrollView, Text, TextInput, View } from 'react-native';
import { KivButton } from '#/components/button/KivButton';
import { KivTouchableOpacity } from '#/components/button/KivTouchableOpacity';
import { Picture } from '#/components/images/Picture';
import { KivGridLayout } from '#/components/list/KivGridLayout';
import { PageContainer } from '#/components/page/PageContainer';
import { PageFoot } from '#/components/page/PageFoot';
import { makeStyles, px2dp, useColors } from '#/components/styles';
import { t } from '#/i18n/i18n';
import { dispatch, useSelect } from '#/shell/store';

/**
 * Limits the raw text in the field, blanks included, while the counter shows the trimmed length.
 * With 298 letters and 2 blanks at the end, the field is full although the counter reads 298/300.
 */
const LONGEST = 300;

/** Tells the makers of the application what is wrong with it, or missing. */
export default function Feedback() {
  const s = useStyles();
  const colors = useColors();
  const feedbackTypeEnum = useSelect((state) => state.PersonalCenter.feedbackTypeEnum);
  // Capped so that the two columns don't grow without end on wide screens. A column is this width
  // less 32 for the form's side paddings and 16 for the gap, halved: at 560 that is (560 - 32 -
  // 16) / 2 = 256, before `px2dp` scales the numbers.
  const width = useSelect((state) => Math.min(state.commonModelStyles.width, px2dp(560)));
  // Null until the first choice. Pressing a type only ever sets a code, so a choice can be changed
  // but not taken back.
  const [code, setCode] = useState<string | null>(null);
  const [typed, setTyped] = useState('');
  // Blanks at the end belong to the next word while someone is typing.
  const feedbackText = typed.trim();

  // Runs once on mount. Until the answer arrives the grid shows the types that the store already
  // holds.
  useEffect(() => {
    dispatch({ type: 'PersonalCenter/queryFeedbackTypeEnum' });
  }, []);

  // The button is `isAsync` and passes in `callBack` to learn that the work is over, so both paths
  // have to call it. `finally` does so whether the save succeeds or fails.
  const toSubmit = (_: unknown, callBack: () => void) => {
    // The button is already disabled without a code. This check also narrows the type, so that the
    // payload carries a string.
    if (code === null) return callBack();
    const payload = { type: code, description: feedbackText };
    void dispatch({ type: 'PersonalCenter/feedbackSave', payload }).finally(callBack);
  };

  return (
    <View style={s.flex1}>
      <PageContainer title={t('personalCcenter-feedback')} hasBottomTabBar style={s.bgColorWhite}>
        <ScrollView keyboardShouldPersistTaps="handled" style={s.flex1} contentContainerStyle={s.formWidth}>
          <View style={s.notice}>
            <Picture source={Info} size={14} color={colors.actionText} />
            <Text style={[s.fontRed12, s.flex1]}>{t('reportToOrvane')}</Text>
          </View>
          <View style={s.form}>
            <Label text={t('feedbackType')} />
            <KivGridLayout
              data={feedbackTypeEnum}
              col={2}
              rowSpace={px2dp(16)}
              colSpace={px2dp(16)}
              renderItem={(type) => {
                // Derived from `code` alone, so choosing another type unmarks the one before. That
                // is why the entries have the role of radio buttons.
                const isChosen = type.code === code;
                return (
                  <KivTouchableOpacity
                    role="radio"
                    aria-checked={isChosen}
                    isNeedTimeOut={false}
                    style={[s.type, { width: (width - px2dp(32) - px2dp(16)) / 2 }, isChosen && s.chosen]}
                    onPress={() => setCode(type.code)}
                  >
                    <Text numberOfLines={2} style={isChosen ? [s.fontRed14, s.fontBold] : s.fontTitle14}>
                      {type.name}
                    </Text>
                  </KivTouchableOpacity>
                );
              }}
            />
            <Label text={t('detailedDescription')} />
            <TextInput
              aria-label={t('detailedDescription')}
              multiline
              submitBehavior="blurAndSubmit"
              maxLength={LONGEST}
              placeholder={t('productImprovement')}
              placeholderTextColor={colors.text2}
              style={s.field}
              value={typed}
              onChangeText={setTyped}
              onBlur={Keyboard.dismiss}
              onSubmitEditing={Keyboard.dismiss}
            />
            <Text style={s.counter}>{`${feedbackText.length}/${LONGEST}`}</Text>
          </View>
        </ScrollView>
      </PageContainer>
      <PageFoot isNarrow>
        <View style={s.flex1}>
          <KivButton
            kind="main"
            isAsync
            disabled={code === null || !feedbackText}
            contentContainerStyle={s.submit}
            textStyle={s.fontBold}
            title={t('submit')}
            onPress={toSubmit}
          />
        </View>
      </PageFoot>
    </View>
  );
}

/**
 * Adds the star of a required field, which fits both uses: the button needs the type as well as
 * the description. The star is nested in the same `Text` so that it follows the last word when the
 * label wraps.
 */
function Label({ text }: { text: string }) {
  const s = useStyles();
  return (
    <Text style={s.label}>
      {text}
      <Text style={s.fontRed16}> *</Text>
    </Text>
  );
}

/**
 * `field` has a fixed height, so its text needs `textAlignVertical`: Android would otherwise
 * centre a multiline input vertically.
 */
const useStyles = makeStyles((c) => ({
  notice: {
    paddingHorizontal: 16,
    paddingVertical: 8,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 6,
    backgroundColor: c.tint,
  },
  form: { paddingHorizontal: 16, paddingBottom: 24 },
  label: { marginTop: 20, marginBottom: 12, fontSize: 16, lineHeight: 24, fontWeight: '500', color: c.text },
  type: {
    minHeight: 44,
    padding: 8,
    alignItems: 'center',
    justifyContent: 'center',
    borderWidth: 1,
    borderRadius: 4,
    borderColor: c.outline,
  },
  chosen: { borderColor: c.action, backgroundColor: c.tint },
  field: {
    height: 300,
    padding: 12,
    borderRadius: 4,
    fontSize: 16,
    lineHeight: 24,
    textAlignVertical: 'top',
    color: c.text,
    backgroundColor: c.field,
  },
  counter: { marginTop: 4, fontSize: 12, lineHeight: 18, textAlign: 'right', color: c.text2 },
  submit: { height: 48 },
}));
