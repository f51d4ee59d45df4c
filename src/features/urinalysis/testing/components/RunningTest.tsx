import { useNavigation } from '@react-navigation/native';
import { observer } from 'mobx-react-lite';
import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { Button } from '../../../../common/components/controls/Button';
import { Icon, IconNames } from '../../../../common/components/icons/Icon';
import { BodyTextV2, Footnote1TextV2 } from '../../../../common/components/text/typography';
import { announce } from '../../../../platform/announce';
import type { DeviceTestItem } from '../controller/DeviceTestItem';
import type { HealthTestRecord } from '../HealthTestRecord';
import { EcgLiveData } from './EcgLiveData';
import { TestStepBar } from './TestStepBar';
import { useMinutesLeft } from './useMinutesLeft';

/** What people do in each phase. */
const STATUS_GUIDANCE: Record<string, Record<string, string> | undefined> = {
  urinalysis: {
    START: '检测模块启动中...\n“滴滴”声后可以如厕',
    SAMPLING: '如厕至图中采样口',
    ANALYSIS: '尿液采集完成，您可以随时离开马桶',
  },
  ecg: {
    START: '坐在马桶上与电极片接触良好',
    SAMPLING: '请保持与电极片接触良好',
    ANALYSIS: '已完成采样，您可以随时离开马桶',
  },
};

interface RunningTestProps {
  test: HealthTestRecord;
  statusList: DeviceTestItem['statusList'];
  /** The toilet goes on, but nobody hears how far it is. */
  isOutOfTouch: boolean;
}

export const RunningTest = observer(function RunningTest({ test, statusList, isOutOfTouch }: RunningTestProps) {
  const { testType = '', status = '', statusObj, ecgData } = test;
  const canShowEcgData = testType === 'ecg' && status === 'SAMPLING';
  const guidance = STATUS_GUIDANCE[testType]?.[status];
  const minutes = useMinutesLeft(canShowEcgData ? statusObj : undefined);
  const navigation = useNavigation();
  useEffect(() => {
    if (guidance && navigation.isFocused()) announce(guidance);
  }, [navigation, guidance]);
  const [isOpen, setIsOpen] = useState(false);
  useEffect(() => {
    if (!canShowEcgData) setIsOpen(false);
  }, [canShowEcgData]);

  return (
    <View style={styles.content}>
      <TestStepBar statusList={statusList} status={statusObj} />
      <BodyTextV2 color="white" style={styles.guidance}>
        {guidance}
      </BodyTextV2>
      {canShowEcgData && (
        <Button style={styles.link} onPress={() => setIsOpen(true)}>
          <Footnote1TextV2 color="main">实时监测数据</Footnote1TextV2>
          <Icon icon={IconNames.FORWARD} size={16} color="main" />
        </Button>
      )}
      {isOutOfTouch ? (
        <Footnote1TextV2 color="warn" accessibilityLiveRegion="polite" style={styles.guidance}>
          网络异常，进度稍后更新
        </Footnote1TextV2>
      ) : (
        minutes && <Footnote1TextV2 color="white50" style={styles.guidance}>{`大约还需${minutes}分钟`}</Footnote1TextV2>
      )}
      <EcgLiveData values={ecgData} visible={isOpen && canShowEcgData} onClose={() => setIsOpen(false)} />
    </View>
  );
});

const styles = StyleSheet.create({
  content: { alignItems: 'center', gap: 12, paddingTop: 20, paddingBottom: 12, paddingHorizontal: 4 },
  guidance: { textAlign: 'center' },
  link: { flexDirection: 'row' },
});
