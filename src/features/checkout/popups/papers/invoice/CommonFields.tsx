/*
 * Holds the invoice fields for the title and the recipient. Both parts read their choices from the
 * form in context and write back through it, so they must be drawn inside `FormContext`. The
 * title's code decides which text fields appear, and the invoice type decides the hint for the
 * e-mail.
 */
import { t } from '#/i18n/i18n';
import { ChoiceRow } from './ChoiceRow';
import { EntryRow } from './EntryRow';
import { type personalName, taxpayerCode } from './entries';
import { useEntry, useForm } from './form';

interface TitleProps {
  /** The codes on offer. */
  titles: readonly number[];
  /**
   * The rule for the typed personal name, handed on to `EntryRow` as its `entry`.
   */
  nameEntry: typeof personalName;
}

/** Whom an ordinary invoice is made out to. */
export function TitleFields({ titles, nameEntry }: TitleProps) {
  const form = useForm();
  // 1 shows the company's name and code, any other value the personal name. The codes are also
  // positions in `texts`, so the order there matters.
  const title = useEntry('selectInvoiceTitle');
  return (
    <>
      <ChoiceRow
        label={t('invoiceTitle')}
        texts={[t('individual'), t('company')]}
        codes={titles}
        selected={title}
        onSelect={(selectInvoiceTitle) => form.change({ selectInvoiceTitle })}
      />
      {title === 1 ? (
        <>
          <EntryRow name="companyName" label={t('invoiceCompanyName')} placeholder={t('enterCompanyName')} />
          <EntryRow
            name="companyCode"
            entry={taxpayerCode}
            autoCapitalize="characters"
            autoCorrect={false}
            label={t('taxpayerCode')}
            placeholder={t('enterTaxpayerCode')}
          />
        </>
      ) : (
        <EntryRow
          name="invoicePersonalName"
          entry={nameEntry}
          label={t('name')}
          placeholder={t('enterIndividualName')}
        />
      )}
    </>
  );
}

/** Where the invoice goes. */
export function RecipientFields({ isMailing }: { isMailing?: boolean }) {
  // Changes the e-mail's hint, not its rule. `isMailing` goes to the phone alone: it is copied
  // from the delivery address, so typing another one ends the sameness with that address, while
  // the e-mail is not copied.
  const isSpecial = useEntry('selectInvoiceType') === 1;
  return (
    <>
      <EntryRow
        name="customerPhone"
        isMailing={isMailing}
        keyboardType="phone-pad"
        label={t('recipientPhone')}
        placeholder={t('enterRecipientPhone')}
      />
      <EntryRow
        name="email"
        keyboardType="email-address"
        autoCapitalize="none"
        label={t('invoiceEmail')}
        placeholder={t(isSpecial ? 'enterInvoiceEmail' : 'enterInvoiceEmailOptional')}
      />
    </>
  );
}
