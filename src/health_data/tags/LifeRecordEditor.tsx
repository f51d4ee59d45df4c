/*
 * Opens a sheet in which the tags and the remark of a record can be changed. The picker reports
 * each choice to the editor, which holds it back until the save button is pressed, then builds the
 * list if nothing was touched and gives it to `onFinish`. The sheet closes after a successful
 * save. Closing it in any other way saves nothing.
 */
import { useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { Button } from '../../common/components/controls/Button';
import { MainButton } from '../../common/components/controls/MainButton';
import { Hud } from '../../common/components/dialogs/Hud';
import { saveUnderHud } from '../../common/components/dialogs/saveUnderHud';
import { DeviceHeight } from '../../common/components/edges/deviceSize';
import { Icon, IconNames } from '../../common/components/icons/Icon';
import { SlidableModal } from '../../common/components/sheets/SlidableModal';
import { HeadTextV2, Title2TextV2 } from '../../common/components/text/typography';
import { useTheme } from '../../common/components/theme';
import { withAppContext, type FromAppContext } from '../../common/context/withAppContext';
import { FormScrollView } from '../../platform/views/FormScrollView';
import type { HealthTagTerm } from '../ontology/HealthTagTerms';
import type { ResultTag } from '../result_data/ResultDataDocument';
import { useTellOnceLeft } from '../useTellOnceLeft';
import { HealthTagsPicker } from './HealthTagsPicker';
import { tagsOf } from './tagsOf';

/**
 * The editor knows no record, only its values and a way to save them. `onFinish` must reject when
 * saving fails, or the sheet would close as if it had worked.
 */
interface LifeRecordEditorProps {
  /** The record's. */
  healthTagsSelected: readonly HealthTagTerm[];
  remark: string | null;
  /** Saves the choice. */
  onFinish: (tags: ResultTag[]) => Promise<unknown>;
}

/** A button that opens the tags and the remark of a record in a sheet. */
export function LifeRecordEditor(props: LifeRecordEditorProps) {
  const { colors } = useTheme();
  // Lives outside the sheet, so the button, the sheet's own gestures and the editor all switch the
  // same state.
  const [isOpen, setOpen] = useState(false);
  const close = () => setOpen(false);
  return (
    <>
      <Button
        accessibilityLabel="修改生活记录"
        hitSlop={8}
        style={[styles.button, { backgroundColor: colors.lightGray }]}
        onPress={() => setOpen(true)}
      >
        <Icon icon={IconNames.EDIT} size={20} />
      </Button>
      <SlidableModal visible={isOpen} onClose={close} onBack={close}>
        <Editor {...props} onClose={close} />
      </SlidableModal>
    </>
  );
}

/**
 * `onClose` is kept apart from the other props, because those are frozen when the editor mounts.
 */
type EditorProps = LifeRecordEditorProps & FromAppContext<'healthDataManager'> & { onClose: () => void };

const Editor = withAppContext(['healthDataManager'])(function Editor({ healthDataManager, onClose, ...props }: EditorProps) {
  // The screen below can go on to another record meanwhile. What is chosen here stays with the one it was opened for.
  const [{ healthTagsSelected, remark, onFinish }] = useState(props);
  const hud = useRef<Hud>(null);
  // The picker works with ids, while the record gives whole terms.
  const ids = healthTagsSelected.map(({ id }) => id);
  // The last choice the picker has reported, or null while nothing was touched. An empty list is a
  // real choice, that of removing all, and so differs from null. A ref is enough, since nothing
  // drawn here depends on it.
  const pending = useRef<ResultTag[] | null>(null);
  const tellOnceLeft = useTellOnceLeft(healthDataManager);

  // Without a change it sends the tags and the remark the sheet was opened with. `??` matters
  // here: an empty list in `pending` is sent as it is, and a missing remark becomes an empty text.
  async function save() {
    const tags = pending.current ?? tagsOf(healthDataManager.healthTagTerms!, ids, remark ?? '');
    // A failed save passes through `tellOnceLeft` before `saveUnderHud` sees the outcome. The
    // sheet closes only on a truthy result, so after a failure the choice is still there to be
    // sent again.
    if (await saveUnderHud(hud, () => onFinish(tags).catch(tellOnceLeft), '保存失败')) onClose();
  }

  return (
    <View style={styles.sheet}>
      <Hud ref={hud} />
      <View style={styles.header}>
        <Title2TextV2 accessibilityRole="header">修改生活记录</Title2TextV2>
        <Button style={styles.close} onPress={onClose}>
          <HeadTextV2 color="gray70">关闭</HeadTextV2>
        </Button>
      </View>
      <FormScrollView>
        <HealthTagsPicker
          healthTagsSelected={ids}
          remark={remark}
          commentHeight={112}
          onChange={(tags) => (pending.current = tags)}
        />
        <MainButton title="保存记录" style={styles.save} onPress={() => void save()} />
      </FormScrollView>
    </View>
  );
});

/**
 * The sheet takes four fifths of the screen's height, 640 of 800 for example, and may shrink below
 * that.
 */
const styles = StyleSheet.create({
  button: { width: 28, height: 28, minWidth: 28, minHeight: 28, borderRadius: 14 },
  sheet: { flexShrink: 1, height: DeviceHeight * 0.8 },
  header: { flexDirection: 'row', alignItems: 'center', justifyContent: 'center', minHeight: 44 },
  close: { position: 'absolute', right: 16, minHeight: 44, paddingHorizontal: 8 },
  save: { marginHorizontal: 24, marginBottom: 400 },
});
