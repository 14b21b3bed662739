/*
 * Shows a sheet that asks for a customer's name, phone number and a remark before the cart is put
 * aside. The values and the open state belong to the intent object passed in; the sheet holds none
 * itself. Typing goes back through change with just the field that changed, confirming calls
 * addCartIntent, and cancelling or closing calls toggleCartIntent. CartIntentSheet supplies the
 * panel around it, Form lays out the fields and Block puts a label above each.
 */
import type { ReactNode } from 'react';
import { ScrollView, Text, View } from 'react-native';
import { KivActionPanel } from '#/components/common/KivActionPanel';
import { KivInputItem } from '#/components/common/KivInputItem';
import { KivTouchableOpacity } from '#/components/common/KivTouchableOpacity';
import { Picture } from '#/components/common/Picture';
import { RemarkBox } from '#/components/common/RemarkBox';
import { makeStyles, useColors } from '#/components/common/styles';
import { errorIcon } from '#/components/images/icons';
import { AreaCodeSelectByTenant } from '#/features/customer/areaCode/AreaCodeSelectByTenant';
import { AREA_CODE_SCENE_TYPE } from '#/features/customer/areaCode/areaCodes';
import { t } from '#/i18n/i18n';
import { useSelect } from '#/shell/store';
import type { CartIntent } from './useCartIntent';

/**
 * Counted in characters and enforced by the box itself through maxLength.
 */
const REMARK_LENGTH = 50;

/** Asks for whom the cart is put aside. */
export function CartIntentSheet({ intent }: { intent: CartIntent }) {
  const commonModelStyles = useSelect((state) => state.commonModelStyles);
  // The same toggle serves the panel's close, the press on the mask and the cancel button in the
  // form. As it is a toggle and not a plain close, it relies on being called while the sheet is
  // open.
  return (
    <KivActionPanel
      visible={intent.isOpen}
      title={t('pendingOrder')}
      commonModelStyles={commonModelStyles}
      onClose={intent.toggleCartIntent}
      onPressMaskClose
      detail={<Form intent={intent} />}
    />
  );
}

/**
 * The fields are controlled: what they show comes from intent, so text that change doesn't store
 * wouldn't stay in the field. A clear button writes an empty string and leaves the other fields as
 * they are.
 */
function Form({ intent }: { intent: CartIntent }) {
  const s = useStyles();
  const colors = useColors();
  // Both sizes come from the store: height limits the sheet, and bottomBarHeight keeps its content
  // above the bar at the bottom of the screen.
  const { bottomBarHeight, height } = useSelect((state) => state.commonModelStyles);
  const { cartIntentName, cartIntentMobilePhone, cartIntentPhoneCode, remarksValue, change } = intent;
  // The sheet grows with its content up to 85% of the height: 680 where the height is 800. Beyond
  // that the fields scroll, while the heading with its cancel and confirm buttons and the notice
  // stay in view, as they lie outside the ScrollView. The "handled" setting lets a press on a
  // control inside it work while the keyboard is open, instead of being spent on closing the
  // keyboard. The area code is kept apart from the number, so changing one doesn't touch the
  // other.
  return (
    <View style={[s.sheet, { maxHeight: height * 0.85, paddingBottom: bottomBarHeight }]}>
      <View style={s.head}>
        <KivTouchableOpacity timeOut={500} style={s.touch} onPress={intent.toggleCartIntent}>
          <Text style={s.fontSubtitle16}>{t('cancel')}</Text>
        </KivTouchableOpacity>
        <Text role="heading" numberOfLines={1} style={s.title}>
          {t('pendingOrder')}
        </Text>
        <KivTouchableOpacity timeOut={500} style={s.touch} onPress={() => void intent.addCartIntent()}>
          <Text style={[s.fontRed16, s.fontMedium]}>{t('confirm')}</Text>
        </KivTouchableOpacity>
      </View>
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
    </View>
  );
}

/**
 * The label is plain text and isn't tied to the field, which is why the inputs repeat it as their
 * aria-label.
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
 * For the scroll style, flexGrow 0 keeps a short form from stretching the sheet, and flexShrink 1
 * lets a long one give way to the maximum height and scroll.
 */
const useStyles = makeStyles((c) => ({
  sheet: {
    width: '100%',
    maxWidth: 560,
    alignSelf: 'center',
    borderTopLeftRadius: 8,
    borderTopRightRadius: 8,
    backgroundColor: c.card,
  },
  head: { height: 52, flexDirection: 'row', alignItems: 'center', paddingHorizontal: 12 },
  touch: { minWidth: 44, height: 44, alignItems: 'center', justifyContent: 'center' },
  title: { flex: 1, fontSize: 18, lineHeight: 26, fontWeight: '600', textAlign: 'center', color: c.text },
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
