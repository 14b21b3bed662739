/*
 * Passes the keyboard's events to functions of the page while isOn holds; switching it off or
 * unmounting removes both listeners.
 */
import { type RefObject, useEffect } from 'react';
import { Keyboard } from 'react-native';
import type { HostWebViewHandle } from '#/components/webView/HostWebView';
import { pageCall } from './pageScripts';

/** Tells a page when the keyboard comes and goes. */
export function useKeyboardForPage(webView: RefObject<HostWebViewHandle | null>, isOn: boolean): void {
  useEffect(() => {
    if (!isOn) return;
    // Reads the ref when the event fires, and so reaches the web view mounted at that moment.
    const tell = (name: string) => (event: object) => webView.current?.injectJavaScript(pageCall(name, event) ?? '');
    const listeners = [
      Keyboard.addListener('keyboardDidShow', tell('_keyboardDidShow')),
      Keyboard.addListener('keyboardDidHide', tell('_keyboardDidHide')),
    ];
    return () => {
      for (const listener of listeners) listener.remove();
    };
  }, [webView, isOn]);
}
