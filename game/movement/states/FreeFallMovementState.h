#pragma once

#include "engine/animation/AnimatorKey.h"
#include "game/movement/states/AbstractMovementState.h"

namespace rooftop {

class IActiveSkill;
class ICameraManager;
struct FreeFallMoveStateSettings;

// A figure that tells how the unit falls, made from its vertical speed by `FallingStateVelocityPattern`.
float FallingStateOf(const IUnit& unit, const FreeFallMoveStateSettings& settings);

// The unit falls, or still rises, and can be steered a little. The fall ends near the ground, at a wall or by a skill.
class FreeFallMovementState final : public AbstractMovementState
{
public:
	FreeFallMovementState(
		IUnit& unit, std::shared_ptr<const FreeFallMoveStateSettings> settings, ICameraManager& cameraManager);

	void Enter() override;
	void Exit() override;

	DESCRIBED(FreeFallMovementState)

protected:
	void OnBeforeMove() override;
	void Move(Vector2, Vector2, float) override;

private:
	bool IsPlayingOtherClip() const; // of a jump, or of what he does while he falls
	void StartFallAnimation();
	void Steer();
	bool TryHangOnWall();
	bool IsHanging() const;
	void TryLand(float fallingState);
	bool HasGroundWithin(float height) const;

	std::shared_ptr<const FreeFallMoveStateSettings> _settings;
	ICameraManager& _cameraManager;
	AnimatorKey _fallingStateKey;
	AnimatorKey _beginFallTrigger;
	AnimatorKey _beginFallId;

	Vector2 _horizontalVelocity;
	float _maxHorizontalSpeed = 0;
	bool _isLanding = false; // the landing has begun, and the state waits to be left
	Ref<IActiveSkill> _hang; // the skill by which the unit last hung on a wall
	bool _isFallAnimationStarted = false;
};

} // namespace rooftop
