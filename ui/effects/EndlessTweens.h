#pragma once

#include "engine/scene/Component.h"
#include "engine/tween/Sequence.h"
#include "studio/tweens/AnimationConfigs.h"

namespace rooftop {

// Decoration that moves by itself as long as it is seen, also during a pause. `TweenUtility` knows how.
class EndlessTween : public Component
{
public:
	void WhenEnabled() override;
	void WhenDisabled() override { _sequence.Kill(); }

	DESCRIBED(EndlessTween)

protected:
	virtual Sequence Start() = 0;

	Sequence _sequence;
};

// An image that fades out and in again.
class FadeImageView : public EndlessTween
{
public:
	FadeAnimationConfig AnimationConfig;

	DESCRIBED(FadeImageView)

protected:
	Sequence Start() override;
};

// Something that goes to and fro. It returns to its place when it is hidden.
class MoveView : public EndlessTween
{
public:
	MoveAnimationConfig Config;

	void WhenDisabled() override;

	DESCRIBED(MoveView)

protected:
	Sequence Start() override;

	Vector3 _startPosition;
};

// Like `MoveView`, but it comes in from further away.
class MoveWithPrepareView : public MoveView
{
public:
	DESCRIBED(MoveWithPrepareView)

protected:
	Sequence Start() override;
};

// An image that grows and fades, again and again.
class PulseAndFadeView : public EndlessTween
{
public:
	ScaleAndFadeAnimationConfig AnimationConfig;

	DESCRIBED(PulseAndFadeView)

protected:
	Sequence Start() override;
};

class PulseView : public EndlessTween
{
public:
	rooftop::ScaleAnimationConfig ScaleAnimationConfig;
	Vector3 BaseScale = Vector3::One;

	DESCRIBED(PulseView)

protected:
	Sequence Start() override;
};

} // namespace rooftop
