/*
 * Gives the same Chilean lists whatever region has been chosen.
 */
import chile from './cl.json'
import { named, type PlaceLists } from './placeLists'

const lists = { region: chile.regions, district: named(chile.districts) }

export const chileanPlaces: PlaceLists = () => lists
