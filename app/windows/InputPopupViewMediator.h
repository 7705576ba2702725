/*
 * Declares the mediator of the battle controls, which is driven from two sides: the window hooks
 * OnShow, OnHide and Answer, and a Tick for each frame. The private methods handle what the
 * listeners report, passing it to the player's unit, the camera or the view model. The unit itself
 * is not stored here but asked of the player provider or received from a spawn.
 */
#pragma once

#include "app/windows/SkillButtons.h"
#include "app/windows/WindowMediator.h"
#include "base/container/Hooks.h"
#include "ui/battle/InputPopupViewModel.h"

namespace rooftop {

class IButtonVisibilityConfiguration;
class ICameraManager;
class ICampaignLevelProvider;
class IGameSettingsConfiguration;
class IHeroSenseConfiguration;
class IInterstitials;
class IPerformanceTrackingMonitor;
class IPlayerProvider;
class IRotationInput;
class SignalBus;
struct HighlightLaunchResponseSignal;
enum class ButtonState;

// Leads the player's fingers to his hero, the camera and the hero's sense. The joystick and the camera's finger are read
// from the view model by the input manager and the camera's input.
class InputPopupViewMediator final : public WindowMediator<InputPopupViewModel>, public ITick
{
public:
	InputPopupViewMediator(IWindowModelsFactory& windows, IViewNavigationTrackingService& tracking,
		IInputManager& input, const IConfigProviderService& configs, const IPlayerProvider& players,
		ICameraManager& cameras, const IGameSettingsConfiguration& settings, const IHeroSenseConfiguration& heroSense,
		const IRotationInput& rotation, const IPerformanceTrackingMonitor& performance, SignalBus& signals,
		const ICampaignLevelProvider& campaign, const IButtonVisibilityConfiguration& buttonVisibility, IInterstitials& interstitials);

	// Comes through ITick, independently of the window hooks, so the implementation itself checks
	// whether the window is shown.
	void Tick() override;

protected:
	void OnShow() override;
	void OnHide() override;
	void Answer(const CompleteAction& done) override;

private:
	// Used for a spawned player and again from Answer, so it must bear being called twice with the
	// same unit.
	void SetPlayer(IUnit& player);
	void RefreshButtonsVisibility();
	void TurnCamera(Vector2 swipe);
	void HandleInputEvent(std::string_view action, ButtonState state);

	void StartHeroSense();
	void ShowHeroSense(const HighlightLaunchResponseSignal& signal);
	void ResetHeroSenseButton();
	void PlayHaptic() const;

	IInputManager& _input;
	const IPlayerProvider& _players;
	ICameraManager& _cameras;
	const IGameSettingsConfiguration& _settings;
	const IHeroSenseConfiguration& _heroSense;
	const IRotationInput& _rotation;
	const IPerformanceTrackingMonitor& _performance;
	SignalBus& _signals;
	const ICampaignLevelProvider& _campaign;
	const IButtonVisibilityConfiguration& _buttonVisibility;
	IInterstitials& _interstitials;
	// Held by value, which is why its header is included above. It is bound to Window and follows
	// the current player through SetPlayer and OnHide.
	SkillButtons _skills;
	std::vector<Subscription> _listeners;
};

} // namespace rooftop
