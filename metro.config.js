const { getDefaultConfig } = require('expo/metro-config')

const config = getDefaultConfig(__dirname)

// The app only reads and writes queries. The rest of the library (schemas, their execution and
// validation) is four fifths of it, and would come with the first page.
config.resolver.resolveRequest = (context, name, platform) =>
  context.resolveRequest(context, name === 'graphql' ? 'graphql/language' : name, platform)

module.exports = config
