#pragma once

#include "engine/scene/Component.h"

namespace rooftop {

class IContentService;
class IInventoryDecorator;

// Whoever has it takes the loot that he touches. It stands below him, with a sphere and a kinematic Rigidbody.
class CollectablesCollector : public Component
{
public:
	void Construct(IContentService& contents, IInventoryDecorator& counters);

	void WhenCreated() override;
	void WhenTriggerEntered(Collider& other) override;

	DESCRIBED(CollectablesCollector)

private:
	IContentService* _contents = nullptr;
	IInventoryDecorator* _counters = nullptr;
};

} // namespace rooftop
