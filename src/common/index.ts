/** The kit in one place, under the names by which it is spoken of. */
export {BadgeComponent as Badge} from './BadgeComponent';
export {BreakDisplay} from './BreakDisplay';
export {Button} from './Button';
export {CheckBox} from './CheckBox';
export {CustomIcon} from './CustomIcon';
export {DividerVert} from './DividerVert';
export {ErrorToast} from './ErrorToast';
export {FormInput} from './FormInput';
export {FullPageLoader} from './FullPageLoader';
export {HeaderTextButton} from './HeaderTextButton';
export {IconButton} from './IconButton';
export {StopWatch} from './info/StopWatch';
export {RoleName, UserName} from './labels/names';
export {SectionWithRateLabel, SpecialRateLabel} from './labels/rateLabels';
export {ModalComponent as Modal} from './ModalComponent';
export {ButtonStatus, RoundedButton} from './RoundedButton';
export {showErrorToast} from '../core/errorToast';
export {showToast} from '../core/toast';
