import { fireEvent, screen } from '@testing-library/react-native';
import { Text } from 'react-native';
import { TestIDs } from '#/base/TestIDs';
import { NavigationState } from '#/navigation/NavigationState';
import { NavigationWrapper } from '#/navigation/NavigationWrapper';
import { setupTestApp } from '#/testing/setupTestApp';
import { BackButton } from './BackButton';
import { VideoPlayerThumbnail } from './VideoPlayerThumbnail';

test('the thumbnail has a close button unless showCloseButton is false', () => {
  const onBackPress = jest.fn();
  const render = (showCloseButton?: boolean) =>
    setupTestApp().render(
      <VideoPlayerThumbnail
        height={90}
        onBackPress={onBackPress}
        showCloseButton={showCloseButton}
        width={160}
      >
        <Text>Over</Text>
      </VideoPlayerThumbnail>,
    );
  render();
  fireEvent.press(screen.getByTestId(TestIDs.CLOSE));
  expect(onBackPress).toHaveBeenCalledTimes(1);
  render(false);
  expect(screen.queryByTestId(TestIDs.CLOSE)).toBeNull();
  expect(screen.getByText('Over')).toBeTruthy();
});

test('a back button without onPress pops the screen', () => {
  jest.spyOn(NavigationState, 'componentId', 'get').mockReturnValue('here');
  const pop = jest.spyOn(NavigationWrapper, 'pop').mockImplementation(() => {});
  setupTestApp().render(<BackButton icon="ArrowLeft" />);
  fireEvent.press(screen.getByRole('button'));
  expect(pop).toHaveBeenCalledWith('here');
});
