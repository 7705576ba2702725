/*
 * Refreshes the testers' overlays frame by frame from the encounter timers, the held keys, and the
 * hero's speed with the camera's angle. Each Update first looks for a reason to leave its labels
 * alone; the drawers of keys and of the unit remember what they drew last for this. The encounter
 * and unit drawers need Construct before their first Update, which uses the pointers set there.
 */
#include "app/testing/overlays/InfoDrawers.h"

#include "app/testing/IEncountersCheatOptions.h"
#include "base/container/Container.h"
#include "base/text/Format.h"
#include "engine/assets/ContentRule.h"
#include "engine/cameras/Camera.h"
#include "engine/canvas/Image.h"
#include "engine/input/Input.h"
#include "engine/scene/SceneObject.h"
#include "game/camera/ICameraManager.h"
#include "game/missions/MissionServices.h"
#include "game/movement/IUnitBody.h"
#include "game/movement/PlayerInputSettings.h"
#include "game/units/IPlayerProvider.h"
#include "game/units/IUnit.h"
#include "studio/canvas/IntegerText.h"

#include <algorithm>

namespace rooftop {

DESCRIBE_DERIVED(EncounterInfoDrawer, Component, EncounterNewTimer, EncounterSkipTimer)
DESCRIBE_DERIVED(ActiveKeyboardKeysDrawer, Component, InputConfig, Keys)
RULE(ActiveKeyboardKeysDrawer, InputConfig, Needed())
DESCRIBE_DERIVED(UnitInfoDrawer, Component, PlayerSpeedLabel, PlayerFOVLabel, SpeedProgress, FovProgress, MaxSpeed, MinFov,
	MaxFov)

void EncounterInfoDrawer::Construct(const IEncounterMissionService& encounters, const IEncountersCheatOptions& options)
{
	_encounters = &encounters;
	_options = &options;
}

// Keeps the labels hidden until the first Update has asked the options.
void EncounterInfoDrawer::WhenCreated() { SetActive(false); }

void EncounterInfoDrawer::Update()
{
	const bool isActive = _options->ShowTimers();
	SetActive(isActive);
	if (!isActive)
		return;
	EncounterNewTimer->Text = Format("New Encounter Timer: {0}", _encounters->GetNewEncounterTimer());
	EncounterSkipTimer->Text = Format("Skip Encounter Timer: {0}", _encounters->GetSkipEncounterTimer());
}

// Switches the labels' objects and not the component itself, since Update must go on running to
// see the option being set.
void EncounterInfoDrawer::SetActive(bool isActive) const
{
	EncounterNewTimer->Object().SetActive(isActive);
	EncounterSkipTimer->Object().SetActive(isActive);
}

void ActiveKeyboardKeysDrawer::Update()
{
	// Goes on while _held still has entries, even if nothing is held any more, or the release of
	// the last key would never be drawn.
	if (_held.empty() && !Input::Current().IsAnythingHeld())
		return;
	const KeyboardInputSystemConfig& keyboard = InputConfig->KeyboardConfig;
	bool isChanged = Follow(keyboard.MoveAction);
	// Uses |= because || would skip Follow for the remaining controls after the first change, and
	// their changes would be drawn late.
	for (const KeyboardInputControl& control : keyboard.KeyboardControls)
		isChanged |= Follow(control.InputActionReference);
	if (!isChanged)
		return;
	Keys->Text.clear();
	for (const InputAction* action : _held)
		Keys->Text.append(NameOf(Input::Current().FindHeldKey(*action))).append(", ");
}

// Whether it was pressed or let go since the last frame.
bool ActiveKeyboardKeysDrawer::Follow(const InputAction& action)
{
	const bool isPressed = Input::Current().IsHeld(action);
	// Actions are told apart by address, so they must stay in place in the configuration while
	// they are listed.
	const auto held = std::ranges::find(_held, &action);
	if (isPressed == (held != _held.end()))
		return false;
	if (isPressed)
		_held.push_back(&action);
	else
		_held.erase(held);
	return true;
}

void UnitInfoDrawer::Construct(const ICameraManager& cameras, const IPlayerProvider& players)
{
	_cameras = &cameras;
	_players = &players;
}

void UnitInfoDrawer::Update()
{
	constexpr float Tolerance = 0.5f;
	const IUnit* player = _players->Player();
	const Camera* camera = _cameras->MainCamera();
	if (!player || !camera)
		return;
	const float speed = player->Body().Velocity().Length();
	const float fov = camera->FieldOfView;
	// Compares with what was drawn last and not with the last frame, so a slow drift adds up:
	// after 10.0 is drawn, 10.3 is passed over and 10.6 is drawn.
	if (std::abs(speed - _speed) < Tolerance && std::abs(fov - _fov) < Tolerance)
		return;
	_speed = speed;
	_fov = fov;
	// The cast drops the fraction, so 12.9 is shown as 12.
	IntegerText::SetText(*PlayerSpeedLabel, static_cast<int>(speed), "Speed:");
	IntegerText::SetText(*PlayerFOVLabel, static_cast<int>(fov), "FOV:");
	SpeedProgress->FillAmount = std::clamp(speed / MaxSpeed, 0.0f, 1.0f);
	// From 50 to 90 degrees, 60 fills a quarter, and angles outside leave the bar empty or full.
	// The two limits must differ, as their difference is the divisor.
	FovProgress->FillAmount = std::clamp((fov - MinFov) / (MaxFov - MinFov), 0.0f, 1.0f);
}

} // namespace rooftop
