import { PdfOrReason } from '../../components/PdfOrReason';

/** A PDF that a document has led to. */
export const PdfViewer = ({ path }: { path?: string }) => <PdfOrReason path={path} failure="文件打开失败！" />;
