/*
 * Shows the outcome of an examination: its date, a table of values, its pictures and PDFs, and the
 * doctor's words. ResultData reads the document once per render and leaves out the sections that
 * have nothing in them. Pictures and PdfCard share one file agent, which turns the name of a
 * stored file into a path on the phone. A picture then opens in a viewer over the page, while a
 * PDF opens as a further page. Both downloads can outlast the page, so they check that it still
 * has the focus before they open something.
 */
import dayjs from 'dayjs';
import { useEffect, useRef, useState } from 'react';
import { ActivityIndicator, StyleSheet, View } from 'react-native';

import { Button } from '../../../../common/components/controls/Button';
import { Icon, IconNames } from '../../../../common/components/icons/Icon';
import { PictureViewer } from '../../../../common/components/pictures/PictureViewer';
import { ThumbnailImage } from '../../../../common/components/pictures/ThumbnailImage';
import { BodyTextV2, Title4TextV2 } from '../../../../common/components/text/typography';
import { DocSign } from '../DocSign';
import type { DocViewProps } from '../HealthDocReader';
import { readResult, type ResultFile } from '../healthDocuments';
import type { RemoteFileStorage } from '../RemoteFileStorage';
import { createResultFileAgent } from '../resultFiles';
import { DocPage, Frame, Heading, Row } from './parts';
import { PdfViewer } from './PdfViewer';

/**
 * Used only to fill up the last row. How many really fit side by side follows from the width
 * limits in the styles, so the two must change together: with cells 77 wide, four take 308 of at
 * least 316, and five would need 385 of at most 380.
 */
const PICTURES_IN_A_ROW = 4;
/** 43.2 minutes. */
const FILES_STAY_MS = 2_592_000;

/** What an examination has found, with its pictures and PDFs. */
export function ResultData({ session, doc, docId, navigation }: DocViewProps) {
  // Made in a state initializer so that all renders share one agent. A new one on each render
  // would also run the clean-up below each time.
  const [files] = useState(() => createResultFileAgent(session));
  // The effect does nothing on mounting; it returns the clean-up, which runs when the page goes
  // away.
  useEffect(() => () => void cleanUp(files), [files]);

  // A document that cannot be read gives the same defaults as an empty one, so the page stays
  // blank and does not fail. A time of 0 stands for no date.
  const { created_time = 0, entries = [], references = [], execution = {} } = readResult(doc) ?? {};
  const { indication, comments } = execution;
  // Leaves out an opinion without text, so that its heading does not stand alone. With neither,
  // the whole frame is dropped.
  const opinions = [
    { title: '医生所见', text: indication },
    { title: '医生意见', text: comments },
  ].filter(({ text }) => text);
  const shared = { docId, navigation, files };
  return (
    <DocPage>
      {created_time > 0 && <BodyTextV2 color="gray70">{`日期：${dayjs.unix(created_time).format('YYYY年M月D日')}`}</BodyTextV2>}
      {entries.length > 0 && (
        <>
          <Heading title="结果数据" />
          <Table rows={[['项目', '结果', '单位'], ...entries.map(({ term_ref, value, unit }) => [term_ref, value, unit])]} />
        </>
      )}
      {references.length > 0 && (
        <>
          <Heading title="结果文件" />
          <Pictures pictures={references.filter(({ type }) => type === 'image')} {...shared} />
          {references.map((file, index) => file.type === 'pdf' && <PdfCard key={index} file={file} {...shared} />)}
        </>
      )}
      {opinions.length > 0 && (
        <Frame>
          {opinions.map(({ title, text }) => (
            <View key={title} style={styles.opinion}>
              <Heading title={title} />
              <BodyTextV2>{text}</BodyTextV2>
            </View>
          ))}
        </Frame>
      )}
    </DocPage>
  );
}

/**
 * Nobody waits for this promise, so a failure has to end here; otherwise it would be an unhandled
 * rejection.
 */
async function cleanUp(files: RemoteFileStorage) {
  try {
    // eslint-disable-next-line no-restricted-syntax -- the phone's own clock tells how old its files are
    await files.cleanWithDate(new Date(Date.now() - FILES_STAY_MS));
  } catch (error) {
    console.warn('Cannot clean up the files of results', error);
  }
}

/**
 * The first row is the header: its index 0 picks the paler colour. Likewise column 0 gets the wide
 * style, with two shares of the width against one for each of the others.
 */
