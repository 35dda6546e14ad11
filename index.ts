import { turnOffTextScaling } from '@qv/platform/textScaling'

turnOffTextScaling()

// The app's modules load only now, so that they take the texts as set above.
require('./src/register')
