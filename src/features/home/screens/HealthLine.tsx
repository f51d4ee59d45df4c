/*
 * A dark, empty screen with a picture and one line of text.
 */
import { EmptyScreen } from '../../../common/components/EmptyScreen';
import { SpectrumEmpty } from '../../../common/img/scenes/SpectrumEmpty';

const HealthLine = () => <EmptyScreen dark picture={<SpectrumEmpty />} text="完成检测后，这里会画出您的生命光谱" />;

export default HealthLine;
