/*
 * Turns contact with loot into a payment and a flight to this object. Touching and TakeAll both
 * end in Take, which passes over loot that is already claimed.
 */
#include "game/city/loot/CollectablesCollector.h"

#include "base/container/Container.h"
#include "engine/physics/SphereCollider.h"
#include "engine/scene/SceneObject.h"
#include "game/city/loot/CollectableLoot.h"
#include "game/interactions/IInventoryDecorator.h"
#include "studio/pools/PoolsManager.h"

namespace rooftop {

DESCRIBE_DERIVED(CollectablesCollector, Component)

void CollectablesCollector::Construct(IContentService& contents, IInventoryDecorator& counters)
{
	_contents = &contents;
	_counters = &counters;
}

void CollectablesCollector::WhenCreated() { Object().Find<SphereCollider>()->IsTrigger = true; }

void CollectablesCollector::WhenTriggerEntered(Collider& other)
{
	if (auto* loot = other.Object().Find<CollectableLoot>())
		Take(*loot);
}

void CollectablesCollector::TakeAll()
{
	const PoolableElementId cash("CollectableCash");
	for (PoolableElement* loot : PoolsManager::Instance()->GetPool<CollectableLoot>(cash).GetActiveElements())
		Take(static_cast<CollectableLoot&>(*loot));
}

void CollectablesCollector::Take(CollectableLoot& loot)
{
	if (loot.IsSetToCollect())
		return;
	// Pay returns false for loot that was paid before an earlier flight lost its target, so the
	// counters are reset only for a new payment. The flight starts either way.
	if (loot.Pay(*_contents))
		_counters->Reset();
	loot.Collect(Object());
}

} // namespace rooftop
