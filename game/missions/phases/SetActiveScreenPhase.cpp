/*
 * Changes the state of windows as a step of a mission, and builds common steps of this kind. The
 * configured screens go to SetActiveScreens twice, with true during preparation and with false
 * when the phase plays, after which the phase waits for CompleteDelay. The Add functions append
 * phases with ready screen lists to a mission.
 */
#include "game/missions/phases/SetActiveScreenPhase.h"

#include "base/container/Container.h"
#include "engine/flow/Waits.h"
#include "game/missions/phases/FunctionPhase.h"

namespace rooftop {

namespace {

class SetActiveScreenPhase final : public FunctionPhase
{
public:
	SetActiveScreenPhase(const SetActiveScreenPhaseConfig& config, IWindowProvider& windows)
		: FunctionPhase(config), _config(config), _windows(windows) {}

private:
	Flow<> OnPrepare() override
	{
		SetActiveScreens(_windows, _config.Screens, true);
		co_return;
	}

	Flow<> Play() override
	{
		SetActiveScreens(_windows, _config.Screens, false);
		co_await Seconds(_config.CompleteDelay);
	}

	// The phase that makes it light again may never have come.
	void OnClear() override
	{
		// Only a phase that itself makes the fade screen visible undoes this; its other screens
		// are left as they are.
		for (const SetScreenConfig& screen : _config.Screens)
			if (screen.ScreenType == UIScreenType::FadeScreen && screen.ScreenShowType == ScreenShowType::MakeVisible)
				SetActiveScreens(_windows, FadeScreen(false));
	}

	const SetActiveScreenPhaseConfig& _config;
	IWindowProvider& _windows;
};

} // namespace

DESCRIBE_DERIVED(SetActiveScreenPhaseConfig, IPhaseConfig, CompleteDelay, Screens)

std::shared_ptr<IPhase> SetActiveScreenPhaseConfig::CreatePhase(Container& services) const
{
	return services.Create<SetActiveScreenPhase>(*this);
}

void AddMissionScreens(ScreenShowType type, PhaseConfigs& phases)
{
	AddPhase<SetActiveScreenPhaseConfig>(phases).Screens = MissionScreens(type);
}

void AddBattleScreens(bool isEnabled, PhaseConfigs& phases)
{
	using enum ScreenShowType;
	using enum UIScreenType;
	auto& screens = AddPhase<SetActiveScreenPhaseConfig>(phases).Screens;
	auto set = [&](UIScreenType screen, ScreenShowType enabled, ScreenShowType disabled) {
		// The flag picks one of the two types: for InputPopup, true gives ShowAndMakeVisible and
		// false gives HideAndMakeInvisible.
		screens.Add({isEnabled ? enabled : disabled, false, true, screen});
	};
	set(BattleScreen, ShowAndMakeVisible, MakeInvisible);
	set(IndicatorsPopup, MakeVisible, MakeInvisible);
	set(LootBoxPopup, MakeVisible, MakeInvisible);
	set(InputPopup, ShowAndMakeVisible, HideAndMakeInvisible);
	set(HealthBarSetPopup, ShowAndMakeVisible, MakeInvisible);
	set(TutorialPopup, MakeVisible, MakeInvisible);
}

void AddFadeOut(float seconds, bool startOnPrepare, PhaseConfigs& phases)
{
	auto& fade = AddPhase<SetActiveScreenPhaseConfig>(phases);
	// The seconds only hold back the next phase; they are not passed on to the fade screen.
	fade.CompleteDelay = seconds;
	fade.Screens = FadeScreen(true, startOnPrepare);
}

void AddFadeIn(float seconds, PhaseConfigs& phases)
{
	auto& fade = AddPhase<SetActiveScreenPhaseConfig>(phases);
	fade.CompleteDelay = seconds;
	fade.Screens = FadeScreen(false);
}

} // namespace rooftop
