import type { ComponentProps } from 'react';

import { CardFooter } from '../../../../common/components/sharing/CardFooter';
import { SharePanel } from '../../../../common/components/sharing/SharePanel';

/** The friends, the timeline and the photo library. */
const TARGETS = [0, 1, 2];

/** The ways to share a questionnaire or its result. */
const EvaluationShare = (props: ComponentProps<typeof SharePanel>) => (
  <SharePanel title="分享健康测评至" scenes={TARGETS} substituteShareForm="image" footer={CardFooter.appDownload} {...props} />
);

export default EvaluationShare;
