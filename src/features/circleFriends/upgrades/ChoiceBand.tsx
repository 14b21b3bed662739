import { View } from 'react-native';
import { ChoiceRow } from '#/components/form/FormRow';
import { useDetail } from '#/components/page/useDetail';
import { makeStyles } from '#/components/styles';
import { t } from '#/i18n/i18n';
import { Actions } from '#/shell/Actions';
import { queryAllEnterpriseInfo } from './qualificationService';
import type { UpgradeChoice } from './upgradeRecords';

interface Props {
  chosen: UpgradeChoice;
  onChange: (change: UpgradeChoice) => void;
  onShowIndustries: () => void;
}

async function loadFirst() {
  const answer = await queryAllEnterpriseInfo({ enterpriseName: '' }, 0);
  return { ...answer, data: answer.data ?? {} };
}

/** What a recommender adds to an application: what the friend does for a living and, where the store has partners, for whom. */
export function ChoiceBand({ chosen, onChange, onShowIndustries }: Props) {
  const s = useStyles();
  const { detail: companies, isFailed } = useDetail(loadFirst, 'enterpriseInfoQueryFailed', 2000);
  // After a failure nobody knows whether there are any; the page that lists them can load again.
  const hasCompany = isFailed || Boolean(companies?.content?.length || chosen.enterpriseName);
  const chooseCompany = () =>
    Actions.push({
      routeName: 'SelectEnterprise',
      props: { onChoose: ({ enterpriseId, enterpriseName }) => onChange({ enterpriseId, enterpriseName }) },
    });
  return (
    <View style={s.band}>
      <ChoiceRow
        label={t('circleFriendCategory')}
        value={chosen.industryName}
        isLast={!hasCompany}
        onPress={onShowIndustries}
      />
      {hasCompany && (
        <ChoiceRow label={t('circleFriendCompany')} value={chosen.enterpriseName} isLast onPress={chooseCompany} />
      )}
    </View>
  );
}

const useStyles = makeStyles((c) => ({ band: { backgroundColor: c.card } }));
