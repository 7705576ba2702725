/*
 * Declares the mediator that stands between the settings popup and the game's services. Initialize
 * prepares the model once, OnShow connects the controls at each showing, and the private methods
 * each take one group of them.
 */
#pragma once

#include "app/windows/PausingWindowMediator.h"
#include "metagame/rules/game/INeedInitialize.h"
#include "ui/popups/SettingsPopupViewModel.h"

namespace rooftop {

// Declarations are enough here, since the class holds only references to these types.
class IDevelopmentSettings;
class IDynamicQualityCheatOption;
class IGameFeaturesConfiguration;
class IMissionRestartService;
class IMusicManager;
class IPerformanceService;
class ISoundsManager;
class IUINavigator;
struct ServiceData;

// What is heard and felt, how the game looks, and a way to begin the mission again.
class SettingsPopupViewMediator final : public PausingWindowMediator<SettingsPopupViewModel>, public INeedInitialize
{
public:
	SettingsPopupViewMediator(IWindowModelsFactory& windows, IViewNavigationTrackingService& tracking, IPauseService& pause,
		IUINavigator& navigator, IMissionRestartService& missionRestart, IMusicManager& music, ISoundsManager& sounds,
		IPerformanceService& performance, IDynamicQualityCheatOption& dynamicQuality, IDevelopmentSettings& tuning,
		const IGameFeaturesConfiguration& features, const ServiceData& addresses);

	// Has to come before the first showing, which relies on the quality flag set here.
	void Initialize() override;

protected:
	void OnShow() override;

private:
	// Defined in the source file, so it can be used only there.
	template<class Get, class Set>
	void Switch(SettingsToggleViewModel& toggle, Get isEnabled, Set setEnabled);
	void HearSwitches();
	void HearLinks();
	void HearQuality();
	void RestartMission();

	// None of these is owned; they all have to outlive the mediator.
	IUINavigator& _navigator;
	IMissionRestartService& _missionRestart;
	IMusicManager& _music;
	ISoundsManager& _sounds;
	IPerformanceService& _performance;
	IDynamicQualityCheatOption& _dynamicQuality;
	IDevelopmentSettings& _tuning;
	const IGameFeaturesConfiguration& _features;
	const ServiceData& _addresses;
};

} // namespace rooftop
