import { useState, type RefObject } from 'react';

import type { ShareMessage } from '../../../../../common/components/sharing/ShareMessage';
import { ShareReport } from '../../../../../common/components/sharing/ShareReport';
import { sleep } from '../../../../../ground/async';
import { phone } from '../../../../../platform/phone';
import type { Capturable } from '../../../../../platform/views/CapturableView';
import { PagePicturePanel } from './PagePicturePanel';

const GROWTH_MS = 300;

interface ReportShareProps {
  /** None as long as nobody could open it. */
  message?: ShareMessage;
  page: RefObject<Capturable | null>;
  /** Asks for the whole page to be drawn, not only what fits the screen. */
  onPicture: (isPictured: boolean) => void;
  onClose: () => void;
}

/** Shares a report for a quarter of an hour or, on an iPhone, as a picture of its page. */
export function ReportShare({ message, page, onPicture, onClose }: ReportShareProps) {
  const [picture, setPicture] = useState<Capturable | null>(null);

  async function makePicture() {
    onPicture(true);
    await sleep(GROWTH_MS);
    setPicture(page.current);
  }

  function close() {
    onPicture(false);
    onClose();
  }

  if (picture) return <PagePicturePanel picture={picture} onClose={close} />;
  return (
    <ShareReport
      message={message}
      titleTime="安全时效分享"
      title="分享"
      screenshot={phone.platformName === 'ios'}
      renderShare={() => void makePicture()}
      onClose={close}
    />
  );
}
