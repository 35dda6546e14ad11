import { createContext } from 'react'

/** Where the consultation's close leads, unless who has opened it names another route */
export const OriginRoute = createContext('My Profile Home')
