#pragma once

#include "engine/animation/AnimatorController.h"

namespace rooftop {

// Goes on from its state to one of several by chance, which may be the same.
class AnimatorRandomStateMachineBehaviour : public AnimatorStateBehaviour
{
public:
	std::string TriggerName; // with "Id" behind it, the parameter that tells which one it is
	List<std::string> StatesNames;

	void Enter(Animator& animator, int layer) const override;
	void Check();

	DESCRIBED(AnimatorRandomStateMachineBehaviour)
};

} // namespace rooftop
