export { Image as PhoneImage } from 'react-native';
