/*
 * Puts the availability of a public toilet into words. As an observer it renders again when
 * `availability` changes, and with each new `countDown`, in seconds, while a test runs, since that
 * case alone reads it.
 */
import { observer } from 'mobx-react-lite';

import { Title3TextV2 } from '../../../../common/components/text/typography';
import type { PublicToilet } from '../PublicToilet';

/** Whether people can test on the toilet now, or when. */
export const AvailabilityText = observer(function AvailabilityText({ toilet }: { toilet: PublicToilet }) {
  switch (toilet.availability) {
    case 'available':
      return <Title3TextV2 color="main">当前可用</Title3TextV2>;
    case 'isWorking':
      return <Title3TextV2 color="red">上一次检测尚未结束：{toilet.countDown}</Title3TextV2>;
    default:
      return <Title3TextV2 color="gray50">暂不可用</Title3TextV2>;
  }
});
