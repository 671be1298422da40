/* eslint-disable import-x/no-restricted-paths -- the one file of the kit that knows the header's icons */
/**
 * The UI kit by name, for screens. It pulls in the whole kit: what the app starts with imports from the module files,
 * and so does the kit itself.
 */
export { Bag, Search } from '@/navigation/header/HeaderIcons';
export { HomeTabLogo } from '@/navigation/header/HomeTabLogo';
export {
  DefaultNavLeft,
  defaultHeaderLeft,
  makeNavLeftContainer,
  NavLeft,
  secondaryHeaderLeft,
} from '@/navigation/header/NavLeft';
export {
  DefaultNavRight,
  defaultHeaderRight,
  makeNavRightContainer,
  NavRight,
} from '@/navigation/header/NavRight';
export { OrderLookup } from '@/navigation/header/OrderLookup';
export { StaticNav } from '@/navigation/header/StaticNav';

export { ApplePayButton } from './atoms/ApplePayButton';
export { CNPaymentButton } from './atoms/CNPaymentButton';
export { Divider } from './atoms/Divider';
export { FullHeightLoading } from './atoms/FullHeightLoading';
export { GracefulImage } from './atoms/GracefulImage';
export { HiTouch } from './atoms/HiTouch';
export { LoadingSpinner } from './atoms/LoadingSpinner';
export { LoyaltyBoxedImage } from './atoms/LoyaltyBoxedImage';
export { MKAnimatableView } from './atoms/MKAnimatableView';
export { MKBanners } from './atoms/MKBanners';
export { MKBaseInput } from './atoms/MKBaseInput';
export { MKButton } from './atoms/MKButton';
export { MKContainer } from './atoms/MKContainer';
export { MKHeading } from './atoms/MKHeading';
export { MKHeadingTitle } from './atoms/MKHeadingTitle';
export { MKHeadingWithValue } from './atoms/MKHeadingWithValue';
export { getStyleFromProps, MKImage, stringIsIcon } from './atoms/MKImage';
export { MKInput } from './atoms/MKInput';
export { MKKeyboardAccessory } from './atoms/MKKeyboardAccessory';
export { MKPicker } from './atoms/MKPicker';
export { MKText } from './atoms/MKText';
export { MKView } from './atoms/MKView';
export { OpTouch } from './atoms/OpTouch';
export { SearchBanner } from './atoms/SearchBanner';
export { XButton } from './atoms/XButton';

export { Accordion } from './molecules/accordion/Accordion';
export { AccordionParentRow } from './molecules/accordion/AccordionParentRow';
export { HorizontalGradientOverlay } from './molecules/display/HorizontalGradientOverlay';
export { InfoGroupAccordion } from './molecules/display/InfoGroupAccordion';
export { MKAnimatedLogo } from './molecules/display/MKAnimatedLogo';
export { MKBadge } from './molecules/display/MKBadge';
export { MKMarkdownText } from './molecules/display/MKMarkdownText';
export { MKSpacer } from './molecules/display/MKSpacer';
export { ErrorComponent } from './molecules/errors/ErrorComponent';
export { FullError, useError, useSetError } from './molecules/errors/FullError';
export { KeyboardAvoidingScrollView } from './molecules/form/KeyboardAvoidingScrollView';
export { MKForm } from './molecules/form/MKForm';
export { makeNavLeftElement, NavLeftElement } from './molecules/header/NavLeftElement';
export { NavRightElement } from './molecules/header/NavRightElement';
export { MKFlatList } from './molecules/lists/MKFlatList';
export { MKScrollView } from './molecules/lists/MKScrollView';
export { MKBottomButtonContainer } from './molecules/MKBottomButtonContainer';
export { AnimatedBottomSheetModal } from './molecules/overlays/AnimatedBottomSheetModal';
export { BottomSheet } from './molecules/overlays/BottomSheet';
export { FlashBanner } from './molecules/overlays/FlashBanner';
export { MKDialog } from './molecules/overlays/MKDialog';
export { RangePicker } from './molecules/range/RangePicker';
export { CheckMark } from './molecules/rows/CheckMark';
export { HiddenDelete } from './molecules/rows/HiddenDelete';
export { MKSelectableRow } from './molecules/rows/MKSelectableRow';
export { MKSwipeRow } from './molecules/rows/MKSwipeRow';
export { getTestId, RadioCircle } from './molecules/rows/RadioCircle';
export { SelectableListItem } from './molecules/rows/SelectableListItem';
export { SwipeList } from './molecules/rows/SwipeList';
export { HeaderTabs } from './molecules/tabs/HeaderTabs';
export { MKTag } from './molecules/tabs/MKTag';
export { MKTagTabs } from './molecules/tabs/MKTagTabs';

export { MKAlertModal } from './organisms/alert/MKAlertModal';
export {
  hideAlert,
  setAlertProps,
  updateAlertProps,
  useHideAlert,
  useSetAlertProps,
} from './organisms/alert/slice';
export { XMKAlertModal } from './organisms/alert/XMKAlertModal';
export { OVCCountryStatePicker } from './organisms/countryStatePicker/OVCCountryStatePicker';
export { AddressBookModal } from './organisms/modals/AddressBookModal';
export { AutofillModal } from './organisms/modals/AutofillModal';
export { CNPrivacyTACModal } from './organisms/modals/CNPrivacyTACModal';
export { MKModal } from './organisms/modals/MKModal';
export { WebViewModal } from './organisms/modals/WebViewModal';
export { TabBodyScroller } from './organisms/tabPager/TabBodyScroller';
