/*
 * Offers a choice between joining a team and signing up a business, and sends some users on
 * without a tap. The store supplies the latest join request and whether the user is a member
 * without sections; both decide which screen comes next. Joining by tap and automatic forwarding
 * share showRequest, so they lead to the same place for the same state. Alongside, a new token
 * makes the sections load again, which can end the state of having none.
 */
import {useCallback, useEffect, useEffectEvent, useRef, useState, type ComponentType, type ReactNode} from 'react';
import {Trans, useTranslation} from 'react-i18next';
import {ScrollView, StyleSheet} from 'react-native';
import {useSafeAreaInsets} from 'react-native-safe-area-context';
import {useDispatch} from 'react-redux';
import {FadeIn} from '@/common/FadeIn';
import {useOnFocus} from '@/common/hooks/focusEvents';
import {useNavigate} from '@/common/hooks/navigation';
import {useDelayState} from '@/common/hooks/useDelayState';
import {useLoadWhenShown} from '@/common/hooks/useLoadWhenShown';
import {useTypedSelector} from '@/common/hooks/useTypedSelector';
import type {PictureProps} from '@/common/pictures/drawing';
import {Welcome} from '@/common/pictures/Welcome';
import {ContactSupport} from '@/common/support/ContactSupport';
import {Text} from '@/common/Text';
import {TextLink} from '@/common/TextLink';
import {theme} from '@/common/theme';
import {Touchable} from '@/common/Touchable';
import {Typography} from '@/common/Typography';
import {phoneNumberDisplay} from '@/core/texts';
import {SIGNUP_URL} from '@/core/webPages';
import {JoinOrgRequestStatus} from '@/model/joinOrgRequest';
import {openAddress} from '@/platform/links';
import {showModalAction} from '@/store/app/modalActions';
import {ModalTypes} from '@/store/app/modalTypes';
import {sltCurrOrgId, sltCurrUserPhoneNumber, sltTokenData} from '@/store/auth/selectors';
import {NoOrgRoutes} from '@/store/navigation/routes';
import {fetchOwnJoinOrgRequest, tappedSetUpANewBusiness} from '@/store/onboarding/actions';
import {recordJoinStep} from '@/store/onboarding/noOrgEpics';
import {sltAreJoinOrgRequestsKnown, sltLastestJoinOrgRequest} from '@/store/onboarding/selectors';
import {getUserSectionsAndChangeToDefaultSection} from '@/store/sections/operations';
import {sltHasFetchedSections, sltIsUserSectionless} from '@/store/sections/sectionSelectors';
import type {Dispatch} from '@/store/storeAccess';
import {TeamPicture} from '../components/TeamPicture';

/** For so many milliseconds nothing is shown, since some users only wait for a token that names their organisation. */
const GRACE = 2000;

/** Lets users who are in no organisation join one, or set up their own. */
export const NoOrgBase = () => {
  const {t} = useTranslation();
  const dispatch = useDispatch<Dispatch>();
  const navigate = useNavigate();
  // The stack gives this screen no header, so the screen adds the safe area insets to its own
  // padding. Without them the greeting could lie under the status bar and the last entry under the
  // home indicator.
  const {top, bottom} = useSafeAreaInsets();
  const isShown = useDelayState(GRACE);
  const phoneNumber = phoneNumberDisplay(useTypedSelector(sltCurrUserPhoneNumber) ?? '');
  // Undefined as long as no request is in the store. showRequest treats that like a status it has
  // no screen for.
  const status = useTypedSelector(sltLastestJoinOrgRequest)?.status;
  // True for a member whose sections have been fetched and turned out to be none. Without the
  // check for the fetch, a member whose sections are still on their way could be taken for
  // sectionless and forwarded.
  const isSectionless = useTypedSelector(
    state => Boolean(sltCurrOrgId(state)) && sltHasFetchedSections(state) && sltIsUserSectionless(state),
  );
  useNewSections();
  // useCallback keeps the same function from render to render, as dispatch does not change. An
  // inline function would be a new one for the hook at every render.
  useLoadWhenShown(useCallback(() => dispatch(fetchOwnJoinOrgRequest.request()), [dispatch]));

  // PENDING leads to the sent screen and REJECTED to the rejected one. Anything else, including no
  // request at all, leads to the screen with the invite code, which reads isSectionless to choose
  // its title and the behaviour of the back key.
  const showRequest = () => {
    if (status === JoinOrgRequestStatus.PENDING) navigate(NoOrgRoutes.JOIN_ORG_REQUEST_SENT);
    else if (status === JoinOrgRequestStatus.REJECTED) navigate(NoOrgRoutes.JOIN_ORG_REQUEST_REJECTED);
    else navigate(NoOrgRoutes.NO_ORG_AND_SECTION, {isSectionless});
  };
  useForwarding(isSectionless, showRequest);
  // The step is recorded with the status at the moment of the tap, before the screen changes.
  // Forwarding calls showRequest directly, so it is not recorded as a click.
  const join = () => {
    dispatch(recordJoinStep('NoOrgBase', 'Click Join An Existing Team', {status}));
    showRequest();
  };
  // The tap is announced before the web page opens. The promise is dropped with void, as nothing
  // here waits for the page.
  const setUp = () => {
    dispatch(tappedSetUpANewBusiness());
    void openAddress(SIGNUP_URL);
  };

  // This return has to stay below all the hooks: React needs the same hooks in the same order at
  // every render. It also means that forwarding can already happen while the screen is still
  // blank.
  if (!isShown) return null;
  return (
    <FadeIn style={styles.screen}>
      <ScrollView
        contentContainerStyle={[
          styles.content,
          {paddingTop: top + theme.spacing.medium, paddingBottom: bottom + theme.spacing.medium},
        ]}
      >
        <Text style={styles.bold}>{t('Hello,')}</Text>
        <Text>
          <Trans
            t={t}
            i18nKey="You are logged in using <2>{{phoneNumber}}</2>"
            values={{phoneNumber}}
            components={{2: <Text style={styles.bold} />}}
          />
        </Text>
        <Typography.Subheader role="heading" color={theme.color.navy}>
          {t("Let's get you set up!")}
        </Typography.Subheader>
        <WayOn title={t('Join an existing team')} picture={TeamPicture} onPress={join}>
          {t('Are you an existing employee?')}
          {'\n'}
          {t('Join your team now!')}
        </WayOn>
        <WayOn title={t('Set up a new business')} picture={Welcome} onPress={setUp}>
          {t('Do you own or manage a business?')}
        </WayOn>
        <TextLink text={t('Logout')} onPress={() => dispatch(showModalAction(ModalTypes.LOGOUT_MODAL))} />
        <ContactSupport />
      </ScrollView>
    </FadeIn>
  );
};

