/*
 * Collects the contact, region and detailed address for a mailed invoice. They can follow the
 * delivery address: ticking the box copies it into the form, and typing in a mailing field unticks
 * the box through `notCheckAddress`. The copy is made at that moment, so the fields hold values of
 * their own and no link to the address.
 */
import { Text, View } from 'react-native';
import { moreGrayIcon } from '#/components/images/orderCheckout';
import { Picture } from '#/components/images/Picture';
import { makeStyles } from '#/components/styles';
import type { CustomerAddress } from '#/features/customer/address/addressRecords';
import { t } from '#/i18n/i18n';
import { VexaTouchable } from '#/kit/VexaTouchable';
import { ChoiceMark } from '../../ChoiceMark';
import { EntryRow } from './EntryRow';
import { addressDetail, contactName } from './entries';
import { useEntry, useForm } from './form';

interface Props {
  /** The order's delivery address. */
  checkAddress?: Partial<CustomerAddress> | null;
  /**
   * Opens the choice of a region, which writes its result to the form itself.
   */
  onChooseRegion: () => void;
}

/** Where a special invoice, which is on paper, is sent to. */
export function MailingFields({ checkAddress, onChooseRegion }: Props) {
  return (
    <View>
      <SameAddress checkAddress={checkAddress} />
      <EntryRow
        name="addedTaxContacts"
        isMailing
        entry={contactName}
        label={t('invoiceContact')}
        placeholder={t('enterInvoiceContact')}
      />
      <Region onPress={onChooseRegion} />
      <EntryRow
        name="addedTaxAddressDetail"
        isMailing
        entry={addressDetail}
        label={t('detailedAddress')}
        placeholder={t('enterDetailedAddress')}
      />
    </View>
  );
}

function SameAddress({ checkAddress }: Pick<Props, 'checkAddress'>) {
  const s = useStyles();
  const form = useForm();
  // The form keeps the negative, so the box is ticked while `notCheckAddress` is false.
  const isSame = !useEntry('notCheckAddress');
  const toggleSame = () => {
    // Unticking changes the flag alone; the copied texts stay as a start for editing.
    if (isSame) {
      form.change({ notCheckAddress: true });
      return;
    }
    // Overwrites whatever was typed, including the phone, which is shown in the recipient's
    // section. The flag goes in the same change as the data, so the box is not ticked over old
    // values. Without a delivery address the fields are emptied.
    form.change({
      notCheckAddress: false,
      addedTaxContacts: checkAddress?.name ?? '',
      customerPhone: checkAddress?.mobile ?? '',
      addedTaxAddress: checkAddress ?? {},
      addedTaxAddressDetail: checkAddress?.addressDetail ?? '',
    });
  };
  return (
    <VexaTouchable role="checkbox" aria-checked={isSame} style={s.same} onPress={toggleSame}>
      <ChoiceMark isChosen={isSame} />
      <Text style={s.fontTitle16}>{t('sameAsDeliveryAddress')}</Text>
    </VexaTouchable>
  );
}

function Region({ onPress }: { onPress: () => void }) {
  const s = useStyles();
  // The whole delivery address may be stored here after a copy; these four names are what the row
  // shows.
  const { provinceName, cityName, countyName, townName } = useEntry('addedTaxAddress');
  // Missing levels leave no double spaces: 'A', 'B', undefined and 'D' give 'A B D'. With no names
  // at all the text is empty, and the row asks for a choice in a paler colour.
  const region = [provinceName, cityName, countyName, townName].filter(Boolean).join(' ');
  return (
    <VexaTouchable aria-label={`${t('area')} ${region}`} style={s.line} onPress={onPress}>
      <Text style={s.label}>{t('area')}</Text>
      <Text numberOfLines={2} style={[s.value, !region && s.none]}>
        {region || t('pleaseSelect')}
      </Text>
      <Picture source={moreGrayIcon} size={16} />
    </VexaTouchable>
  );
}

/**
 * `line` and `label` repeat the measures of `EntryRow`, so that the region lines up with the
 * fields around it; change them together.
 */
const useStyles = makeStyles((c) => ({
  same: { height: 48, flexDirection: 'row', alignItems: 'center', gap: 8, paddingHorizontal: 12 },
  line: {
    minHeight: 50,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 12,
    marginLeft: 12,
    paddingRight: 12,
    borderBottomWidth: 1,
    borderBottomColor: c.line,
  },
  label: { width: 100, fontSize: 16, lineHeight: 24, color: c.text2 },
  value: { flex: 1, fontSize: 16, lineHeight: 24, color: c.text },
  none: { color: c.text2 },
}));
