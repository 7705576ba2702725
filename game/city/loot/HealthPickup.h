#pragma once

#include "engine/scene/Component.h"
#include "game/audio/SoundKey.h"

namespace rooftop {

class IPlayerProvider;
class IUnit;

// Heals the hero who comes near, whoever he is by then, and vanishes.
class HealthPickup : public Component
{
public:
	int RestoreHP = 1;
	SoundKey PickupSFX;                              // may be missing, as the effect may
	std::shared_ptr<const SceneObject> PickupEffect;
	float PickUpRange = 1;

	void Construct(const IPlayerProvider& players) { _players = &players; }
	void LateUpdate() override;

	DESCRIBED(HealthPickup)

private:
	void Heal(IUnit& player);

	const IPlayerProvider* _players = nullptr;
};

} // namespace rooftop
