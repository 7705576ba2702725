#pragma once

#include "studio/pools/AbstractPoolsManager.h"
#include "studio/scene/Singletone.h"

namespace rooftop {

struct PoolableElementContainer
{
	PoolableElementId Tag;
	std::shared_ptr<const PoolableElement> Prefab;

	DESCRIBED(PoolableElementContainer)
};

// Which templates the pools hold. Entries of one class and tag are variants of one pool.
struct PoolableElementsStorage
{
	List<PoolableElementContainer> PoolableElements;

	DESCRIBED(PoolableElementsStorage)
};

// The game's pools of whatever flies, is thrown or lies about for a while:
//
//     auto* stone = PoolsManager::Instance()->RetrieveElement<Projectile>(id);
class PoolsManager : public Singletone<PoolsManager>, public AbstractPoolsManager
{
public:
	std::shared_ptr<const PoolableElementsStorage> Storage;

	PoolsManager();
	void Construct(Container& container) { _container = &container; }
	void WhenCreated() override;

	DESCRIBED(PoolsManager)

private:
	Container* _container = nullptr;
};

} // namespace rooftop
