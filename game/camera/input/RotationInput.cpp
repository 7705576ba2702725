/*
 * Refreshes `Swipe` and `IsScreenTouched` on each tick: it clears them while player input is
 * inactive, copies a replayed input if there is one, and otherwise reads the live devices. Live
 * input tries the look action first and falls back on the popup's rotation, so `Initialize` must
 * have built the popup before.
 */
#include "game/camera/input/RotationInput.h"

#include "engine/input/Input.h"
#include "game/core/GameTime.h"
#include "game/core/IDevelopmentSettings.h"
#include "game/movement/IPlayerInputActivator.h"
#include "game/movement/PlayerInputSettings.h"
#include "studio/maths/Vector2Utility.h"
#include "ui/battle/input/InputPopupViewModel.h"
#include "ui/navigation/IWindowModelsFactory.h"

namespace rooftop {

// `_look` refers into `settings`, so these must live as long as this object.
RotationInput::RotationInput(const IDevelopmentSettings& developmentSettings, IWindowModelsFactory& windows,
	const IPlayerInputActivator& activator, const PlayerInputSettings& settings)
	: _developmentSettings(developmentSettings), _windows(windows), _activator(activator),
	  _look(settings.KeyboardConfig.LookAction) {}

void RotationInput::Initialize() { _popup = _windows.Build<InputPopupViewModel>(true); }

void RotationInput::Tick()
{
	if (!_activator.IsActivePlayerInput())
		SetActive(false);
	else if (_activator.Replayed)
	{
		Swipe = _activator.Replayed->Swipe;
		IsScreenTouched = _activator.Replayed->IsScreenTouched;
	}
	else
		UpdateCameraRotation();
}

void RotationInput::SetActive(bool isActive)
{
	if (isActive)
		return;
	Swipe = Vector2::Zero;
	IsScreenTouched = false;
}

// In a long frame a finger moves further, but the camera also turns for longer. So the swipe is divided by the frame's length.
void RotationInput::UpdateCameraRotation()
{
	constexpr float UsualFrames = 60; // frames a second
	const float seconds = FrameTime();
	// At 30 frames a second `frame` is 2; a horizontal look of 4 with a sensitivity of 0.5 then
	// gives 4 * 1.5 / 2 = 3. A length of zero counts as one usual frame, which avoids a division
	// by zero.
	const float frame = seconds > 0 ? seconds * UsualFrames : 1;
	Vector2 look = Input::Current().Direction(_look);
	if (Vector2Utility::IsZero(look))
		look = _popup->Rotation.Value();
	Swipe = Vector2(look.x * (_developmentSettings.CameraSensitivity() + 1) / frame, look.y);
	IsScreenTouched = _popup->IsScreenTouched.Value();
}

} // namespace rooftop
