import { createStackNavigator } from '@react-navigation/stack';

import { MKContainer } from '@/components/atoms/MKContainer';
import { MKText } from '@/components/atoms/MKText';

const Stack = createStackNavigator();

const HomeScreen = () => (
  <MKContainer alignItems="center" justifyContent="center">
    <MKText text="HomeScreen" />
  </MKContainer>
);

export const MainNavigator = () => (
  <Stack.Navigator screenOptions={{ headerShown: false }}>
    <Stack.Screen name="HomeScreen" component={HomeScreen} />
  </Stack.Navigator>
);
