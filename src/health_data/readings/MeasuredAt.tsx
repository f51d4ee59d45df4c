import dayjs from 'dayjs';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { Button } from '../../common/components/controls/Button';
import { InstantPicker } from '../../common/components/dates/InstantPicker';
import { Icon, IconNames } from '../../common/components/icons/Icon';
import { HeadTextV2 } from '../../common/components/text/typography';
import { clock } from '../../ground/clock';

interface MeasuredAtProps {
  at: Date;
  /** It can only be read. */
  isFixed: boolean;
  onChange: (at: Date) => void;
}

type Mode = 'date' | 'time';

const FORMATS: Record<Mode, string> = { date: 'YYYY年MM月DD日', time: 'HH:mm' };

/** The day and the time of a reading, each with a picker. */
export function MeasuredAt({ at, isFixed, onChange }: MeasuredAtProps) {
  const [mode, setMode] = useState<Mode>('date');
  const [isPicking, setPicking] = useState(false);
  /** As it was asked for. A time of day that is still to come today counts once an earlier day is chosen. */
  const [wanted, setWanted] = useState<Date>();

  function pick(part: Mode) {
    setMode(part);
    setPicking(true);
  }

  function confirm(chosen: Date) {
    setPicking(false);
    setWanted(chosen);
    // Two pickers ask for it, so each alone can lead beyond the present.
    onChange(new Date(Math.min(chosen.getTime(), clock.now())));
  }

  return (
    <View style={styles.row}>
      {(['date', 'time'] as const).map((part) => (
        <Button key={part} disabled={isFixed} style={[styles.part, isFixed && styles.fixed]} onPress={() => pick(part)}>
          <HeadTextV2>{dayjs(at).format(FORMATS[part])}</HeadTextV2>
          {!isFixed && <Icon icon={IconNames.EDIT} size={16} color="gray50" />}
        </Button>
      ))}
      <InstantPicker
        visible={isPicking}
        mode={mode}
        value={(mode === 'date' && wanted) || at}
        onConfirm={confirm}
        onCancel={() => setPicking(false)}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', flexWrap: 'wrap', justifyContent: 'space-between', paddingHorizontal: 24, paddingVertical: 12 },
  part: { flexDirection: 'row', gap: 6, minHeight: 44 },
  fixed: { opacity: 0.5 },
});
