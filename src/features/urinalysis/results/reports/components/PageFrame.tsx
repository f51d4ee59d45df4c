import { useState, type Ref } from 'react';
import { StyleSheet } from 'react-native';

import { DeviceHeight } from '../../../../../common/components/edges/deviceSize';
import { LoadingView } from '../../../../../common/components/placeholders/LoadingView';
import { number } from '../../../../../ground/readers';
import { obeyPage, readPageMessage, type PageActions } from '../../../../../navigation/obeyPage';
import { WebScreen } from '../../../../../navigation/WebScreen';
import { CapturableView, type Capturable } from '../../../../../platform/views/CapturableView';
import type { WebPageHandle } from '../../../../../platform/views/WebPage';
import type { usePageLoads } from './usePageLoads';

interface PageFrameProps {
  url: string;
  loads: ReturnType<typeof usePageLoads>;
  /** What the page can ask for. */
  actions: PageActions;
  page?: Ref<WebPageHandle>;
  onLoad?: () => void;
  isCovered?: boolean;
  /** Makes the picture of the page. */
  frame: Ref<Capturable>;
  /** The whole page is drawn, not only what fits the screen. */
  isWhole: boolean;
}

/** The longest picture of a page. */
const LONGEST = 2700;

/** A page of the server that talks to the app, and that a picture can be made of. */
export function PageFrame({ loads, actions, page, frame, isWhole, ...shown }: PageFrameProps) {
  const [height, setHeight] = useState(DeviceHeight);

  function hear(text: string) {
    const message = readPageMessage(text);
    if (message.type === 'setHeight') setHeight(number(message.height) || DeviceHeight);
    obeyPage(message, actions);
  }

  if (loads.isWaiting) return <LoadingView />;
  return (
    <CapturableView ref={frame} style={isWhole ? { height: Math.min(height, LONGEST) } : styles.page}>
      <WebScreen {...shown} key={loads.count} ref={page} scrolls={!isWhole} onMessage={hear} />
    </CapturableView>
  );
}

const styles = StyleSheet.create({ page: { flex: 1 } });
