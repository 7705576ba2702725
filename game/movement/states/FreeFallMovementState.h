#pragma once

#include "engine/animation/AnimatorKey.h"
#include "game/movement/states/AbstractMovementState.h"

namespace rooftop {

class IActiveSkill;
class ICameraManager;
struct FreeFallMoveStateSettings;

// From 0 on, by how fast it falls and what the settings make of that.
float FallingStateOf(const IUnit& unit, const FreeFallMoveStateSettings& settings);

// Falls, also upwards, and lets itself be steered a little. It ends near the ground, at a wall or by a skill.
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
	bool IsPlayingWebJumpAnimation() const;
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
	bool _isLanding = false; // it only waits to be left
	Ref<IActiveSkill> _hang; // on a wall, the last one
	bool _isFallAnimationStarted = false;
};

} // namespace rooftop
