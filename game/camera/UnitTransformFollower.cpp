/*
 * Moves an object after the player's body late in each frame. A spawn or `Reset` puts it on the
 * body at once, whereas `LateTick` smooths its way and carries the velocity over to the next
 * frame. Its rotation is that of the body, except during a wall run.
 */
#include "game/camera/UnitTransformFollower.h"

#include "engine/scene/Scenes.h"
#include "game/core/GameTime.h"
#include "game/movement/IUnitBody.h"
#include "game/units/IPlayerProvider.h"
#include "game/units/IUnit.h"
#include "game/units/IUnitState.h"
#include "studio/maths/Vector2Utility.h"

namespace rooftop {

UnitTransformFollower::UnitTransformFollower(const IPlayerProvider& player) : _player(player)
{
	SceneObject& follow = Scenes::Current().Create("PlayerFollowObject");
	// The reference is held for as long as the follower exists, so the object must survive scene
	// changes.
	Scenes::Current().KeepAcrossLoads(follow);
	_follow = follow;
}

void UnitTransformFollower::Initialize()
{
	_spawned = _player.OnSpawnPlayer().Subscribe([this](IUnit& unit) {
		_follow->SetPosition(unit.Body().Position());
		// The old velocity belongs to the way to the former place and would drag the object away
		// from the new one.
		_velocity = Vector3::Zero;
	});
}

void UnitTransformFollower::Reset()
{
	if (const IUnit* player = _player.Player())
		_follow->Place(player->Body().Position(), player->Body().Transform().Rotation());
}

void UnitTransformFollower::LateTick()
{
	constexpr float SmoothTime = 0.007f;
	const IUnit* player = _player.Player();
	if (!player)
		return;
	const SceneObject& body = player->Body().Transform();
	const Follower next = Follow({_follow->Position(), _velocity}, body.Position() + _offset, SmoothTime, FrameTime());
	_follow->SetPosition(next.Position);
	_velocity = next.Velocity;
	if (player->State().IsWallRunning())
		TurnAlongWall(*player);
	else
		_follow->SetRotation(body.Rotation());
}

// Looks where the hero runs. If he climbs steeply it looks as he does; if he stands or slides straight down, it stays as is.
void UnitTransformFollower::TurnAlongWall(const IUnit& player)
{
	constexpr float SteepClimb = 0.5f; // how far a way of length 1 leads up
	const Vector3 velocity = player.Body().Velocity();
	const Vector3 onGround = Vector2Utility::SetYAxis(velocity, 0);
	// Normalizing makes the slope count and not the speed: (3, 4, 0) gives 0.8 and is steep, while
	// (4, 1, 0) gives about 0.24 and looks along (4, 0, 0).
	if (velocity.Normalized().y > SteepClimb)
		_follow->SetRotation(player.Body().Transform().Rotation());
	else if (!Vector2Utility::IsZero(onGround))
		_follow->SetRotation(Quaternion::Look(onGround));
}

} // namespace rooftop
