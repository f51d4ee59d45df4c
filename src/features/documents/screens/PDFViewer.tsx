import { text } from '../../../ground/readers';
import type { ScreenProps } from '../../../navigation/routeTypes';
import { PdfOrReason } from '../components/PdfOrReason';

/** A PDF of the phone. */
export default function PDFViewer({ route }: ScreenProps<'PDFViewer'>) {
  return <PdfOrReason path={text(route.params?.path)?.replace(/^file:\/\//, '')} failure="无法打开" />;
}
