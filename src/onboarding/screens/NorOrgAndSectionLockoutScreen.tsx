/*
 * Tells users that they are in no team or section, and offers an input for an invite code and a
 * way to contact support. The route parameter isSectionless and the number of organisations choose
 * the title and decide whether the back key offers another organisation. Meanwhile the screen
 * watches the sections in the store and changes to the default one as soon as there is one.
 */
import {useIsFocused} from '@react-navigation/native';
import {useEffect, useEffectEvent, useState} from 'react';
import {Trans, useTranslation} from 'react-i18next';
import {useDispatch} from 'react-redux';
import {Bold} from '@/common/Bold';
import {useScreenTracking} from '@/common/hooks/focusEvents';
import {useNavigate, useScreenParams} from '@/common/hooks/navigation';
import {useTypedSelector} from '@/common/hooks/useTypedSelector';
import {SwitchOrgModal} from '@/common/modals/SwitchOrgModal';
import {withModal, type WithModal} from '@/common/modals/withModal';
import {ContactSupport} from '@/common/support/ContactSupport';
import {TrackingEventTypes} from '@/core/analytics';
import {phoneNumberDisplay} from '@/core/texts';
import {onBackPress} from '@/platform/backButton';
import {sltCurrUserPhoneNumber} from '@/store/auth/selectors';
import {NoOrgRoutes} from '@/store/navigation/routes';
import {getAllOrgs} from '@/store/profile/selectors';
import {changeCurrentSection} from '@/store/sections/actions';
import {sltCurrentUserSections, sltDefaultSectionId} from '@/store/sections/sectionSelectors';
import {ClosedShopPicture} from '../components/ClosedShopPicture';
import {InviteCodeInput} from '../components/InviteCodeInput';
import {RequestScreen} from '../components/RequestScreen';

/** Shown to users whom nobody has added to a team or a section yet. With an invite code they can ask to join one. */
export const NorOrgAndSectionLockoutScreen = withModal(({showModal}: WithModal) => {
  const {t} = useTranslation();
  const dispatch = useDispatch();
  const navigate = useNavigate();
  // The screen can be opened without parameters. It then behaves as for a user who is not known to
  // be a sectionless member.
  const {isSectionless = false} = useScreenParams(NoOrgRoutes.NO_ORG_AND_SECTION) ?? {};
  const phoneNumber = phoneNumberDisplay(useTypedSelector(sltCurrUserPhoneNumber) ?? '');
  // Used with two thresholds when isSectionless is true. With 1 organisation the title speaks of
  // the missing section, but the back key keeps its usual effect; with 2 the back key opens the
  // offer as well. With 0 the title speaks of the missing team.
  const organisations = Object.keys(useTypedSelector(getAllOrgs)).length;
  const sections = useTypedSelector(sltCurrentUserSections);
  const defaultSectionId = useTypedSelector(sltDefaultSectionId);
  const isFocused = useIsFocused();
  useScreenTracking('No Org and Section Lockout', TrackingEventTypes.CRITICAL_FLOW_JOIN_ORG);

  // whoever has other organisations can switch to one with Android's back key, which does not go back here
  const [hasOtherOrganisations] = useState(isSectionless && organisations > 1);
  // An effect event sees the current showModal and navigate without being a dependency, so the
  // back key listener need not be registered again when they change.
  const offerOtherOrganisations = useEffectEvent(() =>
    showModal(SwitchOrgModal, {addOrganisation: () => navigate(NoOrgRoutes.CREATE_ORG)}),
  );
  useEffect(() => {
    // A screen in a stack stays mounted when another one covers it. Without the check for focus,
    // this listener would catch the back key of the screen on top.
    if (!isFocused || !hasOtherOrganisations) return;
    // The result of onBackPress goes to React as the effect's cleanup, which runs when the focus
    // is lost or the screen unmounts.
    return onBackPress(() => {
      offerOtherOrganisations();
      // Marks the key press as handled, so that the app does not go back as well.
      return true;
    });
  }, [isFocused, hasOtherOrganisations]);
  // Needs both a section in the list and a default id; with either missing nothing is dispatched.
  // This picks up a section that a manager adds while the user waits here.
  useEffect(() => {
    if (sections.length && defaultSectionId) dispatch(changeCurrentSection(defaultSectionId));
  }, [dispatch, sections, defaultSectionId]);

  return (
    <RequestScreen
      isTextFirst
      title={
        isSectionless && organisations
          ? t('Oh no! Seems like you are not added to a Section')
          : t('Oh no, seems like you are not in a team yet!')
      }
      picture={ClosedShopPicture}
      text={
        <Trans
          t={t}
          i18nKey="Please inform your manager to add you into the organisation. You are logged in using <1>{{phoneNumber}}</1>"
          values={{phoneNumber}}
          components={{1: <Bold />}}
        />
      }
    >
      <InviteCodeInput />
      <ContactSupport prefilledMessage="Hi!I am not in a team yet. Organisation that I am supposed to be in: " />
    </RequestScreen>
  );
});
