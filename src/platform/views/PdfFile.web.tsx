import type { PdfFileProps } from './PdfFile';
import { useFileUrl } from './useFileUrl.web';

const frame = { flex: 1, width: '100%', border: 0 };

/** That one is damaged, the browser's own viewer says. */
export function PdfFile({ path, onError }: PdfFileProps) {
  // The file is a stranger's. A web page that calls itself a PDF would run with the rights of the app, and a sandbox, in
  // which it would not, shows no PDF either. So the frame gets it as a PDF, whatever it is.
  const url = useFileUrl(path, onError, 'application/pdf');
  return url && <iframe src={`${url}#view=FitH&toolbar=0`} style={frame} />;
}
