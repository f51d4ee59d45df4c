import { CardFooter } from '../../../../../common/components/sharing/CardFooter';
import { SharePanel } from '../../../../../common/components/sharing/SharePanel';
import type { Capturable } from '../../../../../platform/views/CapturableView';

/** The friends, the timeline and the photo library. */
const TARGETS = [0, 1, 2];

export const PagePicturePanel = ({ picture, onClose }: { picture: Capturable; onClose: () => void }) => (
  <SharePanel
    scenes={TARGETS}
    shareForm="image"
    viewRef={picture}
    footer={CardFooter.WeChatOfficial}
    hiddenUser
    onClose={onClose}
  />
);
