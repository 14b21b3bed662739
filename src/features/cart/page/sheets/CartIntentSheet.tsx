/*
 * Shows the sheet with name, phone number and remark for a parked cart. It keeps no state of its
 * own: the values come from the intent, and each field hands its change back as a partial object.
 * Confirming calls addCartIntent and hiding calls toggleCartIntent, so this code neither checks
 * nor sends the input itself.
 */
import type { ReactNode } from 'react';
import { ScrollView, Text, View } from 'react-native';
import { KivInputItem } from '#/components/form/KivInputItem';
import { RemarkBox } from '#/components/form/RemarkBox';
import { errorIcon } from '#/components/images/icons';
import { Picture } from '#/components/images/Picture';
import { PopupFrame } from '#/components/sheet/PopupFrame';
import { SheetPanel } from '#/components/sheet/Sheet';
import { makeStyles, useColors } from '#/components/styles';
import { AreaCodeSelectByTenant } from '#/features/customer/areaCode/AreaCodeSelectByTenant';
import { AREA_CODE_SCENE_TYPE } from '#/features/customer/areaCode/areaCodes';
import { t } from '#/i18n/i18n';
import { useSelect } from '#/shell/store';
import type { CartIntent } from '../useCartIntent';

const REMARK_LENGTH = 50;

/** Asks for whom the cart is parked. */
export function CartIntentSheet({ intent }: { intent: CartIntent }) {
  return (
    <SheetPanel visible={intent.isOpen} title={t('pendingOrder')} onClose={intent.toggleCartIntent}>
      <Form intent={intent} />
    </SheetPanel>
  );
}

function Form({ intent }: { intent: CartIntent }) {
  const s = useStyles();
  const colors = useColors();
  // The frame may take 85% of this height, 680 of 800 for example. The styles content and scroll
  // can shrink, so a form that doesn't fit scrolls below the notice instead of outgrowing the cap.
  const height = useSelect((state) => state.commonModelStyles.height);
  const { cartIntentName, cartIntentMobilePhone, cartIntentPhoneCode, remarksValue, change } = intent;
  // Taps persist as 'handled' so that a press on a control in the form works while the keyboard is
  // open, instead of only closing it. The promise of addCartIntent is dropped with void, so
  // nothing here waits for it or sees it fail.
  return (
    <PopupFrame
      isNarrow
      title={t('pendingOrder')}
      confirm={t('confirm')}
      isNeedTimeOut={false}
      style={{ maxHeight: height * 0.85 }}
      bodyStyle={s.content}
      onHide={intent.toggleCartIntent}
      onConfirm={() => void intent.addCartIntent()}
    >
      <View style={s.notice}>
        <Picture source={errorIcon} size={14} color={colors.attentionText} />
        <Text style={s.noticeWords}>{t('pendingOrderDes')}</Text>
      </View>
      <ScrollView style={s.scroll} contentContainerStyle={s.body} keyboardShouldPersistTaps="handled">
        <Block label={t('customerName')}>
          <KivInputItem
            aria-label={t('customerName')}
            placeholder={t('customerNameInputTips')}
            placeholderTextColorCss={colors.text2}
            inputStyleCss={s.input}
            value={cartIntentName}
            clear
            clearClick={() => change({ cartIntentName: '' })}
            onChange={(text) => change({ cartIntentName: text })}
          />
        </Block>
        <Block label={t('phoneNumber')}>
          <View style={s.rowJustifyLeftCenter}>
            <AreaCodeSelectByTenant
              sceneType={AREA_CODE_SCENE_TYPE.SUSPEND}
              value={cartIntentPhoneCode}
              onChange={(areaCode) => change({ cartIntentPhoneCode: areaCode })}
            />
            <KivInputItem
              type="numeric"
              aria-label={t('phoneNumber')}
              placeholder={t('phoneNumberInputTips')}
              placeholderTextColorCss={colors.text2}
              inputStyleCss={s.input}
              maxLength={11}
              value={cartIntentMobilePhone}
              clear
              clearClick={() => change({ cartIntentMobilePhone: '' })}
              style={s.flex1}
              onChange={(text) => change({ cartIntentMobilePhone: text })}
            />
          </View>
        </Block>
        <Block label={t('remark')}>
          <RemarkBox
            label={t('remark')}
            placeholder={t('remarkInputTips')}
            maxLength={REMARK_LENGTH}
            value={remarksValue}
            style={s.remark}
            onChange={(text) => change({ remarksValue: text })}
          />
        </Block>
      </ScrollView>
    </PopupFrame>
  );
}

/**
 * The label is plain text and not tied to the field below it, which is why the inputs also get the
 * same words as a label of their own.
 */
function Block({ label, children }: { label: string; children: ReactNode }) {
  const s = useStyles();
  return (
    <View>
      <Text style={[s.fontTitle16, s.fontBold]}>{label}</Text>
      {children}
    </View>
  );
}

/**
 * Only the sheet's own styles are here; shared ones that the code reads from the same object, such
 * as flex1 and fontBold, come with makeStyles. A flexGrow of 0 keeps the scroll area no taller
 * than a short form needs.
 */
const useStyles = makeStyles((c) => ({
  content: { flexShrink: 1, backgroundColor: c.card },
  notice: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 8,
    paddingVertical: 8,
    paddingHorizontal: 12,
    backgroundColor: c.attentionTint,
  },
  noticeWords: { flex: 1, fontSize: 12, lineHeight: 18, color: c.attentionText },
  scroll: { flexGrow: 0, flexShrink: 1 },
  body: { gap: 16, padding: 12, paddingBottom: 24 },
  remark: { height: 100, marginTop: 8 },
  // The line below tells where the focus is.
  input: { outlineWidth: 0 },
}));
