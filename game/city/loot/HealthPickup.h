#pragma once

#include "engine/scene/Component.h"
#include "game/audio/SoundKey.h"

#include <vector>

namespace rooftop {

// Heals a player who comes near, and vanishes. It only knows players who were there before it.
class HealthPickup : public Component
{
public:
	int RestoreHP = 1;
	SoundKey PickupSFX;                              // may be missing, as the effect may
	std::shared_ptr<const SceneObject> PickupEffect;
	float PickUpRange = 1;

	void WhenStarted() override;
	void LateUpdate() override;

	DESCRIBED(HealthPickup)

private:
	void AddHealthToPlayer(const SceneObject& player);

	std::vector<Ref<SceneObject>> _players;
};

} // namespace rooftop
