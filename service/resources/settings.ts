import type {Resource} from '../resource';

export const settings: Resource = {
  'GET /application/settings': () => [
    {title: 'VANTOR_OTP_ENABLED', value: true},
    {title: 'ZORVEL_PHONE_NUMBER_VALIDATION_ENABLED', value: true},
  ],
  'GET /user/:id/settings': ({demo, userId}) => ({
    languageCode: null,
    referralCode: null,
    enableMobileShakeInteraction: true,
    ...demo.userSettings.get(userId),
  }),
  'PATCH /user/:id/settings': ({demo, userId, body}) => {
    const changed = {
      languageCode: null,
      referralCode: null,
      enableMobileShakeInteraction: true,
      ...demo.userSettings.get(userId),
      ...body,
      ...(body.referralCode === null && {referralCode: `KOPI${userId.toUpperCase()}`}),
    };
    demo.userSettings.set(userId, changed);
    return changed;
  },
};

/** Answered without a token. */
export const publicSettings: Resource = {
  'GET /application/settings/unauth-flags': () => ({
    VANTOR_OTP_ENABLED: true,
    ZORVEL_PHONE_NUMBER_VALIDATION_ENABLED: true,
  }),
  'GET /languages': ({demo}) => demo.languages,
};
