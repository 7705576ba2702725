#pragma once

#include "base/ids/GameObjectAssetId.h"
#include "base/records/Describe.h"

#include <functional>

namespace rooftop {

struct Quaternion;
struct Vector3;

// Something that fights beside the player for a while, such as a drone: a component of its template.
class ISummon
{
public:
	virtual ~ISummon() = default;

	virtual bool IsNeedDestroy() const = 0; // its time is up
	virtual void Tick(float deltaTime) = 0;
	virtual void Disarm() {}                // its mission is over: it may end with a bang, but hurts nobody any more
	virtual void Destroy() = 0;             // destroys its object too
};

// The authored figures of a kind of summon.
struct SummonModel
{
	GameObjectAssetId PrefabId;

	DESCRIBED(SummonModel)
};

template<class Model>
class IInitializableSummon : public ISummon
{
public:
	virtual void Initialize(std::shared_ptr<const Model> model) = 0;
};

// All summons that there are. They move with the game's time, and go with the mission or the scene for which they came.
class ISummonsManager
{
public:
	virtual ~ISummonsManager() = default;

	template<class Model>
	void Spawn(const Vector3& position, const Quaternion& rotation, const std::shared_ptr<const Model>& model)
	{
		Spawn(model->PrefabId, position, rotation, [&](ISummon& summon) {
			auto* kind = dynamic_cast<IInitializableSummon<Model>*>(&summon);
			if (kind)
				kind->Initialize(model);
			return kind != nullptr;
		});
	}

	// All summons with a model of this type.
	template<class Model>
	void DestroyAll() { DestroyAll(&IsOf<Model>); }

	template<class Model>
	bool HasAny() const { return HasAny(&IsOf<Model>); }

protected:
	using Kind = bool (*)(const ISummon& summon);

	// `initialize` answers whether the template has a summon of the right kind.
	virtual void Spawn(const GameObjectAssetId& prefab, const Vector3& position, const Quaternion& rotation,
		const std::function<bool(ISummon& summon)>& initialize) = 0;
	virtual void DestroyAll(Kind kind) = 0;
	virtual bool HasAny(Kind kind) const = 0;

private:
	template<class Model>
	static bool IsOf(const ISummon& summon) { return dynamic_cast<const IInitializableSummon<Model>*>(&summon); }
};

} // namespace rooftop
