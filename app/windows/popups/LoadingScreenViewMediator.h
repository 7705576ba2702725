#pragma once

#include "app/windows/WindowMediator.h"
#include "base/container/Hooks.h"
#include "ui/popups/LoadingPopupViewModel.h"

namespace rooftop {

class IUINavigator;
struct BuildSpritesConfig;

// The first window of all. The way from here to the battle screen brings up all that belongs to play.
class LoadingScreenViewMediator final : public WindowMediator<LoadingPopupViewModel>, public IInitialize
{
public:
	LoadingScreenViewMediator(IWindowModelsFactory& windows, IViewNavigationTrackingService& tracking,
		IUINavigator& navigator, const BuildSpritesConfig& pictures)
		: WindowMediator("LoadingScreenViewMediator"_window, windows, tracking), _navigator(navigator), _pictures(pictures) {}

	void Initialize() override;

private:
	IUINavigator& _navigator;
	const BuildSpritesConfig& _pictures;
};

} // namespace rooftop
