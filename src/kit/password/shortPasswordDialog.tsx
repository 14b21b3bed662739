import { type ComponentType, type Ref, useLayoutEffect, useRef } from 'react';
import { StyleSheet, useWindowDimensions, View } from 'react-native';
import { t } from '../texts';
import type { VexaDialogHandle, VexaDialogProps } from '../VexaDialog';
import { VexaLoadingView } from '../VexaLoadingView';
import { PasswordInput, type PasswordInputHandle, type PasswordInputProps } from './PasswordInput';

interface ShortPasswordDialogProps extends Omit<PasswordInputProps, 'width' | 'ref'> {
  show?: boolean;
  onRequestClose?: () => void;
  onDismiss?: () => void;
  ref?: Ref<VexaDialogHandle>;
}

/**
 * Asks for a payment password of six digits, in that frame. The caller checks it, and then hides the dialog or gives an
 * `errorMessage`; both empty the cells.
 */
export const shortPasswordDialog = (Frame: ComponentType<VexaDialogProps>) =>
  function ShortPasswordDialog({ show, onRequestClose, onDismiss, ref, ...input }: ShortPasswordDialogProps) {
    const width = useWindowDimensions().width * 0.9;
    const cells = useRef<PasswordInputHandle>(null);
    // biome-ignore lint/correctness/useExhaustiveDependencies: another message is about digits that don't hold
    useLayoutEffect(() => cells.current?.clear(), [input.errorMessage]);
    return (
      <Frame
        ref={ref}
        show={show}
        onClose={() => input.onClose?.()}
        onRequestClose={onRequestClose}
        onDismiss={onDismiss}
        dismiss
        onFocusUp
        accessibilityLabel={t('enter_payment_pwd')}
        dialogStyle={{ width }}
      >
        <PasswordInput ref={cells} width={width} {...input} />
        {input.inLoading && (
          <View style={styles.loading}>
            <VexaLoadingView />
          </View>
        )}
      </Frame>
    );
  };

const styles = StyleSheet.create({
  loading: { ...StyleSheet.absoluteFill, alignItems: 'center', justifyContent: 'center' },
});
