/** What stacks and screens draw their headers with. */
export {AppTourOverlay} from './AppTourOverlay';
export {BaseHeader} from './BaseHeader';
export {ButtonBar} from './ButtonBar';
export {HeaderWithArrow} from './HeaderFrame';
export {HeaderRightButton} from './HeaderRightButton';
export {StatusBarSpacer} from './screens';
