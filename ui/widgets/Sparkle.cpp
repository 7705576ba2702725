/*
 * Runs a configured move from the place the object had when created.
 */
#include "ui/widgets/Sparkle.h"

#include "engine/scene/SceneObject.h"
#include "studio/tweens/TweenUtility.h"

namespace rooftop {

DESCRIBE_DERIVED(Sparkle, Component, Move, PlaysWhenEnabled)

void Sparkle::WhenCreated() { _start = Object().LocalPosition(); }

void Sparkle::WhenEnabled()
{
	if (PlaysWhenEnabled)
		Play();
}

void Sparkle::Play()
{
	_move.Kill();
	// An interrupted move leaves the object on its way, so each play goes back first.
	Object().SetLocalPosition(_start);
	_move = TweenUtility::StartMove(Object(), Move);
}

} // namespace rooftop
