// An app that does nothing but load what Pelto is built on: the yardstick for its start.
import { ApolloClient, HttpLink, InMemoryCache } from '@apollo/client'
import { ApolloProvider } from '@apollo/client/react'
import { NavigationContainer } from '@react-navigation/native'
import { createNativeStackNavigator } from '@react-navigation/native-stack'
import { registerRootComponent } from 'expo'
import { Text } from 'react-native'
import Animated from 'react-native-reanimated'

const Stack = createNativeStackNavigator()
/**
 * The client is only created and handed to the provider. No component here asks for data, so the
 * link's address is not requested.
 */
const client = new ApolloClient({ cache: new InMemoryCache(), link: new HttpLink({ uri: '/' }) })

/**
 * measure.ts stops the clock at the first element whose test identifier begins with `first-page`,
 * so the two must agree. The animated view has Reanimated take part in the first drawing.
 */
const Word = () => (
  <Animated.View>
    <Text testID="first-page">Hello</Text>
  </Animated.View>
)

registerRootComponent(() => (
  <ApolloProvider client={client}>
    <NavigationContainer>
      <Stack.Navigator screenOptions={{ headerShown: false }}>
        <Stack.Screen name="Word" component={Word} />
      </Stack.Navigator>
    </NavigationContainer>
  </ApolloProvider>
))
