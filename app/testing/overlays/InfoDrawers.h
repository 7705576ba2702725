#pragma once

#include "engine/scene/Component.h"

#include <string>
#include <vector>

namespace rooftop {

class ICameraManager;
class IEncounterMissionService;
class IEncountersCheatOptions;
class IPlayerProvider;
class Image;
class Label;
struct InputAction;
struct PlayerInputSettings;

// Texts over the game for testers.

// When the next encounter comes, and when the one that waits is skipped.
class EncounterInfoDrawer : public Component
{
public:
	Ref<Label> EncounterNewTimer;
	Ref<Label> EncounterSkipTimer;

	void Construct(const IEncounterMissionService& encounters, const IEncountersCheatOptions& options);
	void WhenCreated() override;
	void Update() override;

	DESCRIBED(EncounterInfoDrawer)

private:
	void SetActive(bool isActive) const;

	const IEncounterMissionService* _encounters = nullptr;
	const IEncountersCheatOptions* _options = nullptr;
};

// The keys that are held down, in the order in which they were pressed.
class ActiveKeyboardKeysDrawer : public Component
{
public:
	std::shared_ptr<const PlayerInputSettings> InputConfig;
	Ref<Label> Keys;

	void Update() override;

	DESCRIBED(ActiveKeyboardKeysDrawer)

private:
	bool Follow(const InputAction& action);

	std::vector<const InputAction*> _held;
};

// How fast the player is, and how wide he sees. It rests until somebody switches its object on.
class UnitInfoDrawer : public Component
{
public:
	Ref<Label> PlayerSpeedLabel;
	Ref<Label> PlayerFOVLabel;
	Ref<Image> SpeedProgress;
	Ref<Image> FovProgress;
	float MaxSpeed = 50; // metres a second
	float MinFov = 50;   // degrees
	float MaxFov = 90;

	void Construct(const ICameraManager& cameras, const IPlayerProvider& players);
	void Update() override;

	DESCRIBED(UnitInfoDrawer)

private:
	const ICameraManager* _cameras = nullptr;
	const IPlayerProvider* _players = nullptr;
	float _speed = 0; // as drawn last
	float _fov = 0;
};

} // namespace rooftop
