#pragma once

#include "base/container/Hooks.h"
#include "game/movement/IInputManager.h"
#include "game/movement/InputStates.h"

#include <memory>

namespace rooftop {

class IPlayerInputActivator;
class IWindowModelsFactory;
class SignalBus;
struct InputPopupViewModel;
struct PlayerInputSettings;

// What the player steers with, whatever his device is.
class AbstractInputManager : public IInputManager, public IInitialize, public ILateTick
{
public:
	void Initialize() override;
	void LateTick() override;

	InputStates& States() override { return _states; }
	const Property<Vector2>& Input() const override { return _stick; }
	void Press(std::string_view action) override;
	void Release(std::string_view action) override;
	void ReleaseButtons() override;
	void SetActive(bool isActive) override;

protected:
	AbstractInputManager(const PlayerInputSettings& settings, const IPlayerInputActivator& activator,
		IWindowModelsFactory& windows, SignalBus& signals);

	virtual void OnTick() = 0; // in each frame in which the player's input counts

	InputStates _states;
	Property<Vector2> _stick;
	std::shared_ptr<InputPopupViewModel> _popup; // the popup with the joystick and the buttons

private:
	bool Hears(std::string_view action) const;

	const IPlayerInputActivator& _activator;
	IWindowModelsFactory& _windows;
	SignalBus& _signals;
};

// Reads the fingers on that popup.
class ScreenInputManager final : public AbstractInputManager
{
public:
	ScreenInputManager(const PlayerInputSettings& settings, const IPlayerInputActivator& activator,
		IWindowModelsFactory& windows, SignalBus& signals)
		: AbstractInputManager(settings, activator, windows, signals) {}

	bool IsKeyboard() const override { return false; }

private:
	void OnTick() override;
};

} // namespace rooftop
