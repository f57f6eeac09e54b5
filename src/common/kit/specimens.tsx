import {useState, type ReactNode} from 'react';
import {useDispatch} from 'react-redux';
import type {Dispatch} from '../../app/store';
import {showErrorToast} from '../../core/errorToast';
import {showModalAction} from '../../core/modal';
import {ModalTypes} from '../../core/modalTypes';
import {showToast} from '../../core/toast';
import {BadgeComponent} from '../BadgeComponent';
import {BaseAvatar} from '../BaseAvatar';
import {BreakDisplay} from '../BreakDisplay';
import {BUTTON_COLORS, Button} from '../Button';
import {CheckBox} from '../CheckBox';
import {withModal, type WithModal} from '../contextModal';
import {CountryPickerModal} from '../CountryPickerModal';
import {CustomIcon} from '../CustomIcon';
import {Divider} from '../Divider';
import {DividerVert} from '../DividerVert';
import {EMPTY_IMAGES, EmptyState} from '../EmptyState';
import {ErrorModal} from '../ErrorModal';
import {FlexStack} from '../FlexStack';
import {FormInput, TYPES} from '../FormInput';
import {FullPageLoader, LoaderDescription, LoaderTitle} from '../FullPageLoader';
import {HeaderTextButton} from '../HeaderTextButton';
import {IconButton} from '../IconButton';
import {EmailSent} from '../pictures/EmailSent';
import {EmailUnknown} from '../pictures/EmailUnknown';
import {Logo} from '../pictures/Logo';
import {Welcome} from '../pictures/Welcome';
import {ButtonStatus, RoundedButton} from '../RoundedButton';
import {SingleChoiceModal} from '../SingleChoiceModal';
import {Spinner} from '../Spinner';
import {Text} from '../Text';
import {TextInput} from '../TextInput';
import {Typography} from '../Typography';
import {WaitModal} from '../WaitModal';

const LONG = 'Bestätigen und alle Mitarbeiterinnen benachrichtigen';

/** For controls whose value somebody must keep. */
const Kept = <Value,>({
  first,
  children,
}: {
  first: Value;
  children: (value: Value, set: (value: Value) => void) => ReactNode;
}) => children(...useState(first));

const Opener = ({name, open}: {name: string; open: (dispatch: Dispatch) => unknown}) => {
  const dispatch = useDispatch<Dispatch>();
  return <RoundedButton autoLength status={ButtonStatus.SECONDARY} text={name} onPress={() => void open(dispatch)} />;
};

const ContextOpener = withModal(
  ({name, open, ...modal}: {name: string; open: (modal: WithModal) => void} & WithModal) => (
    <RoundedButton autoLength status={ButtonStatus.SECONDARY} text={name} onPress={() => open(modal)} />
  ),
);

const texts = {
  title: 'Cannot Adjust Clock Record',
  description: 'The week is locked. Ask a manager to unlock it first.',
};

