import { CameraView } from 'expo-camera';
import { StyleSheet } from 'react-native';

export interface CameraProps {
  /** Called with the text of a QR code again and again, for as long as it is in view. */
  onCode: (text: string) => void;
}

const qrOnly = { barcodeTypes: ['qr' as const] };

/** The picture of the back camera, over the whole of the view around it. It needs the permission and never asks for it. */
export const Camera = ({ onCode }: CameraProps) => (
  <CameraView
    style={StyleSheet.absoluteFill}
    facing="back"
    flash="off"
    mute
    barcodeScannerSettings={qrOnly}
    onBarcodeScanned={({ data }) => onCode(data)}
  />
);
