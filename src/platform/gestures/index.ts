/** Starts the gesture library, which the navigation needs. It must be imported before the app's own code. */
import 'react-native-gesture-handler';
