import {useState} from 'react';
import {useTranslation} from 'react-i18next';
import {FlatList, StyleSheet, View, type StyleProp, type ViewStyle} from 'react-native';
import {LoadingImage} from '@/common/files/LoadingImage';
import {MultiImageViewer} from '@/common/files/MultiImageViewer';
import {theme} from '@/common/theme';
import {Touchable} from '@/common/Touchable';

/** The pictures of a post. One fills the width, two stand side by side, more can be scrolled. A press opens one. */
export const PostPictures = ({imageLinks}: {imageLinks: readonly string[]}) => {
  const {t} = useTranslation();
  const [opened, setOpened] = useState<number>();
  const picture = (link: string, index: number, style: StyleProp<ViewStyle>) => (
    <Touchable
      key={index}
      accessibilityLabel={`${t('Photo')} ${index + 1}`}
      onPress={() => setOpened(index)}
      style={style}
    >
      <LoadingImage uri={link} style={styles.picture} />
    </Touchable>
  );
  return (
    <>
      {imageLinks.length > 2 ? (
        <FlatList
          horizontal
          showsHorizontalScrollIndicator={false}
          data={imageLinks}
          keyExtractor={(_link, index) => String(index)}
          renderItem={({item, index}) => picture(item, index, styles.small)}
          style={styles.reel}
          contentContainerStyle={[styles.strip, styles.inset]}
        />
      ) : (
        <View style={styles.strip}>
          {imageLinks.map((link, index) =>
            picture(link, index, [styles.wide, {aspectRatio: imageLinks.length === 1 ? 2 : 1}]),
          )}
        </View>
      )}
      {opened !== undefined && (
        <MultiImageViewer
          isVisible
          imageUrls={imageLinks.map(url => ({url}))}
          initialIndex={opened}
          onClose={() => setOpened(undefined)}
        />
      )}
    </>
  );
};

const styles = StyleSheet.create({
  strip: {flexDirection: 'row', gap: theme.spacing.tiny},
  // runs to the edges of the screen, where a part of the next picture shows that there are more
  reel: {marginHorizontal: -theme.spacing.small},
  inset: {paddingHorizontal: theme.spacing.small},
  picture: {width: '100%', height: '100%', borderRadius: 6, backgroundColor: theme.color.gray5},
  wide: {flex: 1},
  small: {width: 160, height: 160},
});
