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

// The mouse, or the finger on the screen where the mouse rests.
class RotationInput final : public IRotationInput, public IInitialize, public ITick
{
public:
	RotationInput(const IDevelopmentSettings& developmentSettings, IWindowModelsFactory& windows,
		const IPlayerInputActivator& activator, const PlayerInputSettings& settings);

	void Initialize() override;
	void Tick() override;

private:
	void UpdateCameraRotation();

	const IDevelopmentSettings& _developmentSettings;
	IWindowModelsFactory& _windows;
	const IPlayerInputActivator& _activator;
	const InputAction& _look;
	std::shared_ptr<InputPopupViewModel> _popup;
};

} // namespace rooftop
