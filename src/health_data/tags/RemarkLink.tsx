/*
 * Draws a small link that opens and closes a bubble with the remark. Whether it is open is kept
 * here, and both the link and the popover's `onClose` change it.
 */
import { useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { Button } from '../../common/components/controls/Button';
import { Popover } from '../../common/components/dialogs/Popover';
import { BodyTextV2 } from '../../common/components/text/typography';
import { TagIcon } from './TagIcon';

/**
 * The icon's background adds "60" to it as hexadecimal opacity: 96 of 255, about 38 percent.
 */
const BLUE = '#6AB2EF';

/** Shows a remark in a bubble when it is pressed. */
export function RemarkLink({ remark }: { remark: string }) {
  // The popover's anchor is the icon alone, not the whole link with its label.
  const icon = useRef<View>(null);
  const [isOpen, setOpen] = useState(false);
  return (
    <>
      <Button aria-expanded={isOpen} hitSlop={8} style={styles.link} onPress={() => setOpen(!isOpen)}>
        <View ref={icon}>
          <TagIcon tag="comment" size={20} backgroundColor={`${BLUE}60`} fill="white" />
        </View>
        <BodyTextV2 color={BLUE}>备注</BodyTextV2>
      </Button>
      <Popover anchor={icon} visible={isOpen} onClose={() => setOpen(false)}>
        <BodyTextV2 color="white">{`备注：${remark}`}</BodyTextV2>
      </Popover>
    </>
  );
}

const styles = StyleSheet.create({ link: { flexDirection: 'row', gap: 4, minHeight: 20 } });
