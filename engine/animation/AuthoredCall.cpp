/*
 * Passes a call from content to the listeners on its target; without a target nothing happens.
 */
#include "engine/animation/AuthoredCall.h"

#include "engine/animation/ClipListener.h"
#include "engine/scene/SceneObject.h"

namespace rooftop {

DESCRIBE(AuthoredCall, Target, Method, Argument)

void AuthoredCall::Run() const
{
	if (Target)
		ClipListener::Tell(*Target, {.Method = Method, .Argument = Argument});
}

} // namespace rooftop
