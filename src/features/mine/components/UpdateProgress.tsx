/*
 * Shows the state of an update check as a text, a spinner or nothing.
 */
import { ActivityIndicator } from 'react-native';

import { BodyTextV2 } from '../../../common/components/text/typography';
import { useTheme } from '../../../common/components/theme';
import { STATUS, type Status } from '../../updates/UpdateChecker';

/** How the search for a newer version stands. */
export function UpdateProgress({ status, percent }: { status: Status; percent: number }) {
  const { colors } = useTheme();
  if (status === STATUS.NONE) return null;
  if (status === STATUS.UP_TO_DATE) return <BodyTextV2 color="gray70">当前已是最新版本</BodyTextV2>;
  // The remaining states all show the spinner; a running download also gets its share in front,
  // with one decimal, so 42 reads 42.0%.
  return (
    <>
      {status === STATUS.DOWNLOADING && (
        <BodyTextV2 color="gray70" style={{ marginRight: 8 }}>
          下载中{percent.toFixed(1)}%
        </BodyTextV2>
      )}
      <ActivityIndicator accessibilityLabel="请稍候" color={colors.main} />
    </>
  );
}
