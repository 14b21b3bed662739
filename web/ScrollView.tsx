/*
 * Wraps the scroll area of react-native-web and adds what a browser lacks: keys that reach a
 * scrollable area, and dragging with the mouse for rows without a bar.
 */
import { useImperativeHandle, useRef, useState } from 'react';
import type { ScrollViewProps } from 'react-native';
import { ScrollView as Browser } from 'react-native-web';
import { dragSideways } from './dragSideways';

const STOPS = 'a[href], button, input, textarea, select, iframe, [tabindex="0"]';

/** The platform's scroll area in a browser. Where nothing in it takes the focus it does so itself, and keys scroll it. */
export function ScrollView({ ref, onContentSizeChange, ...rest }: ScrollViewProps & { ref?: React.Ref<Browser> }) {
  const view = useRef<Browser>(null);
  const [isStop, setStop] = useState(false);
  useImperativeHandle(ref, () => view.current as Browser, []);
  // Without a bar a mouse has nothing to hold, so the row itself is dragged.
  const hidesBar = rest.horizontal && rest.showsHorizontalScrollIndicator === false;
  return (
    <Browser
      {...rest}
      {...(isStop && { tabIndex: 0 })}
      {...(hidesBar && { onMouseDown: dragSideways })}
      ref={view}
      onContentSizeChange={(width, height) => {
        const area = view.current?.getScrollableNode() as HTMLElement | undefined;
        // Content 900 high in an area 600 high makes it a stop, unless a button or link inside
        // takes the focus.
        if (area) setStop((width > area.clientWidth || height > area.clientHeight) && !area.querySelector(STOPS));
        onContentSizeChange?.(width, height);
      }}
    />
  );
}
