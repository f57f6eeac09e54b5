import type {TFunction} from 'i18next';
import {useState, type ReactNode} from 'react';
import {avatarSpecimens} from '../avatars/avatarSpecimens';
import {BaseAvatar} from '../avatars/BaseAvatar';
import {BUTTON_COLORS, Button} from '../buttons/Button';
import {IconButton} from '../buttons/IconButton';
import {ButtonStatus, RoundedButton} from '../buttons/RoundedButton';
import {CustomIcon} from '../CustomIcon';
import {Divider} from '../Divider';
import {DividerVert} from '../DividerVert';
import {fileSpecimens} from '../files/fileSpecimens';
import {FlexStack} from '../FlexStack';
import {CheckBox} from '../forms/CheckBox';
import {FormInput, TYPES} from '../forms/FormInput';
import {formSpecimens} from '../forms/formSpecimens';
import {TextInput} from '../forms/TextInput';
import {headerSpecimens} from '../header/headerSpecimens';
import {HeaderTextButton} from '../header/HeaderTextButton';
import {BadgeComponent} from '../info/BadgeComponent';
import {infoSpecimens} from '../info/infoSpecimens';
import {labelSpecimens} from '../labels/labelSpecimens';
import {modalSpecimens} from '../modals/modalSpecimens';
import {pickerSpecimens} from '../pickers/pickerSpecimens';
import {EmailSent} from '../pictures/EmailSent';
import {EmailUnknown} from '../pictures/EmailUnknown';
import {Logo} from '../pictures/Logo';
import {Welcome} from '../pictures/Welcome';
import {EMPTY_IMAGES, EmptyState} from '../placeholders/EmptyState';
import {FullPageLoader, LoaderDescription, LoaderTitle} from '../placeholders/FullPageLoader';
import {Spinner} from '../placeholders/Spinner';
import {Text} from '../Text';
import {tourSpecimens} from '../tour/tourSpecimens';
import {Typography} from '../Typography';

/** Keeps the value of a control that doesn't do so itself. */
const Kept = <Value,>({
  first,
  children,
}: {
  first: Value;
  children: (value: Value, set: (value: Value) => void) => ReactNode;
}) => children(...useState(first));

/**
 * The states of each component, drawn below one another. Where the length of a text matters, it is one of the app's.
 * Add an entry for each new component.
 */
export const kitSpecimens: Record<string, (page: {t: TFunction}) => ReactNode> = {
  Pictures: () => (
    <>
      <Logo />
      <Welcome />
      <EmailSent />
      <EmailUnknown />
    </>
  ),
  Typography: ({t}) => {
    const {Variant: _, ...styles} = Typography;
    return Object.entries(styles).map(([name, Styled]) => (
      <Styled key={name}>{t('Copy shifts to another week')}</Styled>
    ));
  },
  Text: () => (
    <Text style={{fontSize: 16}}>
      One line with <Text style={{fontFamily: 'Montserrat-Bold'}}>a bold part</Text>
      <DividerVert />
      and another
    </Text>
  ),
  RoundedButton: ({t}) => (
    <>
      {Object.values(ButtonStatus).map(status => (
        <RoundedButton key={status} status={status} text={status} />
      ))}
      <RoundedButton disabled text={t('Cancel')} />
      <RoundedButton long text={t('Add Shift')} iconProps={{name: 'plus'}} />
      <RoundedButton autoLength text={t('Select Staff to Assign')} />
      <RoundedButton text={t('Copy shifts to another week')} />
    </>
  ),
  Button: ({t}) => (
    <>
      {Object.values(BUTTON_COLORS).map(color => (
        <FlexStack key={color} gap={8} style={{flexWrap: 'wrap'}}>
          <Button text={color} color={color} size="MEDIUM" iconLeft="check" />
          <Button text={color} color={color} size="MEDIUM" type="SECONDARY" iconRight="chevron-right" />
        </FlexStack>
      ))}
      <Button text={t('Save')} size="SMALL" disabled iconLeft="x" />
      <FlexStack>
        <Button text={t('Copy shifts to another week')} size="FULL" />
        <Button text={t('Cancel')} size="FULL" type="SECONDARY" />
      </FlexStack>
    </>
  ),
  Icons: () => (
    <FlexStack gap={8}>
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
  FormInput: ({t}) => (
    <>
      <Kept first="Hui Min">
        {(value, set) => <FormInput label={t('First Name')} value={value} onChangeText={set} />}
      </Kept>
      <FormInput label={t('Phone Number')} value="+65 8100 0001" editable={false} dataType={TYPES.PHONE_NUMBER} />
      <TextInput placeholder={t('Enter Number')} accessibilityLabel={t('Phone Number')} />
    </>
  ),
  CheckBox: ({t}) => (
    <>
      <Kept first={true}>
        {(checked, set) => <CheckBox checked={checked} onPress={set} label={t('Copy shifts to another week')} />}
      </Kept>
      <CheckBox checked={false} label={t('Available all day')} />
      <CheckBox checked disabled label={t('Available all day')} />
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
      <BadgeComponent label="Support" />
      <Divider />
    </>
  ),
  ...modalSpecimens,
  Loading: () => (
    <>
      <Spinner />
      <FullPageLoader gap={8}>
        <LoaderTitle>Preparing your day</LoaderTitle>
        <LoaderDescription>This takes a moment when the connection is slow.</LoaderDescription>
      </FullPageLoader>
    </>
  ),
  EmptyState: ({t}) =>
    Object.values(EMPTY_IMAGES).map((source, index) => (
      <EmptyState
        key={index}
        title={t('No published shifts')}
        subtitle={t('Please wait for your manager to publish the new week of shifts')}
        source={source}
        showButton={index === 0}
        buttonText={t('Add Shift')}
      />
    )),
  ...headerSpecimens,
  ...formSpecimens,
  ...labelSpecimens,
  ...avatarSpecimens,
  ...fileSpecimens,
  ...pickerSpecimens,
  ...infoSpecimens,
  ...tourSpecimens,
};
