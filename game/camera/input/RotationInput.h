#pragma once

#include "base/container/Hooks.h"
#include "game/camera/IRotationInput.h"

#include <memory>

namespace rooftop {

class IDevelopmentSettings;
class IPlayerInputActivator;
class IWindowModelsFactory;
struct InputAction;
struct InputPopupViewModel;
struct PlayerInputSettings;

// Turns the camera by the mouse or, while that rests, by a finger on the screen.
class RotationInput final : public IRotationInput, public IInitialize, public ITick
{
public:
	RotationInput(const IDevelopmentSettings& developmentSettings, IWindowModelsFactory& windows,
		const IPlayerInputActivator& activator, const PlayerInputSettings& settings);

	void Initialize() override;
	void Tick() override;

	void SetActive(bool isActive); // turning it off forgets the swipe of this frame; the next frame reads the input anyway

private:
	void UpdateCameraRotation();

	const IDevelopmentSettings& _developmentSettings;
	IWindowModelsFactory& _windows;
	const IPlayerInputActivator& _activator;
	const InputAction& _look;
	std::shared_ptr<InputPopupViewModel> _popup;
};

} // namespace rooftop
