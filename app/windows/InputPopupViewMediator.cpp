/*
 * Connects the touch controls to the player's unit, the camera and the hero sense. Some listeners
 * are made in the constructor and stay with the mediator, while those made in OnShow belong to the
 * time the window is shown. A new player goes through SetPlayer, which binds his skills and then
 * refreshes the buttons. Hero sense starts from a button or an input action, and its button
 * changes later, when a response signal arrives. OnHide puts the controls back to rest, since Tick
 * does nothing for a hidden window.
 */
#include "app/windows/InputPopupViewMediator.h"

#include "base/events/SignalBus.h"
#include "base/ids/InterstitialPlacementName.h"
#include "engine/phone/IHaptics.h"
#include "game/analytics/IPerformanceTrackingMonitor.h"
#include "game/audio/GlobalAudioPlayer.h"
#include "game/audio/SoundKey.h"
#include "game/camera/ICameraManager.h"
#include "game/camera/IHeroSenseDetector.h"
#include "game/camera/IRotationInput.h"
#include "game/camera/IThirdPersonCamera.h"
#include "game/interactions/IInterstitials.h"
#include "game/movement/IInputManager.h"
#include "game/movement/InputStates.h"
#include "game/signals/GameFlowSignals.h"
#include "game/signals/HeroSenseSignals.h"
#include "game/signals/PlayerSignals.h"
#include "game/units/IPlayerProvider.h"
#include "game/units/IUnit.h"
#include "game/units/UnitSignals.h"
#include "metagame/config/features/IButtonVisibilityConfiguration.h"
#include "metagame/config/heroes/IHeroSenseConfiguration.h"
#include "metagame/config/settings/IGameSettingsConfiguration.h"
#include "metagame/rules/missions/ICampaignLevelProvider.h"
#include "studio/phone/HapticPlayback.h"
#include "studio/routines/WatchEachFrame.h"

namespace rooftop {

namespace {

// Serves both as the input action to compare with and as the button's name in the visibility
// configuration, so a change here affects both.
constexpr std::string_view HeroSenseAction = "HeroSense";
const SoundKey HeroSenseTriggered("heroSenseTriggered");

} // namespace

// The base class is built before any field, so Window already exists when _skills receives it.
InputPopupViewMediator::InputPopupViewMediator(IWindowModelsFactory& windows, IViewNavigationTrackingService& tracking,
	IInputManager& input, const IConfigProviderService& configs, const IPlayerProvider& players, ICameraManager& cameras,
	const IGameSettingsConfiguration& settings, const IHeroSenseConfiguration& heroSense, const IRotationInput& rotation,
	const IPerformanceTrackingMonitor& performance, SignalBus& signals, const ICampaignLevelProvider& campaign,
	const IButtonVisibilityConfiguration& buttonVisibility, IInterstitials& interstitials)
	: WindowMediator("", windows, tracking), _input(input), _players(players), _cameras(cameras), _settings(settings),
	  _heroSense(heroSense), _rotation(rotation), _performance(performance), _signals(signals), _campaign(campaign),
	  _buttonVisibility(buttonVisibility), _interstitials(interstitials), _skills(Window, input, configs)
{
	// Kept in _listeners rather than WhileShown, so that a scene load, for one, resets the hero
	// sense button even when the window is hidden.
	_listeners.push_back(Window.OnHeroSenseButtonClick.Subscribe([this] { StartHeroSense(); }));
	_listeners.push_back(Window.PlayHaptic.Subscribe([this] { PlayHaptic(); }));
	_listeners.push_back(Window.RefreshButtonsVisibility.Subscribe([this] { RefreshButtonsVisibility(); }));
	_listeners.push_back(signals.Subscribe<ReleaseInputSignal>([this] { Window.ReleaseInput.Execute(); }));
	_listeners.push_back(signals.Subscribe<SceneLoadFinishedSignal>([this] { ResetHeroSenseButton(); }));
	_listeners.push_back(signals.Subscribe<HighlightLaunchResponseSignal>(
		[this](const HighlightLaunchResponseSignal& signal) { ShowHeroSense(signal); }));
}

void InputPopupViewMediator::OnShow()
{
	Window.JoystickPosition.Set(_settings.JoystickPosition());
	WhileShown(_players.OnSpawnPlayer().Subscribe([this](IUnit& player) { SetPlayer(player); }));
	WhileShown(_rotation.Swipe.Subscribe([this](Vector2 swipe) { TurnCamera(swipe); }));
	WhileShown(_performance.IsPerformanceTrackingDataDisplayed.Subscribe(
		[this](bool isDisplayed) { Window.IsPerformanceTrackingDataEnabled.Set(isDisplayed); }));
	WhileShown(_input.States().OnSetState.Subscribe(
		[this](std::string_view action, ButtonState state, float) { HandleInputEvent(action, state); }));
	// Visibility depends on the campaign level, which can change without a new player, so it needs
	// a watch of its own.
	WhileShown(WatchEachFrame([this] { return _campaign.CurrentLevel(); }, [this](int) { RefreshButtonsVisibility(); }));
}

// Also if it showed all the time, below a window in which the hero got a skill.
void InputPopupViewMediator::Answer(const CompleteAction& done)
{
	// Binds the player again, as his skills may differ now. Without a player this is left out, and
	// the base class still gets the answer.
	if (IUnit* player = _players.Player())
		SetPlayer(*player);
	AnyWindowMediator::Answer(done);
}

void InputPopupViewMediator::OnHide()
{
	_skills.ClearPlayer();
	Window.Direction.Set({}); // the input manager takes it over, whether the view has hidden yet or not
	// A zero swipe, because the swipe listener serves only the shown window and can't be relied on
	// to send a last one.
	TurnCamera({});
	// Tick returns early once the window is hidden, so the flag would otherwise keep its last
	// value.
	_cameras.IsControlledByJoystick = false;
}

void InputPopupViewMediator::Tick()
{
	if (!IsShown())
		return;
	_cameras.IsControlledByJoystick = _rotation.IsScreenTouched.Value();
	// The text is built only while it is displayed, which spares the work in other frames.
	if (_performance.IsPerformanceTrackingDataDisplayed.Value())
		Window.PerformanceTrackingData.Set(
			_performance.GetTracking(IPerformanceTrackingMonitor::CampaignMissionTracker).ToString());
}

void InputPopupViewMediator::SetPlayer(IUnit& player)
{
	// Skills come first, so that the refresh works on the buttons as they are for the new player.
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
		// Excluded families keep both flags as they were; the level has no say over them.
		if (_buttonVisibility.IsButtonCheckExcluded(family))
			continue;
		const bool isVisible = _buttonVisibility.IsButtonVisible(level, family);
		// Both flags take the same answer. If level 4 does not show a family, its button is
		// disabled as well as hidden, and a later refresh at a level that shows it sets both to
		// true.
		skill->IsEnabled.SetAndTell(isVisible);
		skill->IsVisible.SetAndTell(isVisible);
	}
}

