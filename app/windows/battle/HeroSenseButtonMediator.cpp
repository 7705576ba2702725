/*
 * Connects the hero sense button with the player's detector. A click or a key press ends in the
 * same method, which highlights objects, plays a sound, sends a signal and requests an
 * interstitial. In the other direction, response signals switch the button and its animation on
 * and off, and a finished scene load resets both. The click and the signals are heard as long as
 * the object lives, the key only while the window is shown.
 */
#include "app/windows/battle/HeroSenseButtonMediator.h"

#include "base/events/SignalBus.h"
#include "base/ids/InterstitialPlacementName.h"
#include "engine/assets/ContentRule.h"
#include "engine/phone/IHaptics.h"
#include "game/ads/IInterstitials.h"
#include "game/audio/GlobalAudioPlayer.h"
#include "game/audio/SoundKey.h"
#include "game/camera/IHeroSenseDetector.h"
#include "game/movement/IInputManager.h"
#include "game/movement/InputStates.h"
#include "game/signals/GameFlowSignals.h"
#include "game/signals/HeroSenseSignals.h"
#include "game/units/IPlayerProvider.h"
#include "game/units/IUnit.h"
#include "game/units/UnitSignals.h"
#include "metagame/config/heroes/IHeroSenseConfiguration.h"
#include "studio/phone/HapticPlayback.h"

namespace rooftop {

static const SoundKey HeroSenseTriggered("heroSenseTriggered");
// One constant for both the list of button names below and the comparison in OnShow, so that the
// two can't drift apart.
static constexpr const char* HeroSenseButton = "HeroSense";

static const ContentNames heroSenseButton("button", nullptr, [](const AssetLibrary&, ContentNames::Set& names) {
	names.insert(HeroSenseButton);
});

HeroSenseButtonMediator::HeroSenseButtonMediator(IWindowModelsFactory& windows, const IPlayerProvider& players,
	IInputManager& input, SignalBus& signals, const IHeroSenseConfiguration& heroSense, IInterstitials& interstitials)
	: WindowPart(windows), _players(players), _input(input), _signals(signals), _heroSense(heroSense),
	  _interstitials(interstitials)
{
	_listeners.push_back(Window.OnHeroSenseButtonClick.Subscribe([this] { StartHeroSense(); }));
	_listeners.push_back(Window.PlayHaptic.Subscribe([this] { PlayHaptic(); }));
	// What was highlighted belongs to the scene before, so the button starts dark in the new one.
	_listeners.push_back(signals.Subscribe<SceneLoadFinishedSignal>([this] { ResetButton(); }));
	_listeners.push_back(signals.Subscribe<HighlightLaunchResponseSignal>(
		[this](const HighlightLaunchResponseSignal& signal) { ShowHeroSense(signal); }));
}

void HeroSenseButtonMediator::OnShow()
{
	WhileShown(_input.States().OnSetState.Subscribe([this](std::string_view action, ButtonState state, float) {
		// Other states of the same button are ignored, so letting go doesn't set it off a second
		// time.
		if (state == ButtonState::Press && action == HeroSenseButton)
			StartHeroSense();
	}));
}

void HeroSenseButtonMediator::StartHeroSense()
{
	const IUnit* player = _players.Player();
	// Without a player or a detector nothing is highlighted, but the sound, the signal and the
	// interstitial request still follow.
	if (IHeroSenseDetector* detector = player ? player->HeroSenseDetector() : nullptr)
		detector->HighlightObjectsOfInterest();
	GlobalAudioPlayer::PlaySFX(HeroSenseTriggered);
	_signals.Tell(HeroSenseActivatedSignal{});
	_interstitials.Request(InterstitialPlacementName::HeroSenseButtonClick);
}

void HeroSenseButtonMediator::ShowHeroSense(const HighlightLaunchResponseSignal& signal)
{
	switch (signal.Response)
	{
		case HighlightType::OnHighlightIcon: Window.IsHeroSenseButtonActive.Set(true); break;
		// The animation has a flag of its own: starting or stopping it leaves the button as lit as
		// it was. Only the icon's end clears both.
		case HighlightType::PlayHighlightedAnimation: Window.IsHeroSenseButtonAnimationPlayed.Set(true); break;
		case HighlightType::StopHighlightedAnimation: Window.IsHeroSenseButtonAnimationPlayed.Set(false); break;
		case HighlightType::OffHighlightIcon: ResetButton(); break;
	}
}

void HeroSenseButtonMediator::ResetButton()
{
	Window.IsHeroSenseButtonAnimationPlayed.Set(false);
	Window.IsHeroSenseButtonActive.Set(false);
}

void HeroSenseButtonMediator::PlayHaptic() const
{
	// The configured number is cast straight to the enum, so both have to use the same numbering.
	if (_heroSense.IsVibrationEnabled())
		HapticPlayback::Play(static_cast<HapticPreset>(_heroSense.HapticPresetType()));
}

} // namespace rooftop
