/** Starts the phone's gesture system, which the navigation stands on. It has to come before the app's own code. */
import 'react-native-gesture-handler';
