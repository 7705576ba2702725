#pragma once

#include "base/AssertUtils.h"
#include "engine/scene/Scenes.h"

#include <algorithm>
#include <memory>
#include <vector>

namespace rooftop {

// Copies of one template for the use of one scene or window. Those that were given back serve again.
template<class T>
class SimplePool : public Component
{
public:
	std::shared_ptr<const T> Prefab;
	Ref<SceneObject> Parent; // of the copies; by default they stand at the top of the scene
	bool InitOnStart = false;
	int CountInstancedObjectsOnStart = 0;

	void WhenCreated() override { Init(); }

	// Makes the copies that wait from the start on.
	void Init()
	{
		for (int i = 0; InitOnStart && i < CountInstancedObjectsOnStart; ++i)
			Despawn(Instantiate());
	}

	virtual T& Spawn()
	{
		RemoveDestroyed();
		auto free = std::ranges::find_if(_pool, [](const Ref<T>& item) { return !IsActive(*item); });
		T* item = nullptr;
		if (free == _pool.end())
			item = &Instantiate();
		else
		{
			item = free->Get();
			_pool.erase(free);
		}
		item->Object().SetActive(true);
		return *item;
	}

	T& Spawn(const Vector3& position, const Quaternion& rotation)
	{
		T& item = Spawn();
		item.Object().Place(position, rotation);
		return item;
	}

	// Does nothing for a copy that was destroyed meanwhile.
	virtual void Despawn(const Ref<T>& item)
	{
		RemoveDestroyed();
		if (!item)
			return;
		item->Object().SetActive(false);
		if (std::ranges::find(_pool, item) == _pool.end())
			_pool.push_back(item);
	}

	// Those of the waiting copies that someone has switched on.
	std::vector<Ref<T>> Active() const
	{
		std::vector<Ref<T>> active;
		for (const Ref<T>& item : _pool)
			if (item && IsActive(*item))
				active.push_back(item);
		return active;
	}
	bool HasActive() const { return !Active().empty(); }

	void ClearScene()
	{
		for (const Ref<T>& item : Active())
			Despawn(item);
	}

protected:
	virtual T& Instantiate()
	{
		AssertUtils::NotNull(Prefab, "Prefab");
		return Scenes::Current().Instantiate(*Prefab, {.Parent = Parent.Get()});
	}

	std::vector<Ref<T>> _pool;

private:
	static bool IsActive(const T& item) { return item.Object().IsActiveInHierarchy(); }
	void RemoveDestroyed() { std::erase_if(_pool, [](const Ref<T>& item) { return !item; }); }
};

class ComponentPool : public SimplePool<Component>
{
public:
	DESCRIBED(ComponentPool)
};

} // namespace rooftop
