import { useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';

import { Button } from '../../../common/components/controls/Button';
import { Icon, IconNames } from '../../../common/components/icons/Icon';
import { CaptionText, Title1TextV2 } from '../../../common/components/text/typography';
import { Drawing } from '../../../platform/views/Drawing';
import { KeyframeView } from '../../../platform/views/KeyframeView';
import { actionIconOf } from '../../calendar/shared/looks/actionIcons';
import type { DayAction } from '../JourneyModel';
import { doneTile, library, openTile } from './mapDrawings';

const jump = [
  { at: 0, scale: 1, rotate: 0 },
  { at: 0.25, scale: 1.25, rotate: -8 },
  { at: 0.55, scale: 0.94, rotate: 6 },
  { at: 1, scale: 1, rotate: 0 },
];
const still = [{ at: 0 }, { at: 1 }];

interface JourneyActionMorePanelProps {
  allActions: readonly DayAction[];
  onPress: (action: DayAction) => void;
  /** An action has just been collected. */
  showGif: boolean;
}

/** The button to all actions of the day, also those that have left the map, and the panel that it opens above itself. */
export function JourneyActionMorePanel({ allActions, onPress, showGif }: JourneyActionMorePanelProps) {
  const [isOpen, setOpen] = useState(false);
  return (
    <View style={styles.block}>
      {isOpen && (
        <View style={styles.panel}>
          <View style={styles.heading}>
            <View style={styles.dot} />
            <Title1TextV2 accessibilityRole="header" color="white">
              行动库
            </Title1TextV2>
          </View>
          <ScrollView horizontal showsHorizontalScrollIndicator={false} contentContainerStyle={styles.row}>
            {allActions.map((action) => (
              <Button key={action.type} accessibilityLabel={action.title} style={styles.action} onPress={() => onPress(action)}>
                <View style={StyleSheet.absoluteFill}>
                  <Drawing {...(action.state === 'done' ? doneTile : openTile)} />
                </View>
                <Icon icon={actionIconOf(action.type)} size={26} color={action.state === 'done' ? 'white' : 'white30'} />
                {action.state === 'expired' && (
                  <CaptionText color="rgba(255,255,255,0.6)" style={styles.expired}>
                    已过期
                  </CaptionText>
                )}
              </Button>
            ))}
          </ScrollView>
        </View>
      )}
      <Button accessibilityLabel={isOpen ? '关闭行动库' : '打开行动库'} style={styles.toggle} onPress={() => setOpen(!isOpen)}>
        <KeyframeView frames={showGif ? jump : still} millis={1000} style={StyleSheet.absoluteFill}>
          <Drawing {...library} />
        </KeyframeView>
        {isOpen && (
          <View style={[StyleSheet.absoluteFill, styles.close]}>
            <Icon icon={IconNames.CLOSE!} size={14} color="white" />
          </View>
        )}
      </Button>
    </View>
  );
}

const styles = StyleSheet.create({
  block: { alignSelf: 'stretch', alignItems: 'flex-end', height: 44, marginTop: -40, paddingHorizontal: 16 },
  panel: {
    position: 'absolute',
    right: 16,
    bottom: 60,
    left: 16,
    height: 220,
    borderRadius: 4,
    backgroundColor: '#222',
    boxShadow: '0 8px 32px rgba(0,0,0,0.5)',
  },
  heading: { flexDirection: 'row', alignItems: 'center', gap: 10, padding: 16 },
  dot: { width: 6, height: 6, borderRadius: 3, backgroundColor: 'white' },
  row: { gap: 12, paddingHorizontal: 16 },
  action: { width: 96, height: 128, paddingBottom: 22 },
  expired: { position: 'absolute', bottom: 14, fontSize: 10 },
  toggle: { width: 44, height: 44 },
  close: { alignItems: 'center', justifyContent: 'center', borderRadius: 22, backgroundColor: '#1a1a1a' },
});
