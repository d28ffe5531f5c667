import { fireEvent, render, screen } from '@testing-library/react-native';
import { Text } from 'react-native';
import { DimPressArea } from './DimPressArea';
import { useRowGuard } from './useRowGuard';

function Row({ buyer, onPress }: { buyer: string; onPress: (buyer: string) => void }) {
  return (
    <DimPressArea {...useRowGuard(buyer)} onPress={() => onPress(buyer)}>
      <Text>选择</Text>
    </DimPressArea>
  );
}

test('a row that was written anew under the finger takes the next press', () => {
  const onPress = jest.fn();
  const row = (buyer: string) => <Row buyer={buyer} onPress={onPress} />;
  const { rerender } = render(row('王建军'));
  fireEvent(screen.getByText('选择'), 'pressIn');
  rerender(row('程凤兰'));
  fireEvent.press(screen.getByText('选择'));
  expect(onPress).not.toHaveBeenCalled();
  fireEvent(screen.getByText('选择'), 'pressIn');
  fireEvent.press(screen.getByText('选择'));
  expect(onPress.mock.calls).toEqual([['程凤兰']]);
});
