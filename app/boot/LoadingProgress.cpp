/*
 * Fetches the loading popup from the window provider and hands the progress to its update command.
 */
#include "app/boot/LoadingProgress.h"

#include "ui/navigation/IWindowProvider.h"
#include "ui/popups/LoadingPopupViewModel.h"

namespace rooftop {

void ShowLoadingProgress(IWindowProvider& windowProvider, float progress)
{
	windowProvider.GetPopup<LoadingPopupViewModel>(true)->UpdateProgress.Execute(progress, 0, 0);
}

} // namespace rooftop
