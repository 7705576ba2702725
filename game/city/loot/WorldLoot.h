#pragma once

#include "base/maths/Vector2.h"
#include "base/maths/Vector3.h"
#include "engine/flow/Flow.h"
#include "game/city/Throwable.h"

namespace rooftop {

// A piece that is thrown, lies there for a moment and flies back to where it came from. Nobody picks it up.
class WorldLoot : public Throwable
{
public:
	Vector3 TargetOffset = {0, 0.5f, 0};
	Vector2 CycleDuration = {0.7f, 0.8f}; // seconds until it flies back, and seconds of that flight
	float TargetVerticalOffset = 0.62f;

	void OnThrow(const Vector3& position) override;
	void Release() override;

	DESCRIBED(WorldLoot)

private:
	Flow<> FlyBack(Vector3 target);
};

} // namespace rooftop