const Table = ({ rows }: { rows: (string | number | undefined)[][] }) => (
  <Frame>
    {rows.map((cells, row) => (
      <Row key={row} place={row}>
        {cells.map((cell, column) => (
          <BodyTextV2 key={column} color={row ? 'gray' : 'gray50'} style={column ? styles.cell : styles.firstCell}>
            {cell}
          </BodyTextV2>
        ))}
      </Row>
    ))}
  </Frame>
);

interface FileProps extends Pick<DocViewProps, 'docId' | 'navigation'> {
  files: RemoteFileStorage;
}

/**
 * Downloads the tapped picture and then shows it alone in the viewer. A ref and not a state holds
 * the wanted name, because a running download must see the newest value, not the one from its own
 * render.
 */
function Pictures({ pictures, docId, navigation, files }: FileProps & { pictures: ResultFile[] }) {
  const [opened, setOpened] = useState<string>();
  /** The one on its way. Another one that was tapped before comes too late. */
  const wanted = useRef<string>(undefined);

  async function open(ossName: string) {
    // A second tap on the picture that is already loading starts no second download.
    if (wanted.current === ossName) return;
    wanted.current = ossName;
    const path = await files.getImage(docId, ossName).catch((error: unknown) => console.warn('Failed opening a picture', error));
    // If A is tapped and then B, A finds B wanted here and gives up, whichever download ends
    // first. B finds its own name and goes on.
    if (wanted.current !== ossName) return;
    // Cleared after a failure too, where the path is undefined, so that the same picture can be
    // tapped again.
    wanted.current = undefined;
    if (path && navigation.isFocused()) setOpened(`file://${path}`);
  }

  if (!pictures.length) return null;
  // Rounds up to whole rows: 5 pictures give ceil(5 / 4) * 4 = 8 places, three of them blank.
  // Without the blanks, space-between would pull a short last row apart.
  const places = Math.ceil(pictures.length / PICTURES_IN_A_ROW) * PICTURES_IN_A_ROW;
  return (
    <>
      <View style={styles.pictures}>
        {Array.from({ length: places }, (_, place) => {
          // Undefined past the last picture, and also for a picture without a stored name; both
          // become a blank place.
          const ossName = pictures[place]?.oss_name;
          if (!ossName) return <View key={place} style={styles.noPicture} />;
          return (
            <ThumbnailImage
              key={ossName}
              ossName={ossName}
              downloadImage={(name, size) => files.getImage(docId, name, size)}
              openImage={(name) => void open(name)}
            />
          );
        })}
      </View>
      <PictureViewer pictures={opened ? [opened] : []} onClose={() => setOpened(undefined)} />
    </>
  );
}

/**
 * Downloads the PDF on a tap and opens it as a page of its own. The button is disabled meanwhile,
 * so one card does not open the same file twice.
 */
function PdfCard({ file: { oss_name = '', orig_name }, docId, navigation, files }: FileProps & { file: ResultFile }) {
  const [isOpening, setOpening] = useState(false);
  // Takes off only a lower-case ending: "blood.pdf" becomes "blood". A name that is missing, or
  // nothing but ".pdf", leaves no text and gets the fallback.
  const title = orig_name?.replace(/\.pdf$/, '') || '未命名';

  async function open() {
    setOpening(true);
    try {
      const path = await files.getFile(docId, oss_name);
      if (navigation.isFocused()) navigation.toComponent(PdfViewer, title, { path });
    } catch (error) {
      console.warn('Failed opening PDF', error);
    }
    // Reached after a failure as well, since the catch does not rethrow; the card can then be
    // tapped again.
    setOpening(false);
  }

  return (
    <Button style={styles.button} disabled={isOpening} onPress={() => void open()}>
      <Frame style={styles.pdf}>
        <DocSign type="pdf" size={40} />
        <Title4TextV2 style={styles.pdfTitle}>{title}</Title4TextV2>
        {isOpening ? <ActivityIndicator size="small" /> : <Icon icon={IconNames.FORWARD} size={16} color="gray35" />}
      </Frame>
    </Button>
  );
}

const styles = StyleSheet.create({
  // A browser else gives a long word all the width that it asks for.
  firstCell: { flex: 2, minWidth: 0 },
  // So that the columns stay straight, whatever the unit.
  cell: { flex: 1, minWidth: 76 },
  pictures: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    justifyContent: 'space-between',
    rowGap: 12,
    alignSelf: 'center',
    width: '100%',
    // Four have their place on the narrowest phone, and no fifth on the widest.
    minWidth: 316,
    maxWidth: 380,
  },
  noPicture: { width: 77, height: 90 },
  button: { alignItems: 'stretch' },
  pdf: { flexDirection: 'row', alignItems: 'center', padding: 12 },
  pdfTitle: { flex: 1 },
  opinion: { gap: 4 },
});
