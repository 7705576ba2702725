#pragma once

#include "engine/scene/Component.h"

namespace rooftop {

class ILootBoxService;

struct LootBoxDetectorConfig
{
	float Radius = 2.5f; // metres

	DESCRIBED(LootBoxDetectorConfig)
};

// Finds the loot boxes within the hero's reach. It stands below him, with a sphere and a kinematic Rigidbody.
class LootBoxDetector : public Component
{
public:
	std::shared_ptr<const LootBoxDetectorConfig> Settings;

	void Construct(ILootBoxService& boxes) { _boxes = &boxes; }

	void WhenEnabled() override;
	void WhenDisabled() override; // forgets all boxes, since the next hero has to find them himself
	void WhenTriggerEntered(Collider& other) override;
	void WhenTriggerLeft(Collider& other) override;

	DESCRIBED(LootBoxDetector)

private:
	ILootBoxService* _boxes = nullptr;
};

} // namespace rooftop
