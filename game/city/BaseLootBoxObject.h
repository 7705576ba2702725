#pragma once

#include "engine/flow/Flow.h"
#include "engine/scene/Component.h"
#include "metagame/core/LootBoxType.h"

#include <string>

namespace rooftop {

class Collider;
class IHeroSenseObject;
struct IContent;
struct SceneId;
struct Vector3;

// Something in the city that the player opens on the spot. He finds it by its colliders.
class BaseLootBoxObject : public Component
{
public:
	int Id = 0; // unique among the boxes of its kind in the scene
	List<Ref<Collider>> Colliders = Empty;

	virtual rooftop::LootBoxType LootBoxType() const = 0;
	virtual bool IsAdsEnabled() const { return true; } // whether the player must watch an ad first

	virtual void Initialize(const SceneId&) {}

	bool IsCollected() const { return _isCollected; } // nobody can open it any more
	virtual void SetCollected();

	// Nobody finds the box any more, though it may take a while to open. Money flies up at the place. It only shows: the caller
	// gives the player the reward.
	virtual void Open(const Vector3& place, const IContent& reward);

	void WhenCreated() override;

	DESCRIBED(BaseLootBoxObject)

protected:
	virtual std::string SenseId() const; // by which the hero's sense knows it
	virtual Flow<> OpenLootBox() { co_return; }

	void MakeAvailable();
	IHeroSenseObject* HeroSenseItem() const { return _heroSenseItem.Get(); }

private:
	Flow<> CollectWhenOpened();
	void EnableColliders(bool areEnabled);

	Ref<IHeroSenseObject> _heroSenseItem; // if it has one
	bool _isCollected = false;
};

} // namespace rooftop
