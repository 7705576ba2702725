/*
 * Leads a loot box from being found to being collected. Open hides it from the player, shows the
 * money and starts a flow that waits for OpenLootBox before it calls SetCollected. MakeAvailable
 * clears the flag and turns the colliders on again, but leaves the sense object as it is.
 */
#include "game/city/BaseLootBoxObject.h"

#include "engine/flow/Flows.h"
#include "engine/physics/Collider.h"
#include "engine/scene/SceneObject.h"
#include "game/camera/IHeroSenseObject.h"
#include "game/city/SpawnLootManager.h"
#include "metagame/contents/CashIn.h"

namespace rooftop {

DESCRIBE_DERIVED(BaseLootBoxObject, Component, Id, Colliders)

void BaseLootBoxObject::WhenCreated()
{
	_heroSenseItem = Object().Find<IHeroSenseObject>();
	if (auto* item = Object().Find<IHeroSenseLootBox>())
		item->Init(SenseId());
}

std::string BaseLootBoxObject::SenseId() const { return std::to_string(Id); }

void BaseLootBoxObject::EnableColliders(bool areEnabled)
{
	for (const Ref<Collider>& collider : Colliders)
		collider->SetEnabled(areEnabled);
}

void BaseLootBoxObject::MakeAvailable()
{
	_isCollected = false;
	EnableColliders(true);
}

void BaseLootBoxObject::SetCollected()
{
	_isCollected = true;
	if (_heroSenseItem && _heroSenseItem->IsActive())
	{
		_heroSenseItem->DisableHighlight();
		_heroSenseItem->SetIsActive(false);
	}
	EnableColliders(false);
}

void BaseLootBoxObject::Open(const Vector3& place, const IContent& reward)
{
	// Comes before the flow, so that the box can't be found again while it opens. IsCollected
	// stays false until the flow reaches SetCollected.
	EnableColliders(false);
	SpawnLootManager::Instance()->ShowPaidCash(CashIn(&reward), place);
	Flows().Start(CollectWhenOpened());
}

Flow<> BaseLootBoxObject::CollectWhenOpened()
{
	co_await OpenLootBox();
	SetCollected();
}

} // namespace rooftop
