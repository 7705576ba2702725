#pragma once

#include "engine/animation/AnimatorController.h"
#include "engine/animation/HumanBone.h"

namespace rooftop {

// Switches an object at a bone on or off while its state lasts.
class GameObjectEnableStateMachineBehaviour : public AnimatorStateBehaviour
{
public:
	std::string GameObjectName; // its path below the bone
	HumanBone TargetBone = HumanBone::Hips;
	bool Enable = false;

	void Enter(Animator& animator, int) const override { SetActive(animator, Enable); }
	void Exit(Animator& animator, int) const override { SetActive(animator, !Enable); }

	DESCRIBED(GameObjectEnableStateMachineBehaviour)

private:
	void SetActive(Animator& animator, bool isActive) const;
};

} // namespace rooftop
