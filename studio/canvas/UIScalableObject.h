#pragma once

#include "base/events/Event.h"
#include "base/maths/Curve.h"
#include "base/maths/Vector3.h"
#include "engine/animation/AuthoredCall.h"
#include "engine/animation/ClipListener.h"
#include "engine/flow/Flow.h"
#include "engine/flow/Task.h"
#include "engine/scene/Component.h"

namespace rooftop {

enum class ScaleLoopType
{
	PingPong,
	Repeat,
};
ENUM(ScaleLoopType, PingPong, Repeat)

enum class MoveType
{
	Linear,
	Curve,
};
ENUM(MoveType, Linear, Curve)

// Scales objects from one size to another, over and over.
class UIScalableObject : public Component, public ClipListener
{
public:
	List<Ref<SceneObject>> ObjectsForScale; // by default its own
	bool PlayOnAwake = true; // each time that it is enabled
	bool Loop = true;
	ScaleLoopType LoopType = ScaleLoopType::PingPong;
	Vector3 StartScale;
	Vector3 FinalScale;
	float AnimationLength = 0; // seconds
	MoveType Type = MoveType::Linear;
	rooftop::Curve Curve;
	List<AuthoredCall> StopEvent; // what happens whenever an animation ends

	// An animation ended, by itself or because its object was disabled, or it can't begin on an inactive object.
	Event<> FinishAction;

	void StartScaling();
	void StartScaling(float duration);
	void StopCoroutine();

	// Gives the objects the scale that they have after this part of the animation.
	void Scale(float fraction) const;

	void WhenEnabled() override;
	void WhenDisabled() override;

	CALLED_BY_CONTENT(StartScaling, StopCoroutine)
	DESCRIBED(UIScalableObject)

private:
	Flow<> ScaleLoop(float loopDuration);
	void Finish();

	Task<> _coroutine;
	bool _isFinishing = false;
};

} // namespace rooftop
