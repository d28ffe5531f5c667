import { NavigationContainer } from '@react-navigation/native';
import { createStackNavigator } from '@react-navigation/stack';
import { registerRootComponent } from 'expo';
import { Text, View } from 'react-native';
import { Provider, useSelector } from 'react-redux';
import { legacy_createStore } from 'redux';

// What `npm run measure` compares the app with: a page that is as fast as the machine and the toolkits let it be.

const rows = Array.from({ length: 100 }, (_, row) => `${row}`);
const store = legacy_createStore(() => ({ rows }));
const Stack = createStackNavigator();

function Rows() {
  return (
    <View>
      {useSelector((state: { rows: string[] }) => state.rows).map((row) => (
        <Text key={row}>{row}</Text>
      ))}
    </View>
  );
}

registerRootComponent(() => (
  <Provider store={store}>
    <NavigationContainer>
      <Stack.Navigator>
        <Stack.Screen name="Rows" component={Rows} />
      </Stack.Navigator>
    </NavigationContainer>
  </Provider>
));
