import type {createStackNavigator} from '@react-navigation/stack';
import type {TFunction} from 'i18next';
import {BaseHeader} from '@/common/header';
import {WallRoutes} from '@/store/navigation/routes';
import {CreatePost} from '@/wall/screens/CreatePost';
import {PostDetails, PostDetailsHeader} from '@/wall/screens/PostDetails';
import {SelectSectionForPost} from '@/wall/screens/SelectSectionForPost';
import {WallFeed} from '@/wall/screens/WallFeed';

/** The wall, for the stack of each tab that leads there. */
export const wallScreens = (Stack: ReturnType<typeof createStackNavigator>, t: TFunction) => {
  const titled = (title: string, testID?: string) => ({
    header: () => <BaseHeader backButtonPresent title={title} testID={testID} />,
  });
  return (
    <>
      <Stack.Screen name={WallRoutes.WALL} component={WallFeed} options={titled(t('Wall'), 'OrganisationWall')} />
      <Stack.Screen
        name={WallRoutes.POST_DETAILS}
        component={PostDetails}
        options={{header: () => <PostDetailsHeader />}}
      />
      <Stack.Screen name={WallRoutes.CREATE_POST} component={CreatePost} options={titled(t('Create Post'))} />
      <Stack.Screen
        name={WallRoutes.SELECT_SECTION}
        component={SelectSectionForPost}
        options={titled(t('Select Section'))}
      />
    </>
  );
};