/**
 * Members of an organisation who are in none of its sections go on at once, to their waiting request or to the screen
 * where they can make one. Whoever comes back from there stays.
 */
const useForwarding = (isSectionless: boolean, showRequest: () => void) => {
  const areRequestsKnown = useTypedSelector(sltAreJoinOrgRequestsKnown);
  // Works as a latch: once the requests have been known, it stays true for the life of the screen.
  // If areRequestsKnown fell back to false during a later fetch and rose again, the effect below
  // would not see a change and would not navigate a second time.
  const [wereKnown, setWereKnown] = useState(areRequestsKnown);
  // Setting state while rendering is allowed for a component's own state, and React renders again
  // at once. The check of wereKnown ends this after one round; without it the renders would loop.
  if (areRequestsKnown && !wereKnown) setWereKnown(true);
  // a stack that is still being built would ignore the call to navigate
  const [isBuilt, setIsBuilt] = useState(false);
  // Coming back to the screen sets true again, which changes nothing, so the effect does not run
  // anew. This is what lets a returning user stay.
  useOnFocus(() => setIsBuilt(true));
  // showRequest is a new function at every render. As an effect event it can be left out of the
  // dependencies, yet the call still uses the status of the latest render.
  const forward = useEffectEvent(showRequest);
  // Navigates when the last of the three conditions becomes true, in whatever order they do. Say
  // the screen is built and the user sectionless, but the requests are unknown: nothing happens.
  // When they arrive with one PENDING, the sent screen opens. A later change of the status alone
  // does not forward again.
  useEffect(() => {
    if (isBuilt && isSectionless && wereKnown) forward();
  }, [isBuilt, isSectionless, wereKnown]);
};

/** Loads the sections again when the user gets a new token: a manager may have added them to a section. */
const useNewSections = () => {
  const dispatch = useDispatch<Dispatch>();
  const isMember = useTypedSelector(state => Boolean(sltCurrOrgId(state)));
  const token = useTypedSelector(sltTokenData);
  // Starts with the token found on mounting, so the first run of the effect loads nothing.
  const known = useRef(token);
  useEffect(() => {
    // The effect also runs when isMember changes. The comparison stops it there unless the token
    // is a different one from the last seen.
    if (known.current === token) return;
    known.current = token;
    if (isMember) void dispatch(getUserSectionsAndChangeToDefaultSection());
  }, [dispatch, isMember, token]);
};

/**
 * The picture is passed as a component rather than as an element, so that the card can set its
 * size.
 */
interface WayOnProps {
  title: string;
  picture: ComponentType<PictureProps>;
  onPress: () => void;
  children: ReactNode;
}

/**
 * The property is renamed to Picture because JSX takes a tag in lower case for a built-in element
 * instead of a variable.
 */
const WayOn = ({title, picture: Picture, onPress, children}: WayOnProps) => (
  <Touchable accessibilityLabel={title} onPress={onPress} style={styles.card}>
    <Picture size={170} />
    <Typography.LabelL color={theme.color.navy} style={styles.lines}>
      {title}
    </Typography.LabelL>
    <Typography.BodyS style={styles.lines}>{children}</Typography.BodyS>
  </Touchable>
);

const {color, fontFamily, spacing} = theme;
/**
 * With flexGrow the content fills the screen when it is short, and can still grow beyond it and
 * scroll.
 */
const styles = StyleSheet.create({
  screen: {flex: 1},
  content: {flexGrow: 1, alignItems: 'stretch', gap: spacing.small, paddingHorizontal: spacing.medium},
  bold: {fontFamily: fontFamily.bold},
  card: {
    alignItems: 'center',
    gap: spacing.tiny,
    padding: spacing.small,
    borderWidth: 1,
    borderRadius: 10,
    borderColor: color.gray4,
    backgroundColor: color.white,
    boxShadow: '0 1px 5px rgba(0,0,0,0.12)',
  },
  lines: {textAlign: 'center'},
});
