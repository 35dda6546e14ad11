import { Fragment } from 'react'

/** Draws what it holds above every screen. In a browser all screens lie in one layer anyway. */
export const AboveModals = Fragment
