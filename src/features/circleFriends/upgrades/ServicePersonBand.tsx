/*
 * Shows the staff member who looks after a circle friend and, when `onChoose` is given, a button
 * that opens a dialog to find one. Only the dialog's open state is kept here. The person found
 * goes to the parent, which has to pass them back as `person` before the band shows them.
 */
import { useState } from 'react';
import { Text } from 'react-native';
import { KivTouchableOpacity } from '#/components/button/KivTouchableOpacity';
import { useCommonStyles } from '#/components/styles';
import { Facts } from '#/components/text/Facts';
import { t } from '#/i18n/i18n';
import { Band } from './Band';
import { ServicePersonDialog } from './ServicePersonDialog';
import type { ServicePerson } from './upgradeRecords';

interface Props {
  person: ServicePerson;
  /** Without it somebody else has chosen, or nobody has to yet. */
  onChoose?: (person: ServicePerson) => void;
}

/** Who looks after a circle friend. */
export function ServicePersonBand({ person, onChoose }: Props) {
  const s = useCommonStyles();
  // The dialog is mounted only while this is true, so each opening starts with an empty field.
  const [showEditInfo, setShowEditInfo] = useState(false);
  // The account decides whether somebody is assigned, not the name: `tang_li` without a name still
  // shows, as `（tang_li）`.
  const { servicerErp, servicerName, servicerPhone, servicerShopName, servicerBranchName } = person;
  // With nobody assigned and no right to choose there is nothing to say. With `onChoose` alone the
  // band stays, holding a hint and the button to assign.
  if (!servicerErp && !onChoose) return null;
  return (
    <Band
      title={t('servicePerson')}
      extra={
        onChoose && (
          <KivTouchableOpacity role="button" hitSlop={12} timeOut={500} onPress={() => setShowEditInfo(true)}>
            <Text style={s.fontRed14}>{t(servicerErp ? 'changeServicePerson' : 'assignServicePerson')}</Text>
          </KivTouchableOpacity>
        )
      }
    >
      {servicerErp ? (
        <Facts
          facts={[
            [t('name'), `${servicerName ?? ''}（${servicerErp}）`],
            [t('friendPhone'), servicerPhone],
            [t('storeName'), servicerShopName],
            [t('divisionName'), servicerBranchName],
          ]}
        />
      ) : (
        <Text style={s.fontSubtitle14}>{t('maintainServicePersonInformation')}</Text>
      )}
      {showEditInfo && onChoose && (
        <ServicePersonDialog
          onFound={(found) => {
            setShowEditInfo(false);
            onChoose(found);
          }}
          onClose={() => setShowEditInfo(false)}
        />
      )}
    </Band>
  );
}
