#pragma once

#include "base/Ref.h"
#include "base/container/Hooks.h"
#include "base/events/Event.h"
#include "base/maths/Vector3.h"

namespace rooftop {

class IPlayerProvider;
class IUnit;
class SceneObject;

// Cameras don't follow the hero himself, but an invisible thing that trails him. It doesn't roll with him when he runs
// along a wall.
class UnitTransformFollower final : public IInitialize, public ILateTick, public IDisposable
{
public:
	explicit UnitTransformFollower(const IPlayerProvider& player);

	SceneObject& FollowTransform() const { return *_follow; }

	// From the hero's feet; each hero has his own.
	void UpdateFollowerPositionOffset(const Vector3& offset) { _offset = offset; }

	void Reset(); // to the hero, without delay

	void Initialize() override;
	void LateTick() override;
	void Dispose() override { _spawned = {}; }

private:
	void TurnAlongWall(const IUnit& player);

	const IPlayerProvider& _player;
	Ref<SceneObject> _follow;
	Vector3 _velocity;
	Vector3 _offset;
	Subscription _spawned;
};

} // namespace rooftop
