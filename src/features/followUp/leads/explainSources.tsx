/*
 * Shows a dialog with two titled groups of lead sources, each source with a line of explanation.
 * The groups are kept as message keys and turned into text by `t` only when the dialog's content
 * is drawn.
 */
import { Text, View } from 'react-native';
import { KivDialog } from '#/components/dialog/KivDialog';
import { makeStyles } from '#/components/styles';
import { type MessageKey, t } from '#/i18n/i18n';

/**
 * Pairs of the source's name and its explanation, shown in this order. The name also serves as
 * React key, so it must not repeat within a group.
 */
const reserved: ReadonlyArray<readonly [MessageKey, MessageKey]> = [
  ['mainSiteReservation', 'VexaOnlineActiveReservingCustomers'],
];
const found: typeof reserved = [
  ['mainSitePotentialCustomers', 'VexaOnlineExcluding3C'],
  ['bundlePurchaseEye', 'OnlineOfflineBundleProspects'],
  ['customerPotentialConversion', 'Online3CProspects'],
  ['communityPotentialCustomers', 'SpecifiedNeighborhoodProspects'],
];

function Explanation() {
  const s = useStyles();
  const group = (title: MessageKey, sources: typeof reserved) => (
    <View style={s.group}>
      <Text role="heading" style={s.title}>
        {t(title)}
      </Text>
      {sources.map(([name, words]) => (
        <Text key={name} style={s.words}>
          <Text style={s.name}>{t(name)}</Text>
          {`  ${t(words)}`}
        </Text>
      ))}
    </View>
  );
  return (
    <View style={s.groups}>
      {group('activeCusResOnVexaMainSite', reserved)}
      {group('potCusIdenByBigData', found)}
    </View>
  );
}

/** Says where leads come from. */
export const explainSources = (): void =>
  KivDialog.show({
    titleText: t('leadSources'),
    contentElement: <Explanation />,
    onlyConfirm: true,
    showCloseIcon: true,
    confirmText: t('konwnDes'),
    onClose: KivDialog.hide,
    onConfirm: KivDialog.hide,
  });

/**
 * Defined below its user, which works because `Explanation` calls it only when drawn, after the
 * module has loaded.
 */
const useStyles = makeStyles((c) => ({
  groups: { flex: 1, gap: 16 },
  group: { gap: 6 },
  title: { fontSize: 16, lineHeight: 24, fontWeight: '600', color: c.text },
  words: { fontSize: 14, lineHeight: 20, color: c.text2 },
  name: { fontWeight: '500', color: c.text },
}));
