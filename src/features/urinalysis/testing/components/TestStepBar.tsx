import { Fragment, useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { Dots } from '../../../../common/components/Dots';
import { Icon } from '../../../../common/components/icons/Icon';
import { Footnote1TextV2 } from '../../../../common/components/text/typography';
import { useTheme } from '../../../../common/components/theme';
import type { DeviceTestItem } from '../controller/DeviceTestItem';
import type { TestStatus } from '../HealthTestRecord';
import { StepRing } from './StepRing';

type Step = DeviceTestItem['statusList'][number];

interface TestStepBarProps {
  statusList: readonly Step[];
  status: TestStatus;
}

const CROSSING_MS = 3000;

/** How far a test is: its steps, with three dots between each two. */
export function TestStepBar({ statusList, status }: TestStepBarProps) {
  const { bigText } = useTheme();
  const current = useCurrentPlace(statusList.findIndex((step) => step.status === status.status));
  const dots = { size: 3, spacing: bigText ? 2 : 6, step: CROSSING_MS / 3, colors: { default: 'white', highlight: 'white' } };
  return (
    <View style={[styles.bar, !bigText && styles.roomy]}>
      {statusList.map((step, index) => (
        <Fragment key={step.status}>
          {index > 0 && (
            <View style={styles.dots}>
              <Dots {...dots} stage={current - (2 * index - 1)} repeat={false} opacities={{ default: 0.2 }} />
            </View>
          )}
          <TestStepItem step={step} stage={current - 2 * index} status={status} />
        </Fragment>
      ))}
    </View>
  );
}

/**
 * The steps stand at 0, 2 and 4, the dots between them at 1 and 3. A test that is seen to move on crosses the dots first.
 * One that is at a later step already when it first shows is simply there.
 */
function useCurrentPlace(step: number) {
  const [target, setTarget] = useState(step);
  const [reached, setReached] = useState(step);
  // A status that nobody knows leaves the bar as it is.
  if (step >= 0 && step !== target) setTarget(step);

  useEffect(() => {
    const crossing = setTimeout(() => setReached(target), CROSSING_MS);
    return () => clearTimeout(crossing);
  }, [target]);

  return reached === target || target === 0 ? 2 * target : 2 * target - 1;
}

/** `stage` is above 0 for a step that has passed, 0 for the current one, and below 0 for one to come. */
function TestStepItem({ step: { icon, name }, stage, status }: { step: Step; stage: number; status: TestStatus }) {
  return (
    <View aria-busy={stage === 0} style={[styles.step, stage < 0 && styles.toCome]}>
      <View style={styles.icon}>
        {stage === 0 && <StepRing status={status} />}
        <Icon icon={icon} size={stage === 0 ? 12 : 20} color="white" />
      </View>
      <Footnote1TextV2 color="white">{name}</Footnote1TextV2>
    </View>
  );
}

const styles = StyleSheet.create({
  bar: { flexDirection: 'row', justifyContent: 'center' },
  roomy: { gap: 2 },
  dots: { height: 28, justifyContent: 'center' },
  step: { alignItems: 'center', gap: 4 },
  toCome: { opacity: 0.2 },
  icon: { width: 28, height: 28, alignItems: 'center', justifyContent: 'center' },
});
