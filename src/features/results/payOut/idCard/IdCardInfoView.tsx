/*
 * Shows the identity card form in two modes: open, with what is being entered, or closed, with the
 * record on file. `useIdCardForm` keeps the entries and decides the mode; this view picks the
 * record, the rows and the foot button that go with it. Photos fill in the fields, which can be
 * corrected by hand, except that the birth date is picked in a calendar. The calendar's visibility
 * is the one state kept here.
 */
import { useState } from 'react';
import { Text, View } from 'react-native';
import { FootButton } from '#/components/button/FootButton';
import { numbersTo } from '#/components/calendar/days';
import { Calendar } from '#/components/filter/Calendar';
import { ChoiceRow, FormRow } from '#/components/form/FormRow';
import { makeStyles } from '#/components/styles';
import { t } from '#/i18n/i18n';
import { FormFrame } from '../FormFrame';
import { identityStatusEnum } from '../payOutRecords';
import type { Returned } from '../photo/usePhoto';
import { Agreement } from './Agreement';
import { CardSides } from './CardSides';
import { isAddressTooLong } from './filingRules';
import { StatusBand } from './StatusBand';
import { useIdCardForm } from './useIdCardForm';

/**
 * In years, back from the current one; it bounds the calendar for the birth date.
 */
const OLDEST = 90;

/** Files who the staff member is, by both sides of their identity card. */
export default function IdCardInfoView({ title, ...returned }: Returned & { title?: string }) {
  const s = useStyles();
  const [showCalendar, setShowCalendar] = useState(false);
  // The props of a returning page, such as a new photo, go straight to the hook.
  const { form, isOpen, ...actions } = useIdCardForm(returned);
  // Switching the record here is enough to move all fields between what is entered and what is
  // filed.
  const person = isOpen ? form.currentManInfo : form.promotionInfo;
  const { name, certificateNo, birthDate, address } = person;
  // Taken from the record on file in both modes, as entries have no status.
  const { status } = form.promotionInfo;

  // Reaches the user in an open form alone: the closed rows below take no error.
  const tooLong = isAddressTooLong(person) ? t('homeAddressTooLong') : undefined;
  // `as const` keeps the field names literal, so `changeCardInfo` accepts them as keys and the row
  // for the birth date can be told apart.
  const fields = [
    { label: t('name'), field: 'name', value: name },
    { label: t('idCardNumber'), field: 'certificateNo', value: certificateNo, autoCapitalize: 'characters' },
    { label: t('birthDate'), field: 'birthDate', value: birthDate },
    { label: t('homeAddress'), field: 'address', value: address, error: tooLong, isLast: true },
  ] as const;
  // An open form can be submitted. A closed one can be opened again, unless it is under review,
  // when there is no button; once authenticated, the button steps back to the secondary look.
  const foot = isOpen ? (
    <FootButton title={t('submitIdentity')} onPress={actions.toRealNameVerify} />
  ) : (
    status !== identityStatusEnum.UNDER_REVIEW && (
      <FootButton
        isSecond={status === identityStatusEnum.AUTHENTICATED}
        title={t('verifyAgain')}
        onPress={actions.openEditable}
      />
    )
  );
  // Null closes the calendar and leaves the birth date as it was.
  const confirmDate = (selectDate: string | null) => {
    setShowCalendar(false);
    if (selectDate) actions.changeCardInfo('birthDate', selectDate);
  };
  // In 2030 the calendar would begin with 1940-01-01, as 2030 - 90 is 1940.
  const year = new Date().getFullYear();
  return (
    <FormFrame title={title || t('identityVerification')} foot={foot}>
      <StatusBand record={form.promotionInfo} />
      <View style={s.photos}>
        <Text role="heading" style={[s.fontTitle16, s.fontBold]}>
          {t('idCardPhotos')}
        </Text>
        <CardSides form={form} isOpen={isOpen} onPress={actions.uploadIdCard} />
      </View>
      <View style={s.bgColorWhite}>
        {fields.map(({ field, value, ...row }) =>
          isOpen && field !== 'birthDate' ? (
            <FormRow
              key={field}
              {...row}
              placeholder={t('readFromPhoto')}
              value={value ?? ''}
              onChangeText={(text) => actions.changeCardInfo(field, text)}
            />
          ) : (
            <ChoiceRow
              key={field}
              label={row.label}
              isLast={field === 'address'}
              value={value}
              placeholder={t('readFromPhoto')}
              onPress={isOpen ? () => setShowCalendar(true) : undefined}
            />
          ),
        )}
      </View>
      {isOpen && <Agreement isSelected={actions.isSelected} onSelect={actions.onSelect} />}
      <Calendar
        type="single"
        visible={showCalendar}
        current={birthDate}
        yearArray={numbersTo(year - OLDEST, year)}
        minDate={`${year - OLDEST}-01-01`}
        clickCancel={false}
        onMask={() => setShowCalendar(false)}
        onCancel={() => setShowCalendar(false)}
        onConfirm={confirmDate}
      />
    </FormFrame>
  );
}

const useStyles = makeStyles((c) => ({
  photos: { gap: 12, paddingTop: 12, paddingHorizontal: 12, backgroundColor: c.card },
}));
