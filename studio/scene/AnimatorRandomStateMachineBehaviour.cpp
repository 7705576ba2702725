/*
 * On entering its state, picks one of the named states at random, writes its index to an integer
 * parameter and plays it. Check rejects an empty list, from which Enter couldn't choose.
 */
#include "studio/scene/AnimatorRandomStateMachineBehaviour.h"

#include "base/Errors.h"
#include "base/random/RandomUtility.h"
#include "engine/animation/Animator.h"

namespace rooftop {

DESCRIBE_DERIVED(AnimatorRandomStateMachineBehaviour, AnimatorStateBehaviour, TriggerName, StatesNames)

void AnimatorRandomStateMachineBehaviour::Enter(Animator& animator, int layer) const
{
	const int chosen = RandomUtility::GetRandom(StatesNames.Count());
	// With the TriggerName "Idle" and index 2, the parameter "IdleId" becomes 2. It is set even if
	// the state stays the same.
	animator.SetInt(TriggerName + "Id", chosen);
	const AnimatorKey state = StatesNames[chosen];
	// If the layer is already in the chosen state, that state just goes on.
	if (state.Hash != animator.State(layer).NameHash)
		animator.Play(state, layer);
}

void AnimatorRandomStateMachineBehaviour::Check()
{
	if (StatesNames.IsEmpty())
		throw ConfigurationException("There are no states to choose from.");
}

} // namespace rooftop
