import type {TFunction} from 'i18next';
import type {ReactNode} from 'react';
import {useDispatch} from 'react-redux';
import {showErrorToast} from '@/core/errorToast';
import {showToast} from '@/core/toast';
import {noop} from '@/core/values';
import {showModalAction} from '@/store/app/modalActions';
import {ModalTypes} from '@/store/app/modalTypes';
import type {Dispatch} from '@/store/storeAccess';
import {ButtonStatus, RoundedButton} from '../buttons/RoundedButton';
import {CompleteNumberModal} from '../phone/CompleteNumberModal';
import {AvatarChoiceModal} from './AvatarChoiceModal';
import {ErrorModal} from './ErrorModal';
import {SingleChoiceModal} from './SingleChoiceModal';
import {WaitModal} from './WaitModal';
import {withModal, type WithModal} from './withModal';

const Opener = ({name, open}: {name: string; open: (dispatch: Dispatch) => unknown}) => {
  const dispatch = useDispatch<Dispatch>();
  return <RoundedButton autoLength status={ButtonStatus.SECONDARY} text={name} onPress={() => void open(dispatch)} />;
};

const ContextOpener = withModal(
  ({name, open, ...modal}: {name: string; open: (modal: WithModal) => void} & WithModal) => (
    <RoundedButton autoLength status={ButtonStatus.SECONDARY} text={name} onPress={() => open(modal)} />
  ),
);

const warning = (t: TFunction) => ({
  title: t('Unable to clock in'),
  description: t(
    "Employees will no longer be notified about any updates made in the week's schedule.\n\nYou can publish it again after making changes.",
  ),
});

export const modalSpecimens: Record<string, (page: {t: TFunction}) => ReactNode> = {
  Toasts: ({t}) => (
    <>
      <Opener name="Toast" open={() => showToast(t('Changes saved.'))} />
      <Opener name="Error toast" open={dispatch => dispatch(showErrorToast(warning(t).description, {}, ''))} />
    </>
  ),
  Modals: ({t}) => (
    <>
      <Opener
        name="ErrorWarningModal"
        open={dispatch =>
          dispatch(
            showModalAction(ModalTypes.ERROR_WARNING_MODAL, {
              title: warning(t).title,
              descriptionText: warning(t).description,
              link: 'https://example.com',
            }),
          )
        }
      />
      <Opener
        name="TextModal"
        open={dispatch =>
          dispatch(showModalAction(ModalTypes.TEXT_MODAL, {title: warning(t).title, subtitle: warning(t).description}))
        }
      />
      <Opener
        name="GenericModal"
        open={dispatch =>
          dispatch(
            showModalAction(ModalTypes.GENERIC_MODAL, {
              ...warning(t),
              buttonText: t('Confirm'),
            }),
          )
        }
      />
      <ContextOpener
        name="ErrorModal"
        open={({showModal}) => showModal(ErrorModal, {title: warning(t).title, subtitle: warning(t).description})}
      />
      <ContextOpener
        name="SingleChoiceModal"
        open={({showModal}) => showModal(SingleChoiceModal, {title: warning(t).title, text: warning(t).description})}
      />
      <ContextOpener
        name="AvatarChoiceModal"
        open={({showModal}) =>
          showModal(AvatarChoiceModal, {
            userId: '',
            text: t('Select Staff to Assign'),
            choices: [
              {key: 'first', text: t('Available all day'), onPress: noop},
              {key: 'second', text: t('Copy shifts to another week'), onPress: noop},
            ],
          })
        }
      />
      <ContextOpener
        name="WaitModal"
        open={({showModal}) =>
          showModal(WaitModal, {title: warning(t).title, buttonText: t('Confirm'), secondaryButtonText: t('Cancel')})
        }
      />
      <ContextOpener
        name="CompleteNumberModal"
        open={({showModal}) =>
          showModal(CompleteNumberModal<string>, {
            phoneNumber: '81000101',
            contact: 'Hui Min',
            onCountrySelect: (contact, phoneNumber) => showToast(`${contact}: ${phoneNumber}`),
          })
        }
      />
    </>
  ),
};
