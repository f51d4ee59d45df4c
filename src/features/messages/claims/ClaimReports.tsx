/*
 * Leads a user from a list of unclaimed reports to the report that is theirs. The sheet lists the
 * reports; accepting one remembers its id and opens the dialog, whose answer goes to the server
 * through claims. After a yes the list loads again and the report opens. Declining in the sheet
 * merely closes it and sends nothing, while a no in the dialog is sent.
 */
import { useFocusEffect, useNavigation } from '@react-navigation/native';
import dayjs from 'dayjs';
import { observer } from 'mobx-react-lite';
import { useCallback, useEffect, useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { Button } from '../../../common/components/controls/Button';
import { Hud } from '../../../common/components/dialogs/Hud';
import { inToast } from '../../../common/components/dialogs/runUnderHud';
import { saveUnderHud } from '../../../common/components/dialogs/saveUnderHud';
import { BodyTextV2, Title2TextV2, Title3TextV2 } from '../../../common/components/text/typography';
import { useTheme } from '../../../common/components/theme';
import { reasonOf } from '../../../ground/requests';
import type { Navigation } from '../../../navigation/routeTypes';
import { phone } from '../../../platform/phone';
import { ClaimSheet } from './ClaimSheet';
import { ReportClaimDialog } from './ReportClaimDialog';
import type { ClaimableDocument, ReportClaims } from './ReportClaims';
import { ReportGround } from './ReportGround';

/** Asks whose the results are that a toilet could not tell. */
export const ClaimReports = observer(function ClaimReports({ claims }: { claims: ReportClaims }) {
  const navigation = useNavigation<Navigation>();
  const [isSheetOpen, setIsSheetOpen] = useState(false);
  const [isDialogOpen, setIsDialogOpen] = useState(false);
  // Set by ask before the dialog opens, and read by answer once the user has decided.
  const [documentId, setDocumentId] = useState<string>();
  const hud = useRef<Hud>(null);
  const { value: reports, load } = claims.reports;

  // The stable callback matters: a new function at each render would load again after each render.
  // The void keeps the promise from being returned as a cleanup.
  useFocusEffect(useCallback(() => void load(), [load]));
  // Coming back to the app does not change the focus of a screen, so this case needs its own load.
  // What onStateChange returns becomes the cleanup of the effect.
  useEffect(() => phone.appLife.onStateChange((state) => state === 'active' && void load()), [load]);

  function ask({ doc_id }: ClaimableDocument) {
    setDocumentId(doc_id);
    setIsDialogOpen(true);
  }

  // Closes dialog and sheet first, so that neither can be used while the answer is on its way.
  async function answer(isMine: boolean) {
    setIsDialogOpen(false);
    setIsSheetOpen(false);
    let report: Awaited<ReturnType<typeof claims.updateMessageData>> = null;
    // Leaves the result in the outer variable, because saveUnderHud is used here only to learn
    // whether the saving worked.
    const tell = async () => (report = await claims.updateMessageData(documentId, isMine));
    const isTold = await saveUnderHud(hud, tell, inToast(reasonOf));
    // After a no there is no report to open, and the list is not loaded again here.
    if (!isMine) return;
    await load();
    // The user may have left during the two waits; the focus check then keeps the report from
    // opening over another screen.
    if (isTold && report && navigation.isFocused()) navigation.navigate('UrinalysisReport', report);
  }

  // Covers both a list that has not loaded yet and an empty one.
  if (!reports?.length) return null;
  return (
    <>
      <Hud ref={hud} />
      <ClaimSheet isOpen={isSheetOpen} size={reports.length} onChange={setIsSheetOpen}>
        {reports
          .filter(({ is_claimed }) => !is_claimed)
          .map((report, index) => (
            <Claimable
              key={report.doc_id ?? index}
              report={report}
              onAccept={() => ask(report)}
              onReject={() => setIsSheetOpen(false)}
            />
          ))}
      </ClaimSheet>
      <ReportClaimDialog
        isOpen={isDialogOpen}
        onAnswer={(isMine) => void answer(isMine)}
        onClose={() => setIsDialogOpen(false)}
      />
    </>
  );
});

interface ClaimableProps {
  report: ClaimableDocument;
  onAccept: () => void;
  onReject: () => void;
}

/**
 * Reads created_time as Unix seconds and shows hours and minutes in the phone's time zone; without
 * it the line ends after the colon.
 */
function Claimable({ report: { created_time }, onAccept, onReject }: ClaimableProps) {
  const { colors } = useTheme();
  return (
    <ReportGround style={styles.report}>
      <View style={styles.texts}>
        <Title2TextV2>有新报告生成了</Title2TextV2>
        <BodyTextV2 color="gray70">检测时间大概是:{created_time && dayjs.unix(created_time).format('HH:mm')}</BodyTextV2>
      </View>
      <View style={styles.answers}>
        <Button style={[styles.answer, styles.no]} onPress={onReject}>
          <Title3TextV2 color="gray70">不是我的</Title3TextV2>
        </Button>
        <Button style={[styles.answer, { backgroundColor: colors.main }]} onPress={onAccept}>
          <Title3TextV2 color="white">是我的</Title3TextV2>
        </Button>
      </View>
    </ReportGround>
  );
}

const styles = StyleSheet.create({
  report: { justifyContent: 'space-between', gap: 12, minHeight: 160, padding: 16 },
  texts: { gap: 4 },
  answers: { flexDirection: 'row', gap: 12 },
  answer: { flex: 1, minHeight: 44, borderRadius: 22 },
  no: { backgroundColor: 'white' },
});
