/*
 * Shows the one dialog that fits the current step of a package upgrade. Upgrade takes the step and
 * the callbacks from useUpgrade and keeps no state of its own; the dialogs turn texts and
 * callbacks into a Box. When a callback or the download changes the step, the next render brings
 * the next dialog. Until useQuiet answers with a place, nothing shows, though the step is kept.
 */
import type { ComponentProps } from 'react';
import { View } from 'react-native';
import { KivDialog } from '#/components/dialog/KivDialog';
import { useQuiet } from '#/components/dialog/useQuiet';
import { makeStyles } from '#/components/styles';
import { ProgressBar } from '#/features/miniapp/sdk/ProgressBar';
import { t } from '#/i18n/i18n';
import { VexaText } from '#/kit/VexaText';
import { ClientTypeEnum } from '#/shell/clientType';
import { Global } from '#/shell/Global';
import type { NewVersionInfo } from '../appUpgradeModel';
import { useUpgrade } from './useUpgrade';

/** The box of all dialogs here, as wide as suits the device. */
function Box(content: ComponentProps<typeof KivDialog.Content>) {
  const s = useStyles();
  // Only the client types listed here get a width of their own. For others the lookup gives
  // undefined, and KivDialog receives no dialogStyle; Partial makes that case visible in the type.
  const widths: Partial<Record<string, object>> = {
    [ClientTypeEnum.pad]: s.tablet,
    [ClientTypeEnum.pad2]: s.tablet,
    [ClientTypeEnum.largeScreen]: s.largeScreen,
  };
  const width = widths[Global.clientType ?? ''];
  return <KivDialog show dialogStyle={width} customRenderContent={() => <KivDialog.Content {...content} />} />;
}

function DialogContent({ subTitle, content }: { subTitle: string; content: string }) {
  const s = useStyles();
  const words = [s.fontSubtitle14, s.textCenter];
  return (
    <View style={s.flex1}>
      <VexaText style={words}>{subTitle}</VexaText>
      <VexaText style={words}>{content}</VexaText>
    </View>
  );
}

interface QuestionProps {
  onCancel: () => void;
  onConfirm: () => void;
}

const NewVersionDialog = ({ onCancel, onConfirm }: QuestionProps) => (
  <Box
    titleText={t('findNewVersion')}
    contentElement={<DialogContent subTitle={t('newVersionSubTitle')} content={t('newVersionContent')} />}
    confirmText={t('upgradeExperienceNow')}
    onClose={onCancel}
    onConfirm={onConfirm}
  />
);

const InstallDialog = ({ onCancel, onConfirm }: QuestionProps) => (
  <Box
    titleText={t('priorityExperience')}
    contentElement={<DialogContent subTitle={t('installSubTitle')} content={t('installContent')} />}
    confirmText={t('upgradeExperienceNow')}
    onClose={onCancel}
    onConfirm={onConfirm}
  />
);

/**
 * Gets no onClose or onConfirm and turns off the bottom area: this step ends by what loadPackage
 * reports, not by an answer.
 */
function DownloadDialog({ progress }: { progress: number }) {
  const s = useStyles();
  const bar = (
    <View style={s.flex1}>
      <ProgressBar progress={progress} />
    </View>
  );
  return <Box titleText={t('downloadingTip')} contentElement={bar} showBottomArea={false} />;
}

/** Who may do without the new package goes on without it. */
const FailedDialog = ({ isForced, onCancel, onConfirm }: QuestionProps & { isForced: boolean }) => (
  <Box
    titleText={t('downloadFailedTip')}
    contentElement={<View />}
    contentBoxStyle={{ marginVertical: 12 }}
    onlyConfirm={isForced}
    confirmText={t('downloadRetry')}
    onClose={onCancel}
    onConfirm={onConfirm}
  />
);

/** Offers a new package of the application, downloads it and hands it to the host, once nobody serves a customer. */
export function Upgrade({ newVersionInfo }: { newVersionInfo: NewVersionInfo | null }) {
  const { step, progress, isForced, confirm, install, cancel } = useUpgrade(newVersionInfo);
  // Being a hook, this must run on each render, so it stands before the returns below and is told
  // by its argument whether there is anything to show.
  const place = useQuiet(step !== 'none');
  if (!place) return null;
  switch (step) {
    case 'offer':
      // With the place as key, React mounts the dialog anew when the place changes.
      return <NewVersionDialog key={place} onCancel={cancel} onConfirm={confirm} />;
    case 'download':
      return <DownloadDialog key={place} progress={progress} />;
    case 'failed':
      // The same confirm as in the offer: here it starts the next attempt with the same package,
      // and the step goes back to 'download'.
      return <FailedDialog key={place} isForced={isForced} onCancel={cancel} onConfirm={confirm} />;
    case 'install':
      // Unlike confirm and cancel, install leaves the step as it is, so this dialog is still the
      // one to show after an installation that failed.
      return <InstallDialog key={place} onCancel={cancel} onConfirm={install} />;
    default:
      return null;
  }
}

const useStyles = makeStyles(() => ({
  tablet: { width: 480, maxWidth: '92%' },
  largeScreen: { width: 600, maxWidth: '92%' },
}));
