/*
 * Offers one button that opens a share panel for the app's download page. The panel element itself
 * sits in state: null means that nothing is open, and the panel's own `onClose` sets it back to
 * that.
 */
import { useState, type ReactNode } from 'react';

import { CONFIG } from '../../app/requests';
import { SharePanel } from '../components/sharing/SharePanel';
import { ExampleButton } from './ExampleButton';

export function SharingExamples() {
  const [shown, setShown] = useState<ReactNode>(null);
  const close = () => setShown(null);

  const shareApp = () =>
    setShown(
      <SharePanel
        title="分享澜栖至"
        scenes={[0, 1, 3]}
        shareForm="webpageUrl"
        message={{ title: '澜栖', description: '伴你健康生活', webpageUrl: CONFIG.app_download_url }}
        onClose={close}
      />,
    );

  return (
    <>
      <ExampleButton title="分享网页" onPress={shareApp} />
      {shown}
    </>
  );
}
