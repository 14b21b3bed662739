/*
 * Shows the menus in sections, one for each group that the sections hook returns, or an empty
 * image when there is none. A press on a menu goes through the same handler as on the home's grid,
 * while the button in the bar pushes the route for editing the favourites.
 */
import { ScrollView, View } from 'react-native';
import { ListEmptyImage } from '#/components/common/ListEmptyImage';
import { BarButton } from '#/components/common/NavigationBar';
import { PageContainer } from '#/components/common/PageContainer';
import { makeStyles } from '#/components/common/styles';
import { t } from '#/i18n/i18n';
import { Actions } from '#/shell/Actions';
import { dispatch, useSelect } from '#/shell/store';
import { MenuSection } from '../../MenuSection';
import { homeMenuItemClick } from '../../menuDispatch';
import { useMenuSections } from '../../menuSections';

/** All menus of the staff member by group, with a way to their favourites. */
export default function WorkbencheView() {
  const s = useStyles();
  const sections = useMenuSections();
  // The press handler takes the user as an argument, so the screen subscribes to it here and hands
  // over the one of its latest render.
  const userInfo = useSelect((state) => state.Common.userInfo);
  return (
    <PageContainer
      title={t('workbench')}
      rightCon={<BarButton label={t('editFrequent')} onPress={() => Actions.push({ routeName: 'EditHome' })} />}
      style={s.bgColorGray}
    >
      <ScrollView>
        <View style={s.groups}>
          {sections.map(({ key, title, menus }) => (
            <MenuSection
              key={key}
              title={title}
              menus={menus}
              perRow={5}
              style={s.card}
              onPress={(menu) => void homeMenuItemClick(menu, { dispatch, Common: { userInfo } })}
            />
          ))}
          {sections.length === 0 && <ListEmptyImage type={ListEmptyImage.ImgType[2]} text={t('homeNoMenus')} />}
        </View>
      </ScrollView>
    </PageContainer>
  );
}

/**
 * The column fills narrow screens and stops growing at 720, where it is centred: a screen of 1000
 * leaves 140 on either side.
 */
const useStyles = makeStyles(() => ({
  groups: { width: '100%', maxWidth: 720, alignSelf: 'center', padding: 12, gap: 12 },
  card: { borderRadius: 12 },
}));
