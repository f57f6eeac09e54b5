import type {Resource} from '../resource';

/** What the app asks for once somebody has signed in, and nobody changes. */
export const startUp: Resource = {
  'GET /v2/special-rate-dates': () => ({
    weekends: [{id: 'sunday', day: 'Sun', SectionWeekends: [{sectionId: 'orchard'}]}],
    events: [],
  }),
};
