/*
 * Answers every movement call without moving anything: speeds are zero, setters forget what they
 * are given and updates do nothing.
 */
#pragma once

#include "base/maths/Vector2.h"
#include "game/movement/IUnitMovement.h"
#include "game/movement/MovementStats.h"

namespace rooftop {

// For units that nobody moves. Tests override what they watch.
struct StandingStill : IUnitMovement
{
	// Refers to the member below, so the settings live only as long as this object.
	const UnitMovementSettings& Settings() const override { return None; }
	void SetSettings(const MovementStats&) override {}
	float GetSpeed(bool) const override { return 0; }
	float WalkSpeed() const override { return 0; }
	float RunSpeed() const override { return 0; }
	void SetRunSpeed(float) override {}
	// One, unlike the zero speeds around it, leaves whatever is multiplied by it unchanged.
	float SpeedScale() const override { return 1; }
	float CachedGroundedSpeed() const override { return 0; }
	void SetCachedGroundedSpeed(float) override {}
	void Move(Vector2, bool) override {}
	void MoveAndLook(Vector2, Vector2, bool) override {}
	void StopMove() override {}
	// Reports success at once, so a caller that repeats the call until it succeeds is through
	// after the first.
	bool TrySlowStop() override { return true; }
	void LookAtTarget(const Vector3&, bool) override {}
	bool DisableRootMotion() const override { return false; }
	void SetDisableRootMotion(bool) override {}
	std::string_view CurrentMoveTactic() const override { return {}; }
	void OnUpdate() override {}
	void OnLightUpdate() override {}
	void OnLateUpdate() override {}

	UnitMovementSettings None;
};

} // namespace rooftop
