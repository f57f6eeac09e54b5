import {openWorld} from './world';

const world = openWorld();

test('a manager posts a picture; a colleague finds it on her day, likes it and comments on it', async () => {
  await world.tell('PATCH', '/demo/users/u2', {orgId: 'matcha-stand'});
  const [author, reader] = [await world.open(), await world.open()];
  await world.signIn(author, 41);
  await author.getByText('DAILY', {exact: true}).click();
  await author.getByText('Recent Wall Posts').click();
  await author.getByText('Create Post').click();
  await author.getByRole('button', {name: 'Upload'}).click();
  await author.getByText('Choose from Library').click();
  await author.getByLabel('Photo 1').waitFor();
  await author.getByLabel('Message').fill('The new cups are here');
  await author.getByRole('button', {name: 'Select Section'}).click();
  await author.getByRole('radio', {name: 'Ginza'}).click();
  // the post arrives, but its answer is lost
  await world.tell('POST', '/demo/answer', {method: 'POST', path: '/wall/posts', drop: 'after'});
  await author.getByRole('button', {name: 'Post', exact: true}).click();
  await author.getByText('Post was created successfully').waitFor();

  await world.signIn(reader, 2);
  await reader.getByText('The new cups are here').click(); // the only one
  await reader.getByLabel('Photo 1').last().waitFor();
  await reader.getByRole('button', {name: 'Like: 0'}).last().click();
  await reader.getByRole('button', {name: 'Like: 1'}).last().waitFor();
  const comment = reader.getByLabel('Leave a comment');
  await comment.fill('Lovely!');
  await reader.getByRole('button', {name: 'Send'}).click();
  await reader.getByText('a few seconds ago').waitFor();
  expect(await comment.inputValue()).toBe('');

  await author.getByRole('button', {name: 'Comments: 0'}).first().click();
  await author.getByText('Lovely!').waitFor();
  await author.getByRole('button', {name: 'More'}).last().click();
  await author.getByText('Delete post').click();
  await author.getByRole('button', {name: 'Delete', exact: true}).click();
  await author.getByText('Post deleted successfully').waitFor();
  expect(await author.getByText('The new cups are here').count()).toBe(0);
});
