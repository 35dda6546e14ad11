import { useSharedText } from '@qv/services/cms/useSharedText'

export type DeletedTexts = ReturnType<typeof useDeletedTexts>

/** For a change of something that was deleted on another phone: it is saved anew only if asked for. */
export const useDeletedTexts = () => ({
  title: useSharedText('deletedElsewhereTitle', 'Deleted on another device'),
  message: useSharedText(
    'deletedElsewhereMessage',
    'This was deleted while you were changing it. Do you want to save it again, with your changes?',
  ),
  okText: useSharedText('deletedElsewhereLeave', 'Don’t save'),
  retryText: useSharedText('deletedElsewhereSave', 'Save again'),
})
