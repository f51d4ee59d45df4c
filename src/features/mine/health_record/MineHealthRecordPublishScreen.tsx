/*
 * Collects photos and a description and uploads them as one record. The first photos arrive
 * through the route, more come from addPhotos, and the header's buttons call leave and
 * publishOnce. `images` is what will be uploaded, while `taken` remembers each file this screen
 * has received, so that they can be deleted when it is gone. `upload` holds the running upload: it
 * blocks a second one and delays the deletion until the first has ended.
 */
import { useEffect, useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { Button } from '../../../common/components/controls/Button';
import { Dialog } from '../../../common/components/dialogs/Dialog';
import { Hud } from '../../../common/components/dialogs/Hud';
import { showAlert } from '../../../common/components/dialogs/showAlert';
import { Icon, IconNames } from '../../../common/components/icons/Icon';
import { HeadlineTextV2, HeadTextV2 } from '../../../common/components/text/typography';
import { UnScaleTextInput } from '../../../common/components/text/UnScaleTextInput';
import { useTheme } from '../../../common/components/theme';
import { withAppContext, type FromAppContext } from '../../../common/context/withAppContext';
import { listOf, recordOf, text } from '../../../ground/readers';
import { closeScreen } from '../../../navigation/closeScreen';
import { HEADER_HEIGHT } from '../../../navigation/headerHeight';
import type { ScreenProps } from '../../../navigation/routeTypes';
import { useHeaderScroll } from '../../../navigation/useHeaderScroll';
import { phone } from '../../../platform/phone';
import { FormScrollView } from '../../../platform/views/FormScrollView';
import { Glow } from '../../spectrum/shared/Glow';
import type { PhotoToUpload } from '../MineHealthRecord';
import { ChosenPhotos } from './ChosenPhotos';
import { askForPhotos, discardPhotos, MOST_PHOTOS } from './photos';
import { useUploadHeader } from './useUploadHeader';

type Props = FromAppContext<'mineHealthRecord'> & ScreenProps<'MineHealthRecordPublishScreen'>;

const LONGEST_DESCRIPTION = 100;

/**
 * Checks the shape of the route's photos; anything else leaves the form empty.
 */
const readPhotos = listOf(recordOf({ path: text, mime: text }, {}));

/** Uploads photos of a paper report, with a few words. */
function MineHealthRecordPublishScreen({ mineHealthRecord, navigation, route }: Props) {
  const { colors, fonts } = useTheme();
  const scrollProps = useHeaderScroll(navigation);
  const hud = useRef<Hud>(null);
  // Read once, on the first render. Later changes of the params don't replace what the person has
  // edited.
  const [images, setImages] = useState<readonly PhotoToUpload[]>(() => readPhotos(route.params?.images) ?? []);
  const [description, setDescription] = useState('');
  // A ref and not state, because a second tap may come before the next render and must already see
  // it.
  const upload = useRef<Promise<void>>(null);
  // Only ever grows. A photo removed from the form stays in here, and its file is deleted with the
  // others at the end.
  const taken = useRef(images);

  // An upload goes on when the person leaves, and needs them until it has ended.
  useEffect(() => () => void Promise.resolve(upload.current).then(() => discardPhotos(taken.current)), []);

  // Closes the form only on 'confirm'. The files need no care here, as unmounting discards them.
  async function leave() {
    const answer = await Dialog.confirm({ title: '返回后将不会保存本次编辑内容' });
    if (answer === 'confirm') closeScreen(navigation, route.key);
  }

  /** Whoever has signed out has left the phone to others. */
  const tell = (text: string) => mineHealthRecord.session.ended || phone.toast.show(text, 'middle');

  // Handles a failed upload itself, so that the promise kept in `upload` still lets the deletion
  // follow.
  async function publish() {
    hud.current?.show({ loading: true, mask: false, title: '正在上传...', delay: Hud.DELAY_NETWORK });
    try {
      await mineHealthRecord.uploadImages({ images, description });
      tell('上传成功');
      // The route key names this very form, which matters if the person has moved on during the
      // upload.
      closeScreen(navigation, route.key); // until it has gone, it can still be tapped, and stays busy
    } catch (error) {
      console.error('The photos were not uploaded', error);
      tell('上传失败');
      // Frees the form for another try. After success it stays set, and further taps do nothing.
      upload.current = null;
    }
    // The HUD is gone if the person left during the upload, hence the optional call.
    hud.current?.dismiss();
  }

  // Starts an upload unless one is running or there is nothing to upload.
  function publishOnce() {
    if (upload.current) return;
    if (images.length) upload.current = publish();
    else void Dialog.alert({ title: '至少选择一张照片', confirmText: '我知道了' });
  }

  // Asks only for as many as still fit: with 6 of 9 held, the limit is 3.
  function addPhotos() {
    if (images.length >= MOST_PHOTOS) return showAlert(`最多能选${MOST_PHOTOS}张图片`);
    askForPhotos(mineHealthRecord.session, hud, MOST_PHOTOS - images.length, (added) => {
      if (!hud.current) return void discardPhotos(added); // the person has left meanwhile
      // Both lists get the photos: `taken` for deleting them later, `images` for showing and
      // uploading. The setter takes a function because `images` in this closure dates from when
      // the sheet was opened.
      taken.current = [...taken.current, ...added];
      setImages((held) => [...held, ...added]);
    });
  }

  // Compares by identity, so exactly the tapped object goes. The last photo can't be removed; the
  // person is told that one must stay.
  function remove(photo: PhotoToUpload) {
    if (images.length > 1) setImages(images.filter((other) => other !== photo));
    else void Dialog.alert({ title: '至少保留一张照片', confirmText: '我知道了' });
  }

  useUploadHeader(navigation, { leave: () => void leave(), publish: publishOnce });

  return (
    <View style={[styles.screen, { backgroundColor: colors.lightGray }]}>
      <Hud ref={hud} />
      <View style={styles.glow}>
        <Glow color={colors.main} fading={GLOW} />
      </View>
      <FormScrollView {...scrollProps} contentContainerStyle={styles.content}>
        <HeadlineTextV2 role="heading">我的健康档案</HeadlineTextV2>
        <View style={styles.card}>
          <UnScaleTextInput
            multiline
            accessibilityLabel="病情描述"
            placeholder="病情描述"
            maxLength={LONGEST_DESCRIPTION}
            value={description}
            style={[fonts.headV2, styles.description]}
            onChangeText={setDescription}
          />
          <ChosenPhotos photos={images} onRemove={remove} />
          <View style={styles.bottom}>
            <Button hitSlop={8} style={styles.add} onPress={addPhotos}>
              <Icon icon={IconNames.PICTURE} size={24} color="gray" />
              <HeadTextV2>添加图片</HeadTextV2>
            </Button>
            <HeadTextV2 color={description.length >= LONGEST_DESCRIPTION ? 'red' : 'black'}>
              {description.length}
              <HeadTextV2 color="gray35">/{LONGEST_DESCRIPTION}</HeadTextV2>
            </HeadTextV2>
          </View>
        </View>
      </FormScrollView>
    </View>
  );
}

export default withAppContext(['mineHealthRecord'])(MineHealthRecordPublishScreen);

const GLOW = [
  [0, 0.34],
  [0.5, 0.14],
  [1, 0],
] as const;

/**
 * The glow starts 180 beyond the top left corner, so 240 of its 420 reach into the screen, whose
 * hidden overflow clips the rest. It lets touches through. The content begins below the header's
 * height, as the page runs on beneath the header.
 */
const styles = StyleSheet.create({
  screen: { flex: 1, overflow: 'hidden' },
  glow: { position: 'absolute', top: -180, left: -180, width: 420, height: 420, pointerEvents: 'none' },
  content: { gap: 16, padding: 16, paddingTop: HEADER_HEIGHT + 12, paddingBottom: 32 },
  card: { gap: 16, padding: 16, borderRadius: 16, backgroundColor: 'white' },
  description: { height: 172, textAlignVertical: 'top' },
  bottom: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between' },
  add: { flexDirection: 'row', gap: 8 },
});
