/*
 * Lets staff type an order number, looks the order up within the branch and opens its detail once
 * the customer has authorized it. `searchMethod` checks the text, dispatches the query and waits
 * for its callback; a found order goes on to `openOrder`. That replaces this page, so going back
 * from the detail doesn't lead to the search. Below the field, three steps explain the procedure.
 */
import { useRef, useState } from 'react';
import { Keyboard, ScrollView, Text, TextInput, View } from 'react-native';
import { KivButton } from '#/components/button/KivButton';
import { toast } from '#/components/dialog/KivToast';
import { ClearButton } from '#/components/form/ClearButton';
import { Picture, type PictureSource } from '#/components/images/Picture';
import { PageContainer } from '#/components/page/PageContainer';
import { makeStyles, useColors } from '#/components/styles';
import { t } from '#/i18n/i18n';
import { Actions, getCurrentRouteName } from '#/shell/Actions';
import { OrderDetailQuerySceneEnum } from '#/shell/enums';
import { dispatch } from '#/shell/store';
import { authorizedScenes, authorizeOrderCustomer } from '../authorizeOrderCustomer';
import type { MasterOrderDetail } from '../orderRecords';
import { agreeIcon, branchIcon, numberIcon, searchIcon } from './icons';

/**
 * Used for the search and handed on to the detail page, so that both ask in the same scene.
 */
const queryScene = OrderDetailQuerySceneEnum.BRANCH;

/** Only its own customer lets staff see an order of another store. */
const openOrder = ({ orderId, pin }: MasterOrderDetail) =>
  authorizeOrderCustomer(pin, authorizedScenes.sale, () =>
    Actions.replace({
      routeName: 'MasterOrderDetail',
      props: { masterOrderId: String(orderId), userPin: pin, from: 'OrderSearchView', queryScene },
    }),
  );

/** Finds an order of the branch by its number. */
export default function OrderSearchView() {
  const s = useStyles();
  const colors = useColors();
  // Held only to give the focus back after clearing.
  const input = useRef<TextInput>(null);
  const [searchValue, onChangeSearchValue] = useState('');

  // The button passes nothing and so searches for the state's value. The keyboard's search key
  // passes the text of its own event, which doesn't depend on the last render; an empty text stays
  // empty, as the default replaces only undefined.
  function searchMethod(orderId = searchValue): void {
    // The numeric keyboard doesn't keep pasted letters or spaces out, so the text is checked here:
    // "123" passes, "12 3" doesn't. It stays text throughout, so long numbers lose no digits and
    // leading zeros survive.
    if (!/^[0-9]+$/.test(orderId)) {
      // An empty field asks for a number, a malformed one for a correct number.
      toast(t(orderId ? 'enterCorrectOrderNumber' : 'enterFormalOrderNumber'));
      return;
    }
    // Comes after the check, so a refused number leaves the keyboard open for correcting it.
    Keyboard.dismiss();
    // The answer arrives through `callBack`, not through the returned promise, which is why that
    // is dropped with `void`.
    void dispatch({
      type: 'OrderManage/getMasterOrderDetail',
      params: { orderId, queryScene },
      // By the time the answer comes, the user may have left. The order opens only if this page is
      // still the last route; otherwise `replace` would swap out some other page.
      callBack({ data }) {
        // No data at all and data without an order number both count as not found.
        if (!data?.orderId) toast(t('noRelatedOrdersFound'));
        else if (getCurrentRouteName().at(-1) === 'OrderSearchView') openOrder(data);
      },
    });
  }

  // `keyboardShouldPersistTaps="handled"` lets a tap reach the search and clear buttons while the
  // keyboard is open; by default the first tap would only close it.
  return (
    <PageContainer title="" style={s.bgColorWhite}>
      <ScrollView style={s.flex1} contentContainerStyle={s.column} keyboardShouldPersistTaps="handled">
        <View aria-hidden style={s.picture}>
          <Picture source={searchIcon} size={64} color={colors.outline} />
        </View>
        <View style={s.field}>
          <TextInput
            ref={input}
            autoFocus
            aria-label={t('enterFormalOrderNumber')}
            placeholder={t('enterFormalOrderNumber')}
            placeholderTextColor={colors.text2}
            keyboardType="numeric"
            maxLength={50}
            returnKeyType="search"
            returnKeyLabel={t('search')}
            value={searchValue}
            style={s.input}
            onChangeText={onChangeSearchValue}
            onBlur={Keyboard.dismiss}
            onSubmitEditing={({ nativeEvent }) => searchMethod(nativeEvent.text)}
          />
          {searchValue !== '' && (
            <ClearButton
              onPress={() => {
                // An empty value also removes the clear button itself, as it shows only beside
                // text.
                onChangeSearchValue('');
                // Pressing the button can take the focus from the field; giving it back lets the
                // user type the next number at once.
                input.current?.focus();
              }}
            />
          )}
          <KivButton kind="main" title={t('search')} contentContainerStyle={s.button} onPress={() => searchMethod()} />
        </View>
        <View style={s.heading}>
          <View style={s.rule} />
          <Text role="heading" style={s.fontSubtitle14}>
            {t('operationSteps')}
          </Text>
          <View style={s.rule} />
        </View>
        <Step icon={numberIcon} text={t('enterCompleteFormalOrderNumber')} />
        <Step icon={agreeIcon} text={t('customerAuthorizationMatch')} />
        <Step icon={branchIcon} text={t('searchWithinCurrentBranch')} />
      </ScrollView>
    </PageContainer>
  );
}

/**
 * The icon of 32 sits in the middle of a ground of 64, whose radius of 32 makes it a circle.
 */
function Step({ icon, text }: { icon: PictureSource; text: string }) {
  const s = useStyles();
  return (
    <View style={s.step}>
      <View style={s.ground}>
        <Picture source={icon} size={32} />
      </View>
      <Text style={[s.fontTitle14, s.textCenter]}>{text}</Text>
    </View>
  );
}

/**
 * `maxWidth` with `alignSelf` keeps the column centred on wide screens. `minWidth: 0` lets the
 * input shrink, so that a long number doesn't push the buttons out of the row. The two `rule`
 * views share the space left beside the heading equally.
 */
const useStyles = makeStyles((c) => ({
  column: { width: '100%', maxWidth: 560, alignSelf: 'center', padding: 24, paddingTop: 0 },
  picture: { alignItems: 'center', paddingVertical: 32 },
  field: {
    height: 50,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 8,
    paddingLeft: 12,
    borderRadius: 4,
    backgroundColor: c.search,
  },
  input: { flex: 1, minWidth: 0, height: 50, outlineWidth: 0, fontSize: 16, color: c.text },
  button: { height: 50, paddingHorizontal: 16 },
  heading: { flexDirection: 'row', alignItems: 'center', gap: 12, marginTop: 32, marginBottom: 16 },
  rule: { flex: 1, height: 1, backgroundColor: c.line },
  step: { alignItems: 'center', gap: 8, paddingVertical: 12 },
  ground: {
    width: 64,
    height: 64,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 32,
    backgroundColor: c.field,
  },
}));
