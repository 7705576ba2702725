#pragma once

#include "engine/scene/Component.h"

namespace rooftop {

class CollectableLoot;
class IContentService;
class IInventoryDecorator;

// Lets a unit take the loot that it touches. It stands below the unit, with a sphere and a kinematic Rigidbody.
class CollectablesCollector : public Component
{
public:
	void Construct(IContentService& contents, IInventoryDecorator& counters);

	void WhenCreated() override;
	void WhenTriggerEntered(Collider& other) override;

	// Wherever it lies, such as when the unit has to leave.
	void TakeAll();

	DESCRIBED(CollectablesCollector)

private:
	void Take(CollectableLoot& loot);

	IContentService* _contents = nullptr;
	IInventoryDecorator* _counters = nullptr;
};

} // namespace rooftop
