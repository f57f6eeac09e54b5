import {changeCurrentSection, fetchSections} from '@/store/sections/actions';
import {openApp} from '@/testing/openApp';
import {refusal, until} from '@/testing/service';
import {WeekView} from './WeekView';

test('what the week lacks is loaded again by itself', async () => {
  const app = openApp({as: 'manager', answers: {'GET /dayOffs': refusal(500)}});
  const orchard = {id: 'orchard', organisationId: 'kopi', name: 'Orchard', attendanceMethod: 'SCHEDULE' as const};
  app.dispatch(fetchSections.success({Sections: {orchard}}));
  app.dispatch(changeCurrentSection('orchard'));
  app.openScreen(WeekView);
  await until(() => app.sent('GET /dayOffs').length > 1);
});
