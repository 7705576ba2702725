#pragma once

#include "base/maths/Vector3.h"
#include "engine/scene/Component.h"
#include "engine/tween/Sequence.h"
#include "studio/tweens/AnimationConfigs.h"

namespace rooftop {

// A light that runs over something, again and again.
class Sparkle : public Component
{
public:
	MoveAnimationConfig Move;
	bool PlaysWhenEnabled = false;

	// Plays from the start.
	void Play();

	void WhenCreated() override;
	void WhenEnabled() override;
	void WhenDisabled() override { _move.Kill(); }

	DESCRIBED(Sparkle)

private:
	Vector3 _start;
	Sequence _move;
};

} // namespace rooftop
