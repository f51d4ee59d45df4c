import type { ShareMessage } from '../../../../../common/components/sharing/ShareMessage';
import { ShareReport } from '../../../../../common/components/sharing/ShareReport';
import { phone } from '../../../../../platform/phone';
import { PagePicturePanel } from './PagePicturePanel';
import type { usePagePicture } from './usePagePicture';

interface ReportShareProps {
  /** None as long as nobody could open it. */
  message?: ShareMessage;
  page: ReturnType<typeof usePagePicture>;
  onClose: () => void;
}

/** Shares a report for a quarter of an hour or, on an iPhone, as a picture of its page. */
export function ReportShare({ message, page, onClose }: ReportShareProps) {
  function close() {
    page.drop();
    onClose();
  }

  if (page.picture) return <PagePicturePanel picture={page.picture} onClose={close} />;
  return (
    <ShareReport
      message={message}
      titleTime="安全时效分享"
      title="分享"
      screenshot={phone.platformName === 'ios'}
      renderShare={() => void page.take()}
      onClose={close}
    />
  );
}
