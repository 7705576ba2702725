#pragma once

#include "app/windows/PausingWindowMediator.h"
#include "ui/shop/AdsPopupViewModel.h"

namespace rooftop {

class IAdsService;
class IAnalytics;
class IGameFeaturesConfiguration;
class IGameSettingsConfiguration;

// Shows a rectangle ad where no full-screen one was ready. The player can close it after a while, also if that ad fails.
class AdsPopupViewMediator final : public PausingWindowMediator<AdsPopupViewModel>
{
public:
	AdsPopupViewMediator(IWindowModelsFactory& windows, IPauseService& pause, IAdsService& ads, IAnalytics& analytics,
		const IGameSettingsConfiguration& settings, const IGameFeaturesConfiguration& features)
		: PausingWindowMediator(windows, pause), _ads(ads), _analytics(analytics), _settings(settings),
		  _features(features) {}

protected:
	bool CanShow() override;
	void OnShow() override;
	void OnHide() override;

private:
	Flow<> ShowCloseButton();

	IAdsService& _ads;
	IAnalytics& _analytics;
	const IGameSettingsConfiguration& _settings;
	const IGameFeaturesConfiguration& _features;
};

} // namespace rooftop