/** The states of each component, drawn below one another. A new component joins with an entry of its own. */
export const specimens: Record<string, () => ReactNode> = {
  Pictures: () => (
    <>
      <Logo />
      <Welcome />
      <EmailSent />
      <EmailUnknown />
    </>
  ),
  Typography: () => {
    const {Variant: _, ...styles} = Typography;
    return Object.entries(styles).map(([name, Styled]) => <Styled key={name}>{name}: Who works on Sunday?</Styled>);
  },
  Text: () => (
    <Text style={{fontSize: 16}}>
      One line with <Text style={{fontFamily: 'Montserrat-Bold'}}>a bold part</Text>
      <DividerVert />
      and another
    </Text>
  ),
  RoundedButton: () => (
    <>
      {Object.values(ButtonStatus).map(status => (
        <RoundedButton key={status} status={status} text={status} />
      ))}
      <RoundedButton disabled text="Disabled" />
      <RoundedButton long text="Long" iconProps={{name: 'plus'}} />
      <RoundedButton autoLength text="As long as its text" />
      <RoundedButton text={LONG} />
    </>
  ),
  Button: () => (
    <>
      {Object.values(BUTTON_COLORS).map(color => (
        <FlexStack key={color} gap={8}>
          <Button text={color} color={color} size="MEDIUM" iconLeft="check" />
          <Button text={color} color={color} size="MEDIUM" type="SECONDARY" iconRight="chevron-right" />
        </FlexStack>
      ))}
      <Button text="Disabled" size="SMALL" disabled iconLeft="x" />
      <FlexStack>
        <Button text={LONG} size="FULL" />
        <Button text="Cancel" size="FULL" type="SECONDARY" />
      </FlexStack>
    </>
  ),
  Icons: () => (
    <FlexStack>
      <HeaderTextButton title="Save" />
      <HeaderTextButton title="Save" disabled />
      <IconButton name="bell" accessibilityLabel="Notifications" badgeContent={3} />
      <IconButton name="bell" accessibilityLabel="Notifications" badgeContent="99+" />
      <IconButton name="bell" accessibilityLabel="Notifications" badgeDisplay small />
      <IconButton name="reward" CustomIcon={CustomIcon} accessibilityLabel="Timesheet" />
    </FlexStack>
  ),
  CustomIcon: () => (
    <FlexStack gap={16}>
      <CustomIcon name="more" />
      <CustomIcon name="shop" />
      <CustomIcon name="sun" />
      <CustomIcon name="calendar" />
      <CustomIcon name="message" />
      <CustomIcon name="reward" />
    </FlexStack>
  ),
  FormInput: () => (
    <>
      <Kept first="Hui Min">{(value, set) => <FormInput label="First name" value={value} onChangeText={set} />}</Kept>
      <FormInput label="Phone Number" value="+65 8100 0001" editable={false} dataType={TYPES.PHONE_NUMBER} />
      <TextInput placeholder="Enter Number" accessibilityLabel="Number" />
    </>
  ),
  CheckBox: () => (
    <>
      <Kept first={true}>
        {(checked, set) => <CheckBox checked={checked} onPress={set} label="Remind me before my shift starts" />}
      </Kept>
      <CheckBox checked={false} label="Not chosen" />
      <CheckBox checked disabled label="Disabled" />
    </>
  ),
  BaseAvatar: () => (
    <FlexStack gap={8}>
      <BaseAvatar name="Hui Min Tan" size={50} />
      <BaseAvatar name="Arjun" size={40} />
      <BaseAvatar defaultName="?" color="black" size={40} />
    </FlexStack>
  ),
  Labels: () => (
    <>
      <BreakDisplay scheduledBreakDuration={30} />
      <BreakDisplay scheduledBreakDuration={30} clockedBreakDuration={12.5} showClocked />
      <BadgeComponent label="Support" />
      <Divider />
    </>
  ),
  Toasts: () => (
    <>
      <Opener name="Toast" open={() => showToast('Changes saved.')} />
      <Opener name="Error toast" open={dispatch => dispatch(showErrorToast(texts.description, {}, ''))} />
    </>
  ),
  Modals: () => (
    <>
      <Opener
        name="ErrorWarningModal"
        open={dispatch =>
          dispatch(
            showModalAction(ModalTypes.ERROR_WARNING_MODAL, {
              title: texts.title,
              descriptionText: texts.description,
              link: 'https://example.com',
            }),
          )
        }
      />
      <Opener
        name="TextModal"
        open={dispatch =>
          dispatch(showModalAction(ModalTypes.TEXT_MODAL, {title: texts.title, subtitle: texts.description}))
        }
      />
      <Opener
        name="GenericModal"
        open={dispatch =>
          dispatch(
            showModalAction(ModalTypes.GENERIC_MODAL, {
              ...texts,
              buttonText: 'Try again',
            }),
          )
        }
      />
      <ContextOpener
        name="ErrorModal"
        open={({showModal}) => showModal(ErrorModal, {title: texts.title, subtitle: texts.description})}
      />
      <ContextOpener
        name="SingleChoiceModal"
        open={({showModal}) => showModal(SingleChoiceModal, {title: texts.title, text: texts.description})}
      />
      <ContextOpener
        name="WaitModal"
        open={({showModal}) =>
          showModal(WaitModal, {title: texts.title, buttonText: 'Go', secondaryButtonText: 'Cancel'})
        }
      />
      <ContextOpener
        name="CountryPickerModal"
        open={({showModal}) =>
          showModal(CountryPickerModal<string>, {
            phoneNumber: '81000101',
            contact: 'Hui Min',
            onCountrySelect: (contact, phoneNumber) => showToast(`${contact}: ${phoneNumber}`),
          })
        }
      />
    </>
  ),
  Loading: () => (
    <>
      <Spinner />
      <FullPageLoader gap={8}>
        <LoaderTitle>Preparing your day</LoaderTitle>
        <LoaderDescription>This takes a moment when the connection is slow.</LoaderDescription>
      </FullPageLoader>
    </>
  ),
  EmptyState: () =>
    Object.values(EMPTY_IMAGES).map((source, index) => (
      <EmptyState
        key={index}
        title="No published shifts"
        subtitle="Please wait for your manager to publish the new week of shifts"
        source={source}
        showButton={index === 0}
        buttonText="Add Shift"
      />
    )),
};
