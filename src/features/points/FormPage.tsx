/*
 * Lays out a form as a scrolling column with a submit button below it, and draws the caller's
 * panels and the picture picker as later siblings, so that they come up over the page. It keeps no
 * state of its own: `isComplete` decides whether the button can be pressed, and `pictures` decides
 * whether the picker is visible and what a choice in it does.
 */
import type { ReactNode } from 'react';
import { ScrollView, View } from 'react-native';
import { FootButton } from '#/components/button/FootButton';
import { ImagePickerPanel } from '#/components/form/ImagePickerPanel';
import { PageContainer } from '#/components/page/PageContainer';
import { makeStyles } from '#/components/styles';
import type { FormPhotos } from '#/features/order/photos/useFormPhotos';

interface Props {
  title: string;
  /**
   * The list is left out because the page only opens, answers and closes the picker; the form that
   * owns the pictures reads them itself.
   */
  pictures: Omit<FormPhotos<unknown>, 'list'>;
  button: string;
  isComplete: boolean;
  onSubmit: () => Promise<void>;
  /** What comes up over the page. */
  panels?: ReactNode;
  children: ReactNode;
}

/** The page of a form with pictures. */
export function FormPage({ title, pictures, button, isComplete, onSubmit, panels, children }: Props) {
  const s = useStyles();
  return (
    <View style={s.flex1}>
      <PageContainer title={title} hasBottomTabBar style={s.bgColorGray}>
        <ScrollView
          automaticallyAdjustKeyboardInsets
          keyboardShouldPersistTaps="handled"
          style={s.flex1}
          contentContainerStyle={s.column}
        >
          {children}
        </ScrollView>
        <FootButton title={button} disabled={!isComplete} onPress={onSubmit} />
      </PageContainer>
      {panels}
      <ImagePickerPanel
        visible={pictures.isChoosing}
        onTakePhoto={() => pictures.take('camera')}
        onPickFromAlbum={() => pictures.take('album')}
        onClose={pictures.close}
      />
    </View>
  );
}

/**
 * Up to 560 the column fills the width; on a wider window it stops there and stays centred.
 */
const useStyles = makeStyles(() => ({
  column: { width: '100%', maxWidth: 560, alignSelf: 'center', gap: 12, paddingBottom: 12 },
}));
