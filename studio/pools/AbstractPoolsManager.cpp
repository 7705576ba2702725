/*
 * Finds pools in two steps, by key and then by the exact class of the element, and makes one when
 * the first template of a class arrives under a key.
 */
#include "studio/pools/AbstractPoolsManager.h"

#include "base/Errors.h"
#include "base/text/Format.h"

namespace rooftop {

void AbstractPoolsManager::AddElementPrefab(const PoolableElementId& key,
	std::shared_ptr<const PoolableElement> prefab, const std::string& holderName, Container* services)
{
	if (!prefab)
		return;
	const Description& type = prefab->Kind();
	// A later template joins the existing pool; its holder name and services are then ignored.
	PoolContainer* pool = FindPool(type, key);
	if (!pool)
	{
		auto newPool = std::make_unique<PoolContainer>(holderName, _returned, services, OnCreateElement);
		// Stays valid when the vector grows, since the container itself lives on the heap.
		pool = newPool.get();
		_pools[key].push_back({&type, std::move(newPool)});
	}
	pool->AddElementPrefab(std::move(prefab));
}

PoolContainer* AbstractPoolsManager::FindPool(const Description& type, const PoolableElementId& key) const
{
	auto found = _pools.find(key);
	if (found != _pools.end())
		for (const Pool& pool : found->second)
			if (pool.Type == &type)
				return pool.Container.get();
	return nullptr;
}

// For callers that rely on the pool: a missing one throws here instead of giving null.
PoolContainer& AbstractPoolsManager::GetPool(const Description& type, const PoolableElementId& key) const
{
	if (PoolContainer* pool = FindPool(type, key))
		return *pool;
	throw KeyNotFoundException(Format("There is no pool \"{0}\" of {1}.", key, type.Name));
}

} // namespace rooftop
