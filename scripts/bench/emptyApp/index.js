import { NavigationContainer } from '@react-navigation/native';
import { createBottomTabNavigator } from '@react-navigation/bottom-tabs';
import { createStackNavigator } from '@react-navigation/stack';
import { QueryClient, QueryClientProvider } from '@tanstack/react-query';
import registerRootComponent from 'expo/build/launch/registerRootComponent';
import { Text } from 'react-native';
import { SafeAreaProvider } from 'react-native-safe-area-context';
import { Provider } from 'react-redux';
import { applyMiddleware, legacy_createStore as createStore } from 'redux';
import { thunk } from 'redux-thunk';

/** The libraries that every screen of the shop stands on, around one line of text. */
const store = createStore((state = {}) => state, undefined, applyMiddleware(thunk));

const Stack = createStackNavigator();
const Tabs = createBottomTabNavigator();
const queryClient = new QueryClient();

const Screen = () => <Text>Ready</Text>;

const Home = () => (
  <Tabs.Navigator screenOptions={{ headerShown: false }}>
    <Tabs.Screen name="Home" component={Screen} />
  </Tabs.Navigator>
);

const Root = () => (
  <SafeAreaProvider>
    <Provider store={store}>
      <QueryClientProvider client={queryClient}>
        <NavigationContainer>
          <Stack.Navigator screenOptions={{ headerShown: false }}>
            <Stack.Screen name="Tabs" component={Home} />
          </Stack.Navigator>
        </NavigationContainer>
      </QueryClientProvider>
    </Provider>
  </SafeAreaProvider>
);

registerRootComponent(Root);
