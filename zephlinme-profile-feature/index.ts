export { CircularProgress } from '@qv/common-consultation/CircularProgress'
