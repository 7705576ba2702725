#pragma once

#include "app/windows/PausingWindowMediator.h"
#include "metagame/rules/game/INeedInitialize.h"
#include "ui/popups/SettingsPopupViewModel.h"

namespace rooftop {

class IAppBuildInfoProvider;
class IDevelopmentSettings;
class IGameConfigVersionProvider;
class IGameFeaturesConfiguration;
class IGameStateStorage;
class ILanguageSettingsConfiguration;
class IMissionRestartService;
class IMusicManager;
class IPerformanceService;
class ISoundsManager;
class IUINavigator;
struct ServiceData;

// What is heard and felt, how the game looks and in which language, who plays which version, and a way to begin the mission
// again.
class SettingsPopupViewMediator final : public PausingWindowMediator<SettingsPopupViewModel>, public INeedInitialize
{
public:
	SettingsPopupViewMediator(IWindowModelsFactory& windows, IViewNavigationTrackingService& tracking, IPauseService& pause,
		IUINavigator& navigator, IMissionRestartService& missionRestart, IMusicManager& music, ISoundsManager& sounds,
		IPerformanceService& performance, IDevelopmentSettings& tuning, const ILanguageSettingsConfiguration& languages,
		const IGameFeaturesConfiguration& features, IGameStateStorage& game, IGameConfigVersionProvider& configuration,
		const IAppBuildInfoProvider& build, const ServiceData& addresses);

	// The player's language holds from here on.
	void Initialize() override;

protected:
	void OnShow() override;

private:
	void ListLanguages();

	template<class Get, class Set>
	void Switch(SettingsToggleViewModel& toggle, Get isEnabled, Set setEnabled);
	void HearSwitches();
	void HearLinks();
	void HearLanguages();
	void HearQuality();
	void RestartMission();

	IUINavigator& _navigator;
	IMissionRestartService& _missionRestart;
	IMusicManager& _music;
	ISoundsManager& _sounds;
	IPerformanceService& _performance;
	IDevelopmentSettings& _tuning;
	const ILanguageSettingsConfiguration& _languages;
	const IGameFeaturesConfiguration& _features;
	IGameStateStorage& _game;
	IGameConfigVersionProvider& _configuration;
	const IAppBuildInfoProvider& _build;
	const ServiceData& _addresses;
};

} // namespace rooftop
