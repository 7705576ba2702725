#pragma once

#include "app/windows/WindowMediator.h"
#include "metagame/rules/game/INeedInitialize.h"
#include "studio/time/IPauseService.h"
#include "ui/popups/FadePopupViewModel.h"

namespace rooftop {

class IGameFeaturesConfiguration;

// Scenes change behind it. Everybody who asks for it while it fades in is called when the screen is covered.
class FadePopupViewMediator final : public WindowMediator<FadePopupViewModel>, public INeedInitialize
{
public:
	FadePopupViewMediator(IWindowModelsFactory& windows, IViewNavigationTrackingService& tracking,
		const IGameFeaturesConfiguration& features, IPauseService& pause)
		: WindowMediator("FadePopupViewMediator"_window, windows, tracking), _features(features), _pause(pause) {}

	void Initialize() override;

protected:
	void OnShow() override { _pause.SetScreenCovered(true); }
	void OnHide() override { _pause.SetScreenCovered(false); }
	void Answer(const CompleteAction& done) override;

private:
	const IGameFeaturesConfiguration& _features;
	IPauseService& _pause;
	std::vector<CompleteAction> _waiting;
};

} // namespace rooftop
