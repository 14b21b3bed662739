/*
 * Shows a customer's addresses as a group of radio cards and offers a new one while there is room.
 * The addresses, the chosen one, the permission and the limit come from the store;
 * `useAddressList` loads them and reports the status that decides which part is drawn. Pressing a
 * card runs `checkAddress`, which closes the page and hands the address over if it passes. The
 * button opens the form instead, with the same callback behind it.
 */
import { ScrollView, Text, View } from 'react-native';
import { KivButton } from '#/components/button/KivButton';
import { customerAuth_iconTips as tipIcon } from '#/components/images/icons';
import { Picture } from '#/components/images/Picture';
import { ErrorState, ListEmptyImage } from '#/components/list/ListEmptyImage';
import { PlaceholderRows } from '#/components/list/Placeholder';
import { PageContainer } from '#/components/page/PageContainer';
import { makeStyles, useColors } from '#/components/styles';
import { useColumns } from '#/components/useColumns';
import { t } from '#/i18n/i18n';
import { Actions } from '#/shell/Actions';
import { useSelect } from '#/shell/store';
import type { OnAddress } from '../addressRecords';
import { isAddressCountExceeded, sortAddressByAvailability } from '../availability';
import { AddressCard } from './AddressCard';
import { useAddressList } from './useAddressList';

interface Props {
  /**
   * Gets the chosen address, once this page has closed. A new address comes with `true`: the form is still open then,
   * and whoever asked goes back to their own page.
   */
  changeCallBack?: OnAddress;
  /** Handed on to the form. */
  shipmentType?: number | string;
  /** Whose addresses; without it those of the customer who is served. */
  customerPin?: string;
}

/** A customer's addresses, one of which the order goes to. */
export default function AddressListView({ changeCallBack, shipmentType, customerPin }: Props) {
  const s = useStyles();
  const { address, useAddress, addAddressPermission, maxNum } = useSelect((state) => state.address);
  // Two cards stand side by side as soon as there is more than one column; further columns change
  // nothing.
  const isWide = useColumns() > 1;
  // `pin` is the customer resolved by the hook, so the form adds to the same customer whose list
  // is shown, even when `customerPin` was not given.
  const { pin, status, load, checkAddress } = useAddressList(customerPin, changeCallBack);
  // With three addresses and a `maxNum` of 3 this is true and the button gives way to a notice.
  // Without a `maxNum` there is no limit.
  const isFull = isAddressCountExceeded(address.length, maxNum);
  const addAddress = () =>
    Actions.push({
      routeName: 'AddCustomerAddress',
      props: {
        title: t('createNew'),
        shipmentType,
        // The wrapper gives the form a function even if this page was opened without a callback.
        // Its `address` is the new one and hides the list of the same name.
        changeCallBack: (address, isNew) => changeCallBack?.(address, isNew),
        customerPin: pin,
      },
    });
  // Available addresses come first. The key is the id, so a card keeps its identity when the order
  // changes.
  const addresses = sortAddressByAvailability(address).map((one) => (
    <View key={one.addressId} style={isWide ? s.half : s.whole}>
      <AddressCard
        address={one}
        isChosen={useAddress?.addressId === one.addressId}
        onPress={() => void checkAddress(one)}
      />
    </View>
  ));
  // Notices, empty state and button wait for this, since permission and count mean nothing before
  // an answer. After a failure the page shows the error with its reload and no button.
  const isLoaded = status === 'loaded';
  return (
    <PageContainer title={t('address')} style={s.bgColorGray}>
      {isLoaded && !addAddressPermission && <Notice text={t('pleaseMaintainAddressInVexaApp')} />}
      {isLoaded && addAddressPermission && isFull && <Notice text={t('addressLimitExceeded')} />}
      {status === 'loading' && <PlaceholderRows count={3} />}
      {status === 'failed' && <ErrorState onReload={() => void load()} />}
      {isLoaded && !addresses.length && <ListEmptyImage text={t('noAddress')} />}
      {isLoaded && addresses.length > 0 && (
        <ScrollView role="radiogroup" aria-label={t('address')} style={s.flex1} contentContainerStyle={s.cards}>
          {addresses}
        </ScrollView>
      )}
      {isLoaded && addAddressPermission && !isFull && (
        <View style={s.foot}>
          <KivButton kind="main" title={t('addNewAddress')} contentContainerStyle={s.add} onPress={addAddress} />
        </View>
      )}
    </PageContainer>
  );
}

/**
 * A line of advice above the list. The page shows one at most, because the two conditions differ
 * in `addAddressPermission`.
 */
function Notice({ text }: { text: string }) {
  const s = useStyles();
  const { attentionText } = useColors();
  return (
    <View role="note" style={s.notice}>
      <Picture source={tipIcon} size={14} color={attentionText} />
      <Text style={s.noticeWords}>{text}</Text>
    </View>
  );
}

/**
 * Half of each gap lies in `cards` and half in the wrappers: 6 + 6 makes 12 at the edge, and two
 * neighbours of `half` also stand 12 apart. The space between rows comes from `paddingTop`, so
 * `cards` adds just the bottom.
 */
const useStyles = makeStyles((c) => ({
  notice: {
    minHeight: 36,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 8,
    paddingHorizontal: 12,
    paddingVertical: 8,
    backgroundColor: c.attentionTint,
  },
  noticeWords: { flex: 1, fontSize: 14, lineHeight: 20, color: c.attentionText },
  cards: { flexDirection: 'row', flexWrap: 'wrap', paddingHorizontal: 6, paddingBottom: 12 },
  whole: { width: '100%', paddingHorizontal: 6, paddingTop: 12 },
  half: { width: '50%', paddingHorizontal: 6, paddingTop: 12 },
  foot: { height: 55, justifyContent: 'center', paddingHorizontal: 12, backgroundColor: c.card },
  add: { width: '100%', maxWidth: 536, height: 40, alignSelf: 'center' },
}));
