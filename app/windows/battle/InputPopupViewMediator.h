#pragma once

#include "app/windows/WindowMediator.h"
#include "app/windows/battle/SkillButtons.h"
#include "base/container/Hooks.h"
#include "ui/battle/input/InputPopupViewModel.h"

namespace rooftop {

class IButtonVisibilityConfiguration;
class ICameraManager;
class ICampaignLevelProvider;
class IGameSettingsConfiguration;
class IPerformanceTrackingMonitor;
class IPlayerProvider;
class IRotationInput;
class SignalBus;

// Leads the player's fingers to his hero and the camera. The joystick and the camera's finger are read
// from the view model by the input manager and the camera's input.
class InputPopupViewMediator final : public WindowMediator<InputPopupViewModel>, public ITick
{
public:
	InputPopupViewMediator(IWindowModelsFactory& windows, IInputManager& input, const IConfigProviderService& configs,
		const IPlayerProvider& players, ICameraManager& cameras, const IGameSettingsConfiguration& settings,
		const IRotationInput& rotation, const IPerformanceTrackingMonitor& performance, SignalBus& signals,
		const ICampaignLevelProvider& campaign, const IButtonVisibilityConfiguration& buttonVisibility);

	void Tick() override;

protected:
	void OnShow() override;
	void OnHide() override;
	void Answer(const CompleteAction& done) override;

private:
	void SetPlayer(IUnit& player);
	void RefreshButtonsVisibility();
	void TurnCamera(Vector2 swipe);

	const IPlayerProvider& _players;
	ICameraManager& _cameras;
	const IGameSettingsConfiguration& _settings;
	const IRotationInput& _rotation;
	const IPerformanceTrackingMonitor& _performance;
	const ICampaignLevelProvider& _campaign;
	const IButtonVisibilityConfiguration& _buttonVisibility;
	SkillButtons _skills;
	std::vector<Subscription> _listeners;
};

} // namespace rooftop
