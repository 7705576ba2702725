/*
 * Swaps the controller of a running animator while its parameters and layer weights survive, and
 * separately saves and replays the state of each layer. The switch doesn't carry the states over
 * by itself, so a caller whose clips should go on saves them before it and restores them after.
 */
#include "game/units/animator/SwitchAnimatorController.h"

#include <algorithm>

namespace rooftop {

void SwitchAnimatorController(Animator& animator, std::shared_ptr<const AnimatorController> controller)
{
	std::vector<std::pair<AnimatorKey, float>> values;
	// Triggers are left out, so one that is still pending isn't copied as if it were a value.
	for (const AnimatorRules::Parameter& parameter : AnimatorRules::Of(animator.Controller).Parameters)
		if (!parameter.IsTrigger)
			values.emplace_back(parameter.Hash, animator.GetFloat(parameter.Hash));
	std::vector<float> weights;
	for (int layer = 0; layer < animator.LayerCount(); ++layer)
		weights.push_back(animator.LayerWeight(layer));

	animator.Controller = std::move(controller);
	// The new controller may have another number of layers. With 3 saved weights and 2 layers now,
	// the third weight is dropped; with 4 layers, the fourth keeps its own.
	const int layers = std::min(animator.LayerCount(), static_cast<int>(weights.size()));
	for (int layer = 0; layer < layers; ++layer)
		animator.SetLayerWeight(layer, weights[layer]);
	for (const auto& [parameter, value] : values)
		animator.SetFloat(parameter, value);
	animator.Refresh();
}

std::vector<AnimatorStateInfo> SaveLayerStateInfo(Animator& animator)
{
	std::vector<AnimatorStateInfo> states;
	for (int layer = 0; layer < animator.LayerCount(); ++layer)
		states.push_back(animator.State(layer));
	return states;
}

void RestoreLayerStateInfo(Animator& animator, std::span<const AnimatorStateInfo> states)
{
	const int layers = std::min(animator.LayerCount(), static_cast<int>(states.size()));
	for (int layer = 0; layer < layers; ++layer)
		if (states[layer].NameHash != 0) // or else it has none
			animator.Play(states[layer].NameHash, layer, states[layer].NormalizedTime);
}

} // namespace rooftop
