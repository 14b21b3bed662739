/*
 * Lays out the invoice form by the chosen type. An ordinary invoice asks for a title; a special
 * one shows the company's registered data instead and adds a mailing section. Type and content are
 * read from the form, so a change made in a row comes back through `useEntry` and redraws the
 * sections. The company's data come in as a prop and are never written to the form here.
 */
import type { ReactNode } from 'react';
import { Text, View } from 'react-native';
import { toast } from '#/components/dialog/KivToast';
import { makeStyles } from '#/components/styles';
import { t } from '#/i18n/i18n';
import type { InvoiceQualification } from '../../../settlementRecords';
import { ChoiceRow, WIDEST_FORM } from './ChoiceRow';
import { RecipientFields, TitleFields } from './CommonFields';
import { personalName } from './entries';
import { useEntry, useForm } from './form';
import { MailingFields } from './MailingFields';
import type { OrderInvoicePopupProps } from './OrderInvoicePopupProps';
import type { Offers } from './offers';

/**
 * `offers` limits the types and titles that can be picked; both kinds of content are offered
 * regardless.
 */
type Props = Pick<OrderInvoicePopupProps, 'checkAddress' | 'addedTaxInvoiceInfo'> & {
  offers: Offers;
  /**
   * The region panel lies outside these sections, so the wish to open it is passed up.
   */
  onChooseRegion: () => void;
};

/** What the chosen kind of invoice asks for. */
export function InvoiceSections({ offers, checkAddress, addedTaxInvoiceInfo, onChooseRegion }: Props) {
  const form = useForm();
  const type = useEntry('selectInvoiceType');
  const content = useEntry('selectInvoiceContent');
  const isSpecial = type === 1;
  // Guards the step to a special invoice, which needs the company's qualification.
  const onSelectInvoiceType = (code: number) => {
    // Back to an ordinary invoice the content stays as it was.
    if (code !== 1) form.change({ selectInvoiceType: code });
    else if (addedTaxInvoiceInfo) form.change({ selectInvoiceType: 1, selectInvoiceContent: 0 });
    else toast(t('openInvoiceQualification'));
  };
  return (
    <>
      <Section>
        <ChoiceRow
          label={t('invoiceType')}
          texts={[t('ordinaryInvoice'), t('specialInvoice')]}
          codes={offers.types}
          selected={type}
          onSelect={onSelectInvoiceType}
        />
        {isSpecial ? (
          <Qualification info={addedTaxInvoiceInfo} />
        ) : (
          <TitleFields titles={offers.titles} nameEntry={personalName} />
        )}
        <ChoiceRow
          label={t('invoiceContent')}
          texts={[t('productDetails'), t('productCategory')]}
          codes={[0, 1]}
          selected={content}
          onSelect={(selectInvoiceContent) => form.change({ selectInvoiceContent })}
        />
      </Section>
      <Section title={t('invoiceRecipient')}>
        <RecipientFields isMailing />
      </Section>
      {isSpecial && (
        <Section title={t('invoiceMailing')}>
          <MailingFields checkAddress={checkAddress} onChooseRegion={onChooseRegion} />
        </Section>
      )}
    </>
  );
}

/** What the tax office knows of the customer's company; it can't be changed here. */
function Qualification({ info }: { info?: InvoiceQualification | null }) {
  const s = useStyles();
  // A record whose values are all empty counts as none. One filled value is enough to show all six
  // rows, with blanks for those that are null.
  if (!info || !Object.values(info).some(Boolean)) return null;
  // The labels double as React keys below, so no two of them may read the same.
  const rows = [
    [t('invoiceCompanyName'), info.addedTaxCompanyName],
    [t('taxpayerCode'), info.addedTaxTaxpayerCode],
    [t('registeredAddress'), info.addedTaxRegisteredAddress],
    [t('registeredPhone'), info.addedTaxRegisteredPhone],
    [t('bankOfDeposit'), info.addedTaxOpenBank],
    [t('bankAccountNumber'), info.addedTaxBankAccount],
  ] as const;
  return (
    <View style={s.facts}>
      {rows.map(([label, value]) => (
        <View key={label} style={s.row}>
          <Text style={s.label}>{label}</Text>
          <Text style={s.value}>{value ?? ''}</Text>
        </View>
      ))}
    </View>
  );
}

/**
 * The background spans the full width, while the content is centred and held to `WIDEST_FORM`.
 */
function Section({ title, children }: { title?: string; children: ReactNode }) {
  const s = useStyles();
  return (
    <View style={s.section}>
      <View style={s.content}>
        {title && (
          <Text role="heading" style={s.title}>
            {title}
          </Text>
        )}
        {children}
      </View>
    </View>
  );
}

const useStyles = makeStyles((c) => ({
  section: { marginBottom: 12, backgroundColor: c.card },
  content: { width: '100%', maxWidth: WIDEST_FORM, alignSelf: 'center' },
  title: { paddingHorizontal: 12, paddingTop: 12, fontSize: 16, lineHeight: 24, fontWeight: '600', color: c.text },
  facts: { gap: 8, paddingHorizontal: 12, paddingVertical: 4 },
  row: { flexDirection: 'row' },
  label: { width: 126, fontSize: 14, lineHeight: 20, color: c.text2 },
  value: { flex: 1, fontSize: 14, lineHeight: 20, color: c.text },
}));
