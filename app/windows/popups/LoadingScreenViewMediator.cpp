/*
 * Copies the build's pictures and their layout into the loading window and opens it right at
 * initialization.
 */
#include "app/windows/popups/LoadingScreenViewMediator.h"

#include "ui/navigation/IUINavigator.h"
#include "ui/popups/BuildSpritesConfig.h"

namespace rooftop {

void LoadingScreenViewMediator::Initialize()
{
	Window.SplashImage.Set(_pictures.LoadingScreen);
	Window.LogoImage.Set(_pictures.LogoImage);
	Window.LogoOffset.Set(_pictures.LogoOffset);
	Window.ProgressBarOffset.Set(_pictures.ProgressBarOffset);
	Window.AdditionalLogoImage.Set(_pictures.AdditionalLogoImage);
	Window.AdditionalLogoOffset.Set(_pictures.AdditionalLogoOffset);
	Window.AdditionalLogoSize.Set(_pictures.AdditionalLogoSize);
	// Comes last, so that the window already has its pictures when it is asked for.
	_navigator.Show<LoadingPopupViewModel>(true);
}

} // namespace rooftop
