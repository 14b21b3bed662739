/*
 * Shows the version history as a list that loads page by page, under a header with the running
 * version and a button that looks for updates. useRecords fetches through getReleases and keeps
 * the rows and the loading state, which KivList and Footer turn into spinner, rows or closing
 * words. The header keeps its own state, so a check for updates doesn't touch the list. Pressing a
 * release that has a manual opens the PDF page.
 */
import { useState } from 'react';
import { Text, View } from 'react-native';
import { KivTouchableOpacity } from '#/components/button/KivTouchableOpacity';
import { KivList } from '#/components/list/KivList';
import { useRecords } from '#/components/list/useRecords';
import { PageContainer } from '#/components/page/PageContainer';
import { makeStyles } from '#/components/styles';
import { t } from '#/i18n/i18n';
import { VexaLoadingView } from '#/kit/VexaLoadingView';
import { Actions } from '#/shell/Actions';
import { moduleCode, pVer } from '#/shell/config';
import { ListLoadingStateEnum } from '#/shell/enums';
import { Global } from '#/shell/Global';
import { ProductLogo } from '../about/ProductLogo';
import { checkForUpdate } from './checkForUpdate';
import { getReleases, type Release } from './releases';
import { VersionLogItem } from './VersionLogItem';
import { formatVersionSuffix } from './versionTexts';

/**
 * Reached only from rows with a changeLog, so url is set here. Version 3.1.0 gets a title with
 * "3.1.0" filled in.
 */
const openManual = ({ versionNo, changeLog }: Release) =>
  Actions.push({
    routeName: 'VersionManualPdfPage',
    props: { url: changeLog, title: t('versionManual', [versionNo]) },
  });

/**
 * Serves both useRecords and KivList, so version numbers have to be unique among the releases.
 */
const keyOf = ({ versionNo }: Release) => versionNo;
/**
 * Stands outside the component, so the list gets the same function on every render.
 */
const renderRelease = (release: Release) => <VersionLogItem item={release} onOpenManual={openManual} />;

/** What was new in the application's versions. */
export default function VersionLogPage() {
  const s = useStyles();
  // getReleases ignores its first argument, hence the empty object. It adds one to the page number
  // it is given before asking the server.
  const { records, loadingState, onLoadMore } = useRecords({ load: getReleases, first: {}, keyOf });
  // In the error state the footer is undefined, so this page adds nothing of its own below the
  // rows.
  return (
    <PageContainer title={t('personalCcenter-version')} style={s.bgColorWhite}>
      <KivList
        data={records}
        keyExtractor={keyOf}
        renderItem={renderRelease}
        loadingState={loadingState}
        onLoadMore={onLoadMore}
        header={<Header />}
        placeholder={<Spinner />}
        empty={<Text style={s.words}>{t('versionLogEmpty')}</Text>}
        footer={
          loadingState === ListLoadingStateEnum.error ? undefined : <Footer state={loadingState} rows={records} />
        }
        contentContainerStyle={s.column}
      />
    </PageContainer>
  );
}

function Header() {
  const s = useStyles();
  const [isChecking, setChecking] = useState(false);
  // The button is disabled while isChecking holds, so a second check can't be started by pressing
  // again. checkForUpdate settles only after the questions that follow from it, and the spinner
  // stays that long.
  const check = async () => {
    setChecking(true);
    // A failed search is caught and told inside checkForUpdate, so the line after it is still
    // reached.
    await checkForUpdate();
    setChecking(false);
  };
  return (
    <View style={s.header}>
      <ProductLogo size={64} />
      <Text style={[s.fontTitle16, s.mt12]}>{`${Global.showVersion} ${formatVersionSuffix(moduleCode, pVer)}`}</Text>
      <KivTouchableOpacity hitSlop={7} style={s.check} disabled={isChecking} aria-busy={isChecking} onPress={check}>
        {isChecking ? (
          <VexaLoadingView size="small" color="#FA2C19" />
        ) : (
          <Text style={s.fontRed14}>{t('checkForUpdate')}</Text>
        )}
      </KivTouchableOpacity>
    </View>
  );
}

const Spinner = () => <VexaLoadingView size="small" color="#FA2C19" style={{ padding: 16 }} />;

function Footer({ state, rows }: { state: ListLoadingStateEnum; rows: readonly Release[] }) {
  const s = useStyles();
  // Without rows the list shows its placeholder or the words for an empty history; a footer would
  // say the same twice.
  if (rows.length === 0) return null;
  if (state === ListLoadingStateEnum.loading) return <Spinner />;
  // The closing words wait for the last page. In other states more may follow, so nothing is
  // written.
  return state === ListLoadingStateEnum.complete ? <Text style={s.words}>{t('versionLogNoMore')}</Text> : null;
}

const useStyles = makeStyles((c) => ({
  column: { width: '100%', maxWidth: 720, alignSelf: 'center' },
  header: { paddingVertical: 24, alignItems: 'center' },
  check: {
    minWidth: 80,
    height: 30,
    marginTop: 12,
    paddingHorizontal: 8,
    alignItems: 'center',
    justifyContent: 'center',
    borderWidth: 1,
    borderRadius: 4,
    borderColor: c.action,
  },
  words: { padding: 16, fontSize: 12, lineHeight: 18, textAlign: 'center', color: c.text2 },
}));
