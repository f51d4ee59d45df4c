import { StyleSheet, View, type ViewStyle } from 'react-native';

import { Icon, type IconName } from '../../common/components/icons/Icon';
import { BodyTextV2, Footnote2TextV2, Title3TextV2 } from '../../common/components/text/typography';
import { useTheme } from '../../common/components/theme';
import { Drawing, type DrawingProps } from '../../platform/views/Drawing';

export interface GuidePicture {
  width: number;
  height: number;
  /** What it points at, at its lower or upper end: how far from its left, and how large. */
  target: {
    end: 'bottom' | 'top';
    left: number;
    width: number;
    height: number;
    /** For something that lies on another screen. */
    icon?: IconName;
    /** For something that is not there yet. */
    picture?: DrawingProps;
  };
  title: string;
  text: string;
  /** SVG elements in a space of 206 × 112. */
  drawing?: string;
}

const LINE = 30;
/** Beyond every edge of the screen. */
const FAR = 2000;

/** Explains something of the screen beneath, and points at it: all around that is in the shade. */
export function GuideCard({ width, height, target, title, text, drawing }: GuidePicture) {
  const { colors } = useTheme();
  const { icon, picture } = target;
  const isAbove = target.end === 'bottom';
  // Only its drawing can make room for long text.
  const size = drawing ? { width, height } : { width, minHeight: height };
  return (
    <View style={{ ...size, flexDirection: isAbove ? 'column-reverse' : 'column' }}>
      <View
        style={[aimed(target), { boxShadow: `0 0 0 ${FAR}px ${colors.gray70}` }, !picture && styles.frame, icon && styles.disc]}
      >
        {picture && <Drawing {...picture} />}
        {icon && <Icon icon={icon} size={24} color="white" />}
      </View>
      <View style={[styles.line, { marginLeft: target.left + target.width / 2 - 1 }]} />
      <View style={[styles.card, drawing && styles.aside]}>
        {drawing && (
          <View style={styles.drawing}>
            <Drawing viewBox="0 0 206 112" body={drawing} />
          </View>
        )}
        <Title3TextV2>{title}</Title3TextV2>
        <BodyTextV2 color="gray70">{text}</BodyTextV2>
        <Footnote2TextV2 color="main" style={styles.next}>
          点按屏幕继续
        </Footnote2TextV2>
      </View>
    </View>
  );
}

const aimed = ({ left, width, height, picture }: GuidePicture['target']): ViewStyle => ({
  marginLeft: left,
  width,
  height,
  borderRadius: picture ? 12 : height / 2,
});

const styles = StyleSheet.create({
  card: { gap: 4, flexShrink: 1, padding: 16, borderRadius: 16, backgroundColor: 'white' },
  aside: { marginRight: 12 },
  drawing: { flexShrink: 1, height: 112, marginBottom: 8, borderRadius: 10, overflow: 'hidden', backgroundColor: '#131313' },
  next: { marginTop: 8, textAlign: 'right' },
  line: { width: 2, height: LINE, backgroundColor: 'white' },
  frame: { borderWidth: 2, borderColor: 'white' },
  disc: { alignItems: 'center', justifyContent: 'center', backgroundColor: '#454545' },
});
