#pragma once

#include "base/ids/PoolableElementId.h"
#include "game/city/Throwable.h"
#include "studio/pools/PoolsManager.h"

namespace rooftop {

struct Cash;
struct IResource;
struct UnitId;

struct ResourceLootParticle
{
	Owned<IResource> Resource; // the kind of resource that it stands for
	PoolableElementId KeyId;

	DESCRIBED(ResourceLootParticle)
};

// Throws what the player may pick up. It stands in the scene that stays for the whole run.
class SpawnLootManager : public Singletone<SpawnLootManager>
{
public:
	List<ResourceLootParticle> Settings = Empty;
	int MaxSpawnCount = 10; // pieces at once

	// Throws pieces that are only there to be seen. A resource without a pool isn't thrown.
	void SpawnResource(const IResource& resource, int count, const Vector3& position);

	// Money that the player already has is seen to fly to him.
	void ShowPaidCash(int cash, const Vector3& player);

	// Money that somebody dropped, in so many equal pieces around the place for the player to collect. What doesn't divide
	// is lost.
	void SpawnCollectableCash(const Cash& cash, const UnitId& source, const Vector3& position, int splitOnParts);

	// What lies about of it, wherever that is, comes to this player.
	void BringCash(SceneObject& player);

	// Null where no pool has this class under the key. Pools know the exact class.
	template<class T>
	T* SpawnThrowable(const PoolableElementId& key, const Vector3& position)
	{
		return SpawnThrowable<T>(key, position, [](SceneObject&) {});
	}

	// `prepare` sees its object before it is thrown, such as to turn it.
	template<class T, class Prepare>
	T* SpawnThrowable(const PoolableElementId& key, const Vector3& position, const Prepare& prepare)
	{
		T* element = PoolsManager::Instance()->RetrieveElement<T>(key);
		if (!element)
			return nullptr;
		prepare(element->Object());
		element->Throw(position);
		return element;
	}

	DESCRIBED(SpawnLootManager)
};

} // namespace rooftop
