#pragma once

#include "base/Ref.h"
#include "engine/scene/Component.h"

#include <string>

namespace rooftop {

class Animator;

// Switches one parameter of an animator that is seen.
class AnimatorHelper : public Component
{
public:
	Ref<rooftop::Animator> Animator;
	std::string Param;

	void SetBool(bool value);

	DESCRIBED(AnimatorHelper)
};

} // namespace rooftop
