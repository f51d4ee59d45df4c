import type { PdfFileProps } from './PdfFile';
import { useFileUrl } from './useFileUrl.web';

const frame = { flex: 1, width: '100%', border: 0 };

export function PdfFile({ path }: PdfFileProps) {
  // The file is a stranger's. A web page that calls itself a PDF would run with the rights of the app, and a sandbox, in
  // which it would not, shows no PDF either. So the frame gets it as a PDF, whatever it is.
  const url = useFileUrl(path, (error) => console.warn('Cannot read the PDF', error), 'application/pdf');
  return url && <iframe src={`${url}#view=FitH&toolbar=0`} style={frame} />;
}
