#pragma once

#include "base/ids/PoolableElementId.h"
#include "studio/pools/PoolContainer.h"

#include <unordered_map>

namespace rooftop {

// Pools by key and by the class of their elements. Two classes may share a key.
class AbstractPoolsManager
{
public:
	// Null where no pool has exactly this class under the key. `preCreate` sees the element before its object
	// becomes active:
	//
	//     pools.RetrieveElement<Projectile>(id, [&](Projectile& stone) { stone.Object().SetPosition(hand); });
	template<class T, class PreCreate>
	T* RetrieveElement(const PoolableElementId& key, const PreCreate& preCreate)
	{
		PoolContainer* pool = FindPool(RecordOf<T>::Info, key);
		return pool ? &pool->RetrieveElement<T>(preCreate) : nullptr;
	}

	template<class T>
	T* RetrieveElement(const PoolableElementId& key)
	{
		return RetrieveElement<T>(key, [](T&) {});
	}

	// A key without a pool for the element's class is an error here. The element goes to the pool that it
	// came from, even if that has another key.
	void ReturnElement(PoolableElement& element, const PoolableElementId& key)
	{
		GetPool(element.Kind(), key);
		element.ReturnElement();
	}

	// For what concerns all elements of a pool: to return or destroy them, to look at those in use.
	template<class T>
	PoolContainer& GetPool(const PoolableElementId& key) const { return GetPool(RecordOf<T>::Info, key); }

	// Tells of each object that a pool makes, before anything else uses it.
	Event<SceneObject&> OnCreateElement;

protected:
	explicit AbstractPoolsManager(Placing returned) : _returned(returned) {}
	~AbstractPoolsManager() = default;

	// Adds a template to the pool of its class under the key. The first template makes the pool, whose elements
	// wait under an object of this name. Without a template nothing happens.
	void AddElementPrefab(const PoolableElementId& key, std::shared_ptr<const PoolableElement> prefab,
		const std::string& holderName, Container* services);

private:
	PoolContainer* FindPool(const Description& type, const PoolableElementId& key) const;
	PoolContainer& GetPool(const Description& type, const PoolableElementId& key) const;

	struct Pool
	{
		const Description* Type;
		std::unique_ptr<PoolContainer> Container;
	};

	const Placing _returned; // what elements that come back keep
	std::unordered_map<PoolableElementId, std::vector<Pool>> _pools;
};

} // namespace rooftop
