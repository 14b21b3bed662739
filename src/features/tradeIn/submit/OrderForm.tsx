/*
 * Lays out a page for making an order. The caller's fields scroll in a column, the button stands
 * outside the ScrollView and so stays in sight, and the panel is drawn after the page and so lies
 * over it. Nothing is kept here: the caller holds the values, decides when the button is off and
 * does the sending.
 */
import type { ReactNode } from 'react';
import { ScrollView, View } from 'react-native';
import { FootButton } from '#/components/button/FootButton';
import { ChoiceRow } from '#/components/form/FormRow';
import { PageContainer } from '#/components/page/PageContainer';
import { makeStyles } from '#/components/styles';
import type { CustomerInfo } from '#/features/session/sessionRecords';
import { t } from '#/i18n/i18n';

interface Props {
  title: string;
  submitText: string;
  disabled?: boolean;
  /**
   * Its result is passed on to FootButton, so a submit that returns its promise hands it to the
   * button.
   */
  onSubmit: () => unknown;
  /** Comes up over the page. */
  panel?: ReactNode;
  children: ReactNode;
}

/** The page on which an order is made, with the button that sends it. */
export function OrderForm({ title, submitText, disabled, onSubmit, panel, children }: Props) {
  const s = useStyles();
  return (
    <View style={s.flex1}>
      <PageContainer title={title} hasBottomTabBar style={s.bgColorGray}>
        <ScrollView style={s.flex1} contentContainerStyle={s.column} keyboardShouldPersistTaps="handled">
          {children}
        </ScrollView>
        <FootButton title={submitText} disabled={disabled} onPress={onSubmit} />
      </PageContainer>
      {panel}
    </View>
  );
}

interface CustomerProps {
  /**
   * With neither nickname nor mobile the joined value is '' and the placeholder shows; with just
   * one of them no stray space is left.
   */
  customer: Partial<CustomerInfo>;
  isLast?: boolean;
  onPress: () => void;
}

/** Whose order it is; a press lets somebody agree to be it. */
export const CustomerRow = ({ customer: { nickname, mobile }, ...row }: CustomerProps) => (
  <ChoiceRow
    {...row}
    label={t('customer')}
    value={[nickname, mobile].filter(Boolean).join(' ')}
    placeholder={t('pleaseGetCustomerAuthorization')}
  />
);

const useStyles = makeStyles(() => ({
  column: { width: '100%', maxWidth: 560, alignSelf: 'center', paddingVertical: 12, gap: 12 },
}));
