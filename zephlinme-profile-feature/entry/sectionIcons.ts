import { vectorIcon } from '@qv/mobile-ui/icons/vectorIcon'

/** By the names of the sections that they stand for */
export const sectionIcons = {
  you: vectorIcon({ line: 'M8 8a4 4 0 1 1 8 0 4 4 0 1 1-8 0ZM4.5 20.25a7.5 7.5 0 0 1 15 0' }),
  photo: vectorIcon({
    line: 'M3 9a2.25 2.25 0 0 1 2.25-2.25h2.4L9 4.5h6l1.35 2.25h2.4A2.25 2.25 0 0 1 21 9v8.25a2.25 2.25 0 0 1-2.25 2.25H5.25A2.25 2.25 0 0 1 3 17.25ZM8.5 13a3.5 3.5 0 1 1 7 0 3.5 3.5 0 1 1-7 0Z',
  }),
  lifestyle: vectorIcon({
    line: 'M8 12a4 4 0 1 1 8 0 4 4 0 1 1-8 0ZM12 2.75v2M12 19.25v2M2.75 12h2M19.25 12h2M5.46 5.46l1.42 1.42M17.12 17.12l1.42 1.42M18.54 5.46l-1.42 1.42M6.88 17.12l-1.42 1.42',
  }),
  yourSkin: vectorIcon({
    line: 'M12 3.25c3.5 4.1 6 7.2 6 10.5a6 6 0 0 1-12 0c0-3.3 2.5-6.4 6-10.5ZM9 14a3 3 0 0 0 3 3',
  }),
  goal: vectorIcon({
    line: 'M3 12a9 9 0 1 1 18 0 9 9 0 1 1-18 0ZM7.5 12a4.5 4.5 0 1 1 9 0 4.5 4.5 0 1 1-9 0ZM12 12h.01',
  }),
  recommendations: vectorIcon({
    line: 'M9.5 3h5v3.5h-5ZM8.5 6.5h7a2 2 0 0 1 2 2v10.5a2 2 0 0 1-2 2h-7a2 2 0 0 1-2-2V8.5a2 2 0 0 1 2-2ZM9.25 14l2 2 3.5-4',
  }),
}
