import { type MessageKey, t } from '#/i18n/i18n';
import { ListEmptyImage } from './ListEmptyImage';
import { PageContainer } from './PageContainer';
import { useCommonStyles } from './styles';

interface Props {
  title: string;
  /** A page of the bottom bar: nothing to go back to. */
  isTab?: boolean;
  /** Runs in place of closing the page. */
  onBack?: () => void;
}

/** Stands in the place of a feature that isn't there yet. */
export default function ComingSoonView({ title, isTab, onBack }: Props) {
  const s = useCommonStyles();
  return (
    <PageContainer title={title} leftFunc={onBack} hideLeftIcon={isTab} hasBottomTabBar={isTab} style={s.bgColorGray}>
      <ListEmptyImage type={ListEmptyImage.ImgType[2]} text={t('stayTuned')} />
    </PageContainer>
  );
}

/** The same under a title of its own, as a screen. */
export const titled = (titleKey: MessageKey, isTab: () => boolean) => () => (
  <ComingSoonView title={t(titleKey)} isTab={isTab()} />
);
