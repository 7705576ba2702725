/*
 * Ties objects to their pool by their being switched off: the timer only does that, and
 * `WhenDisabled` does the return.
 */
#include "studio/pools/ProgressivePool.h"

#include "engine/flow/Flows.h"
#include "engine/flow/Waits.h"

namespace rooftop {

DESCRIBE_DERIVED(OldPoolObject, Component, AutoHide, HideTime)
DESCRIBE_DERIVED(ProgressivePool, Component, Prefab, Parent, InitOnStart, CountInstancedObjectsOnStart)

void OldPoolObject::WhenEnabled()
{
	if (AutoHide)
		Flows().Start(Hide());
}

void OldPoolObject::WhenDisabled()
{
	if (_pool)
		_pool->Despawn(*this);
}

Flow<> OldPoolObject::Hide()
{
	co_await Seconds(HideTime);
	Object().SetActive(false);
}

OldPoolObject& ProgressivePool::Spawn()
{
	OldPoolObject& object = SimplePool::Spawn();
	// The object is already switched on when `Reset` runs.
	object.Reset();
	return object;
}

OldPoolObject& ProgressivePool::Instantiate()
{
	OldPoolObject& object = SimplePool::Instantiate();
	// `WhenDisabled` needs this link. Copies made by `Init` get it too, as this override is
	// virtual.
	object._pool = *this;
	return object;
}

} // namespace rooftop
