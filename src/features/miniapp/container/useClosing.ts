import { useRef } from 'react';
import { clearPageCookies } from '#/host/network';
import { Actions, isRoute } from '#/shell/Actions';
import { useClosePage } from '#/shell/closePage';
import { ma_from_page_enum } from '#/shell/miniApps';
import { useSteady } from '#/shell/useSteady';
import type { CommonMiniAppProps } from './miniAppProps';
import { handBack } from './usePageJump';

function leave({ fromPage, backInfo, customCloseHandle }: CommonMiniAppProps, closePage: () => void): void {
  const { routeName = '', params } = backInfo ?? {};
  if (fromPage === ma_from_page_enum.OtherPage && isRoute(routeName) && Actions.has(routeName))
    Actions.popToWithRefresh(routeName, { ...params });
  else if (customCloseHandle) customCloseHandle();
  else closePage();
}

/** What a page says at its end, or why the screen closes it. */
export interface CloseMessage {
  params?: unknown;
  type?: number;
}

/** Closes the mini-app, once. What it says at its end goes to the mini-app that has opened it. */
export function useClosing(props: CommonMiniAppProps) {
  const isClosed = useRef(false);
  const closePage = useClosePage();
  const close = useSteady(async (message?: CloseMessage) => {
    if (isClosed.current) return;
    isClosed.current = true;
    props.closeCallback?.();
    if (props.fromPage === ma_from_page_enum.MiniApp) handBack(message?.params);
    if (props.enableVexaLoginJumpToken) await clearPageCookies('CommonMiniApp');
    leave(props, closePage);
  });
  return { close, isClosed: () => isClosed.current };
}
