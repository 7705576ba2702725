#pragma once

#include "base/Ref.h"
#include "engine/animation/ClipListener.h"
#include "engine/scene/Component.h"

#include <string>

namespace rooftop {

class Animator;

// Switches one parameter of an animator that is seen.
class AnimatorHelper : public Component, public ClipListener
{
public:
	Ref<rooftop::Animator> Animator;
	std::string Param;

	void SetBool(bool value);

	CALLED_BY_CONTENT(SetBool)
	DESCRIBED(AnimatorHelper)
};

} // namespace rooftop
