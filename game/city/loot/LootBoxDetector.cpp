/*
 * Reports the loot boxes that enter or leave a trigger sphere to the loot box service, and has its
 * list emptied when the component is disabled.
 */
#include "game/city/loot/LootBoxDetector.h"

#include "base/container/Container.h"
#include "engine/assets/ContentRule.h"
#include "engine/physics/SphereCollider.h"
#include "engine/scene/SceneObject.h"
#include "game/city/BaseLootBoxObject.h"
#include "game/city/ILootBoxService.h"

namespace rooftop {

DESCRIBE(LootBoxDetectorConfig, Radius)
DESCRIBE_DERIVED(LootBoxDetector, Component, Settings)
RULE(LootBoxDetector, Settings, Needed())

void LootBoxDetector::WhenEnabled()
{
	auto& reach = *Object().Find<SphereCollider>();
	reach.IsTrigger = true;
	reach.SetEnabled(true);
	// Set anew on each enabling, so the settings win over the radius stored in the collider.
	reach.Radius = Settings->Radius;
}

void LootBoxDetector::WhenDisabled() { _boxes->RemoveAllLootBoxes(); }

void LootBoxDetector::WhenTriggerEntered(Collider& other)
{
	// Whatever else touches the sphere has no loot box and is passed over.
	if (auto* box = other.Object().Find<BaseLootBoxObject>())
		_boxes->AddLootBox(*box);
}

void LootBoxDetector::WhenTriggerLeft(Collider& other)
{
	if (auto* box = other.Object().Find<BaseLootBoxObject>())
		_boxes->RemoveLootBox(*box);
}

} // namespace rooftop
