/**
 * The component kit, for the screens that load on their own. What is needed for the app's first load imports single
 * files instead, and a piece that is heavy loads its heavy part on first use: taking one name from here takes them all.
 */
export { AutoHideKeyboard } from './AutoHideKeyboard';
export { AutoResizeHeader } from './AutoResizeHeader';
export { Avatar } from './avatars/Avatar';
export { FamilyMemberAvatar } from './avatars/FamilyMemberAvatar';
export { Button } from './controls/Button';
export { PhoneInput } from './controls/PhoneInput';
export { SegmentedControl } from './controls/SegmentedControl';
export { SwitchButton } from './controls/SwitchButton';
export { TabsControl } from './controls/TabsControl';
export { TimeRangeControl } from './controls/TimeRangeControl';
export { TimeScaleControl } from './controls/TimeScaleControl';
export { DatePicker } from './dates/DatePicker';
export { DeviceBackExit } from './DeviceBackExit';
export { Dialog } from './Dialog';
export { Dots } from './Dots';
export { goWx } from './goWx';
export { Header } from './Header';
export { Hud } from './Hud';
export { Icon, IconNames, IconNames as Icons } from './Icon';
export { KeepScreenAwake } from './KeepScreenAwake';
export { LoadFailedView } from './LoadFailedView';
export { LoadingView } from './LoadingView';
export { NumberBadge } from './NumberBadge';
export { PromptBox } from './PromptBox';
export { RunWithLifecycle } from './RunWithLifecycle';
export { SafeFlatList, SafeScrollView, SafeSectionList } from './SafeLists';
export { ShadowWrapper } from './ShadowWrapper';
export { SharePanel } from './sharing/SharePanel';
export { ShareReport } from './sharing/ShareReport';
export { toCopyUrl, toSaveImage, toShareLocalImage, toShareMiniProgram, toShareWebpage } from './sharing/shareOperations';
export { ViewShotWithPreview } from './sharing/ViewShotWithPreview';
export { ActionSheet } from './sheets/ActionSheet';
export { CustomActionSheet } from './sheets/CustomActionSheet';
export { FormDialog } from './sheets/FormDialog';
export { SlidableModal } from './sheets/SlidableModal';
export { SpeechIndicator } from './SpeechIndicator';
export { ThumbnailImage } from './ThumbnailImage';
export { show } from './toast';
export * from './typography';
export { UnScaleText } from './UnScaleText';
export { UnScaleTextInput } from './UnScaleTextInput';
