/*
 * Fills the pools from the authored storage as soon as the manager's component is created, and
 * keeps the manager's object across scene loads.
 */
#include "studio/pools/PoolsManager.h"

#include "base/AssertUtils.h"
#include "base/container/Container.h"
#include "engine/assets/ContentRule.h"

namespace rooftop {

DESCRIBE(PoolableElementContainer, Tag, Prefab)
RULE(PoolableElementContainer, Tag, Defines("pool"))
DESCRIBE(PoolableElementsStorage, PoolableElements)
DESCRIBE_DERIVED(PoolsManager, Component, Storage)

PoolsManager::PoolsManager() : AbstractPoolsManager(Placing::KeepLocal) {}

void PoolsManager::WhenCreated()
{
	Scenes::Current().KeepAcrossLoads(Object());
	AssertUtils::NotNull(Storage, "Storage");
	// The container is passed on as it is, so `Construct` must run first if the elements are to
	// get services.
	for (const PoolableElementContainer& element : Storage->PoolableElements)
		AddElementPrefab(element.Tag, element.Prefab, Format("pool.{0}", element.Tag), _container);
}

} // namespace rooftop