void InputPopupViewMediator::TurnCamera(Vector2 swipe)
{
	// With no player camera the swipe is dropped, not kept for later.
	if (IThirdPersonCamera* camera = _cameras.PlayerCamera())
		camera->SetAxisRotationsInput(swipe);
}

void InputPopupViewMediator::HandleInputEvent(std::string_view action, ButtonState state)
{
	// Only the press counts, so letting the key go does not start hero sense a second time.
	if (state == ButtonState::Press && action == HeroSenseAction)
		StartHeroSense();
}

void InputPopupViewMediator::StartHeroSense()
{
	const IUnit* player = _players.Player();
	// A missing player or detector skips just the highlighting. The sound, the signal and the
	// interstitial request below follow in either case.
	if (IHeroSenseDetector* detector = player ? player->HeroSenseDetector() : nullptr)
		detector->HighlightObjectsOfInterest();
	GlobalAudioPlayer::PlaySFX(HeroSenseTriggered);
	_signals.Tell(HeroSenseActivatedSignal{});
	_interstitials.Request(InterstitialPlacementName::HeroSenseButtonClick);
}

void InputPopupViewMediator::ShowHeroSense(const HighlightLaunchResponseSignal& signal)
{
	// Icon and animation are separate flags. After OnHighlightIcon, PlayHighlightedAnimation and
	// StopHighlightedAnimation the icon is still active and the animation is off; OffHighlightIcon
	// clears both.
	switch (signal.Response)
	{
	case HighlightType::OnHighlightIcon: Window.IsHeroSenseButtonActive.Set(true); break;
	case HighlightType::PlayHighlightedAnimation: Window.IsHeroSenseButtonAnimationPlayed.Set(true); break;
	case HighlightType::StopHighlightedAnimation: Window.IsHeroSenseButtonAnimationPlayed.Set(false); break;
	case HighlightType::OffHighlightIcon: ResetHeroSenseButton(); break;
	}
}

void InputPopupViewMediator::ResetHeroSenseButton()
{
	Window.IsHeroSenseButtonAnimationPlayed.Set(false);
	Window.IsHeroSenseButtonActive.Set(false);
}

void InputPopupViewMediator::PlayHaptic() const
{
	// The cast checks nothing, so the configured number must be one that HapticPreset defines.
	if (_heroSense.IsVibrationEnabled())
		HapticPlayback::Play(static_cast<HapticPreset>(_heroSense.HapticPresetType()));
}

} // namespace rooftop
