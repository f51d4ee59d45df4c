import { useEffect, useRef, useState } from 'react';
import { ActivityIndicator, Pressable, StyleSheet, View } from 'react-native';

import { timeout } from '../../../ground/async';
import { PhoneImage } from '../../../platform/views/PhoneImage';
import { UnScaleText } from '../text/UnScaleText';
import { Colors, FontSize } from '../theme/legacyStyles';

const PATIENCE_MS = 60_000;
const INK = '#5671EF';

type Answer = Promise<string | null | undefined>;

interface ThumbnailImageProps {
  /** The picture on the phone: what is uploaded, and what shows meanwhile. */
  filePath?: string;
  /** The name of a picture that the server keeps. */
  ossName?: string;
  /** Stores the file and gives its name. Without it the picture is only downloaded. */
  uploadImage?: (filePath: string) => Answer;
  /** Fetches a small version, and gives its path on the phone. */
  downloadImage?: (ossName: string, size: { height: number; width: number }) => Answer;
  openImage: (ossName: string) => void;
  onSuccess?: (ossName: string, path: string) => void;
  onFailed?: () => void;
  height?: number;
  width?: number;
}

/** A tile that brings a picture to the server or from it, and opens it. After a failure a tap tries again. */
export function ThumbnailImage({ height = 90, width = 77, ...props }: ThumbnailImageProps) {
  const { filePath, uploadImage, openImage } = props;
  const { picture, hasFailed, start } = usePicture({ height, width, ...props });
  const work = uploadImage ? '上传' : '下载';
  const tile = [styles.tile, { height, width }];

  if (picture) {
    return (
      <Pressable accessibilityRole="button" accessibilityLabel="图片" style={tile} onPress={() => openImage(picture.ossName)}>
        <Picture path={picture.path} />
      </Pressable>
    );
  }
  return (
    <Pressable accessibilityRole="button" style={tile} disabled={!hasFailed} onPress={start}>
      {filePath && <Picture path={filePath} />}
      <View style={styles.shade}>
        {hasFailed ? (
          <>
            <UnScaleText style={styles.failure}>{`${work}失败`}</UnScaleText>
            <UnScaleText style={styles.hint}>{`点击重新${work}`}</UnScaleText>
          </>
        ) : (
          <ActivityIndicator size="large" color={INK} />
        )}
      </View>
    </Pressable>
  );
}

const Picture = ({ path }: { path: string }) => (
  <PhoneImage source={{ uri: `file://${path}` }} resizeMode="cover" style={StyleSheet.absoluteFill} />
);

type PictureWork = Omit<ThumbnailImageProps, 'openImage'> & { height: number; width: number };

function usePicture(work: PictureWork) {
  const [picture, setPicture] = useState<{ ossName: string; path: string }>();
  const [hasFailed, setHasFailed] = useState(false);
  const newestAttempt = useRef(0);
  /** The picture is there, or the tile gone. */
  const isOver = useRef(false);

  async function load(attempt: number) {
    const { filePath, uploadImage, downloadImage, onSuccess, onFailed, height, width } = work;
    const ossName = uploadImage ? await uploadImage(filePath ?? '') : work.ossName;
    const path = ossName && (await downloadImage?.(ossName, { height, width }));
    if (isOver.current) return;
    if (ossName && path) {
      isOver.current = true;
      setPicture({ ossName, path });
      onSuccess?.(ossName, path);
    } else if (attempt === newestAttempt.current) {
      setHasFailed(true);
      onFailed?.();
    }
  }

  async function start() {
    const attempt = ++newestAttempt.current;
    setHasFailed(false);
    try {
      // An attempt that takes longer goes on: should it succeed after all, its picture shows.
      await Promise.race([load(attempt), timeout(PATIENCE_MS)]);
    } catch (error) {
      console.warn('The picture did not come', error);
      setHasFailed(true);
    }
  }

  useEffect(() => {
    isOver.current = false;
    void start();
    return () => {
      isOver.current = true;
    };
    // eslint-disable-next-line react-hooks/exhaustive-deps -- begins once, when the tile is first shown
  }, []);

  return { picture, hasFailed, start };
}

const styles = StyleSheet.create({
  tile: { borderWidth: 1, borderRadius: 5, borderColor: Colors.primaryColor, overflow: 'hidden' },
  shade: {
    ...StyleSheet.absoluteFill,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: `${Colors.backgroundColor}B3`,
  },
  failure: { color: INK, fontSize: FontSize.tipSize, textAlign: 'center' },
  hint: { marginTop: 4, color: INK, fontSize: FontSize.smallText, textAlign: 'center' },
});
