import PdfRendererView from 'react-native-pdf-renderer';

export interface PdfFileProps {
  /** Of a file that is there: a path without a scheme. */
  path: string;
  /** It cannot be read, is damaged, or wants a password. */
  onError: () => void;
}

/** A PDF of the phone. It fills its place, and its pages are as wide as that. */
export const PdfFile = ({ path, onError }: PdfFileProps) => <PdfRendererView source={`file://${path}`} onError={onError} />;
