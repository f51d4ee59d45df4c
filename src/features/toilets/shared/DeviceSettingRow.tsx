import { Children, type ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import { Icon, type IconName } from '../../../common/components/icons/Icon';
import { BodyTextV2, Footnote1TextV2 } from '../../../common/components/text/typography';
import { useTheme } from '../../../common/components/theme';
import { PressableView } from './PressableView';

interface SettingRowProps {
  title: string;
  /** A few words beside the title. */
  detail?: string;
  value?: string;
  /** What is wrong with the value. */
  warning?: string;
  icon?: IconName | false;
  onPress?: () => void;
  /** Stands at the right end in place of the value and the icon. */
  children?: ReactNode;
}

/** One thing to know about a toilet, or to set. Without `onPress` it is for reading only. */
export function DeviceSettingRow({ title, detail, value, warning, icon, onPress, children }: SettingRowProps) {
  return (
    <PressableView style={styles.row} onPress={onPress}>
      <View style={styles.title}>
        <BodyTextV2>{title}</BodyTextV2>
        {detail && <Footnote1TextV2 color="gray70">{detail}</Footnote1TextV2>}
      </View>
      <View style={styles.end}>
        {children ?? (
          <>
            <View style={styles.value}>
              {value && (
                <BodyTextV2 color="gray70" numberOfLines={1} style={styles.text}>
                  {value}
                </BodyTextV2>
              )}
              {warning && (
                <Footnote1TextV2 color="alert" style={styles.text}>
                  {warning}
                </Footnote1TextV2>
              )}
            </View>
            {icon && <Icon icon={icon} size={20} color="gray35" />}
          </>
        )}
      </View>
    </PressableView>
  );
}

/** Rows one below the other, with a thin line between two. */
export const DeviceSettingRows = ({ children }: { children: ReactNode }) =>
  Children.toArray(children)
    .filter(Boolean)
    .flatMap((row, index) => (index ? [<ThinLine key={index} />, row] : row));

export function ThinLine() {
  const { colors } = useTheme();
  return <View style={{ height: StyleSheet.hairlineWidth, backgroundColor: colors.lineGray }} />;
}

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    gap: 16,
    minHeight: 56,
    paddingVertical: 12,
  },
  title: { flexShrink: 1 },
  /** Leaves a short title whole, however long the value is. */
  end: { flexDirection: 'row', alignItems: 'center', flexShrink: 0, maxWidth: '65%', gap: 4 },
  value: { flexShrink: 1 },
  text: { textAlign: 'right' },
});
