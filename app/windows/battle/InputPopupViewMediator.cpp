/*
 * Connects the input popup with the player's hero and the camera. Each hero that spawns while the
 * popup is shown is handed to the skill buttons, whose visibility is then set by the campaign
 * level. Swipes go on to the player's camera, and OnHide takes back what was set there and on the
 * buttons.
 */
#include "app/windows/battle/InputPopupViewMediator.h"

#include "base/events/SignalBus.h"
#include "game/analytics/IPerformanceTrackingMonitor.h"
#include "game/camera/ICameraManager.h"
#include "game/camera/IRotationInput.h"
#include "game/camera/IThirdPersonCamera.h"
#include "game/signals/PlayerSignals.h"
#include "game/units/IPlayerProvider.h"
#include "game/units/IUnit.h"
#include "game/units/UnitSignals.h"
#include "metagame/config/features/IButtonVisibilityConfiguration.h"
#include "metagame/config/settings/IGameSettingsConfiguration.h"
#include "metagame/rules/missions/ICampaignLevelProvider.h"

namespace rooftop {

static constexpr std::string_view HeroSenseAction = "HeroSense";

InputPopupViewMediator::InputPopupViewMediator(IWindowModelsFactory& windows, IInputManager& input,
	const IConfigProviderService& configs, const IPlayerProvider& players, ICameraManager& cameras,
	const IGameSettingsConfiguration& settings, const IRotationInput& rotation,
	const IPerformanceTrackingMonitor& performance, SignalBus& signals, const ICampaignLevelProvider& campaign,
	const IButtonVisibilityConfiguration& buttonVisibility)
	: WindowMediator(windows), _players(players), _cameras(cameras), _settings(settings), _rotation(rotation),
	  _performance(performance), _campaign(campaign), _buttonVisibility(buttonVisibility),
	  _skills(Window, input, configs)
{
	// These two are kept as long as the mediator, unlike those of OnShow, which are handed to
	// WhileShown.
	_listeners.push_back(Window.RefreshButtonsVisibility.Subscribe([this] { RefreshButtonsVisibility(); }));
	_listeners.push_back(signals.Subscribe<ReleaseInputSignal>([this] { Window.ReleaseInput.Execute(); }));
}

void InputPopupViewMediator::OnShow()
{
	Window.JoystickPosition.Set(_settings.JoystickPosition());
	WhileShown(_players.OnSpawnPlayer().Subscribe([this](IUnit& player) { SetPlayer(player); }));
	WhileShown(_rotation.Swipe.Subscribe([this](Vector2 swipe) { TurnCamera(swipe); }));
	WhileShown(_performance.IsPerformanceTrackingDataDisplayed.Subscribe(
		[this](bool isDisplayed) { Window.IsPerformanceTrackingDataEnabled.Set(isDisplayed); }));
}

// Sets the buttons anew even if the popup showed all the time, below a window in which the hero got a skill.
void InputPopupViewMediator::Answer(const CompleteAction& done)
{
	// There may be no player at this moment; the base class gets its answer in either case.
	if (IUnit* player = _players.Player())
		SetPlayer(*player);
	AnyWindowMediator::Answer(done);
}

void InputPopupViewMediator::OnHide()
{
	_skills.ClearPlayer();
	Window.Direction.Set({}); // the input manager takes it over, whether the view has hidden yet or not
	// A zero swipe replaces the last one as the camera's input.
	TurnCamera({});
	// Tick returns early once the popup is hidden, so a value of true would otherwise stay.
	_cameras.IsControlledByJoystick = false;
}

void InputPopupViewMediator::Tick()
{
	if (!IsShown())
		return;
	_cameras.IsControlledByJoystick = _rotation.IsScreenTouched.Value();
	// The text is built only while it is displayed, since this runs every tick.
	if (_performance.IsPerformanceTrackingDataDisplayed.Value())
		Window.PerformanceTrackingData.Set(
			_performance.GetTracking(IPerformanceTrackingMonitor::CampaignMissionTracker).ToString());
}

void InputPopupViewMediator::SetPlayer(IUnit& player)
{
	// The skills go first, because the refresh walks through the window's skills and looks each up
	// by its family.
	_skills.SetPlayer(player);
	RefreshButtonsVisibility();
}

void InputPopupViewMediator::RefreshButtonsVisibility()
{
	const int level = _campaign.CurrentLevel();
	Window.SetHeroSenseButtonVisibility.Execute(_buttonVisibility.IsButtonVisible(level, HeroSenseAction));
	for (const auto& skill : Window.Skills)
	{
		const std::string& family = skill->SkillFamily.Value();
		// An excluded family isn't touched at all and keeps the state it has, whatever the level.
		if (_buttonVisibility.IsButtonCheckExcluded(family))
			continue;
		const bool isVisible = _buttonVisibility.IsButtonVisible(level, family);
		// Both follow the same answer, so a button hidden by level is disabled too.
		skill->IsEnabled.SetAndTell(isVisible);
		skill->IsVisible.SetAndTell(isVisible);
	}
}

void InputPopupViewMediator::TurnCamera(Vector2 swipe)
{
	// Without a player camera the swipe is dropped, not kept for later.
	if (IThirdPersonCamera* camera = _cameras.PlayerCamera())
		camera->SetAxisRotationsInput(swipe);
}

} // namespace rooftop
