/*
 * Tells the customer about a survey at home, first as one line on the product page and then in
 * full with a button to book it. Both parts take the same props, but the press belongs to the
 * caller and may mean something else in each.
 */
import { Image, Text } from 'react-native';
import { KivButton } from '#/components/button/KivButton';
import { makeStyles } from '#/components/styles';
import { t } from '#/i18n/i18n';
import type { ProductDetail } from '../productRecords';
import { DetailRow } from './DetailRow';

interface Props {
  survey: ProductDetail['surveyInfo'];
  onPress: () => void;
}

/** What has to be looked at in the customer's home before the product can be installed. */
export function SurveyRow({ survey, onPress }: Props) {
  const s = useStyles();
  // A product that needs no survey has no row.
  if (!survey) return null;
  return (
    <DetailRow label={t('surveyLabel')} onPress={onPress}>
      <Text numberOfLines={1} style={s.fontTitle16}>
        {survey.installationStandard}
      </Text>
    </DetailRow>
  );
}

export function SurveyDetail({ survey, onPress }: Props) {
  const s = useStyles();
  // A missing survey counts as an empty one here, unlike in the row: texts and pictures fall away
  // and the button to book stays.
  const { installationStandard, exceedChargeStandard, imageList } = survey ?? {};
  return (
    <>
      {Boolean(installationStandard) && <Text style={s.text}>{installationStandard}</Text>}
      {Boolean(exceedChargeStandard) && <Text style={s.text}>{exceedChargeStandard}</Text>}
      <KivButton
        kind="second"
        timeOut={500}
        contentContainerStyle={s.button}
        title={t('bookSurvey')}
        onPress={onPress}
      />
      {(imageList ?? []).map((uri) => (
        <Image key={uri} source={{ uri }} resizeMode="contain" style={s.picture} />
      ))}
    </>
  );
}

const useStyles = makeStyles((c) => ({
  text: { fontSize: 14, lineHeight: 22, color: c.text, marginBottom: 12 },
  button: { height: 44, marginBottom: 12 },
  picture: { width: 366, maxWidth: '100%', height: 364, alignSelf: 'center', marginBottom: 12 },
}));
