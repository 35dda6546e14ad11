import { getConfigurations } from '@qv/services/configuration/configurationStore'

/** Whether the live insights are offered here. */
export const hasInsights = () => Boolean(getConfigurations().PELTO_ENABLE_VANTIC_INSIGHTS)
