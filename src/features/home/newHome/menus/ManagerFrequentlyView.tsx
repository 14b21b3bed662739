/*
 * Lists the favourites from the store as rows with a remove button in front, and asks before one
 * is taken out. A press on the button only puts the menu into local state. That one value both
 * opens the dialog and says which menu is meant, so the two can't disagree. Confirming dispatches
 * the removal to the store, and the rows are drawn from there, so no second copy of the list has
 * to be kept in step here.
 */
import { useState } from 'react';
import { ScrollView } from 'react-native';
import { KivTouchableOpacity } from '#/components/button/KivTouchableOpacity';
import { removeIcon } from '#/components/images/icons';
import { Picture } from '#/components/images/Picture';
import { ListEmptyImage } from '#/components/list/ListEmptyImage';
import { PageContainer } from '#/components/page/PageContainer';
import { makeStyles, useColors } from '#/components/styles';
import type { MenuItem } from '#/features/permissions/powerInfoModel';
import { t } from '#/i18n/i18n';
import { VexaConfirmDialog } from '#/kit/VexaConfirmDialog';
import { dispatch, useSelect } from '#/shell/store';
import { MenuRow } from './MenuRow';

/** The favourites, from which one after the other can be removed. */
export default function ManagerFrequentlyView() {
  const s = useStyles();
  const colors = useColors();
  const usualPower = useSelect((state) => state.PowerInfo.usualPower);
  const [removed, setRemoved] = useState<MenuItem>();
  const close = () => setRemoved(undefined);

  const remove = () => {
    // Closes the dialog before the request goes out. `removed` can still be read below, because a
    // state setter doesn't change the value that this render has captured.
    close();
    if (!removed) return;
    // The effect gets a copy whose id and parentId are taken from powerId and powerParentId; the
    // menu in the store stays as it is. A menu with id '7' and powerId 'P1' is sent with id 'P1'.
    const item = { ...removed, id: removed.powerId, parentId: removed.powerParentId };
    void dispatch({ type: 'PowerInfo/updateUsualPower', payload: { type: 'remove', item } });
  };
  return (
    <PageContainer title={t('editFrequent')} style={s.bgColorWhite}>
      <ScrollView contentContainerStyle={[s.formWidth, s.list]}>
        {usualPower.length === 0 && <ListEmptyImage type={ListEmptyImage.ImgType[2]} text={t('noFrequent')} />}
        {usualPower.map((menu) => (
          <MenuRow
            key={menu.id}
            menu={menu}
            left={
              <KivTouchableOpacity aria-label={t('remove')} hitSlop={14} onPress={() => setRemoved(menu)}>
                <Picture source={removeIcon} size={16} color={colors.action} />
              </KivTouchableOpacity>
            }
          />
        ))}
      </ScrollView>
      <VexaConfirmDialog show={Boolean(removed)} onClose={close} onConfirm={remove}>
        {t('confirmDeleteFrequentMenu')}
      </VexaConfirmDialog>
    </PageContainer>
  );
}

const useStyles = makeStyles(() => ({ list: { flexGrow: 1 } }));
