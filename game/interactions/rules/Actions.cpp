/*
 * Carries out two actions on the objects registered under a tag: one plays or resets an animation,
 * the other switches objects on or off. Both work on a copied list of targets, and an unknown tag
 * gives an empty list, so nothing happens.
 */
#include "engine/animation/AnimationPlayer.h"
#include "engine/assets/ContentRule.h"
#include "engine/scene/SceneObject.h"
#include "game/interactions/ActionConfigs.h"
#include "game/interactions/rules/Rule.h"
#include "game/interactions/rules/Rules.h"
#include "ui/tutorials/ITutorialTargetObjectRegistry.h"

namespace rooftop {

DESCRIBE_INTERFACE(IActionConfig)
DESCRIBE(ToggleAnimationActionConfig, TargetObjectTag, AnimationClipName, Play)
RULE(ToggleAnimationActionConfig, AnimationClipName, Names("clip"))
DESCRIBE(ToggleTutorialTargetObjectActionConfig, TargetObjectTag, State)
RULE(ToggleAnimationActionConfig, TargetObjectTag, Names("registered object"))
RULE(ToggleTutorialTargetObjectActionConfig, TargetObjectTag, Names("registered object"))

// Returns a copy, since objects may come or go while an action changes them.
static std::vector<Ref<SceneObject>> FindTargets(const ITutorialTargetObjectRegistry& registry, const std::string& tag)
{
	const auto known = registry.FindGameObjects(tag);
	return {known.begin(), known.end()};
}

static void ToggleAnimationAction(
	const ToggleAnimationActionConfig& action, const ITutorialTargetObjectRegistry& registry)
{
	for (const Ref<SceneObject>& target : FindTargets(registry, action.TargetObjectTag))
	{
		// A dead reference and an object without a player are both passed over, and the other
		// targets still get the action.
		auto* animation = target ? target->Find<AnimationPlayer>() : nullptr;
		if (!animation)
			continue;
		if (action.Play)
		{
			animation->Play(action.AnimationClipName);
			continue;
		}
		// The rewound clip is sampled before the stop, so that the object shows its start and not
		// the pose it had reached.
		animation->Rewind();
		animation->Sample();
		animation->Stop();
	}
}

static void ToggleTutorialTargetObjectAction(
	const ToggleTutorialTargetObjectActionConfig& action, const ITutorialTargetObjectRegistry& registry)
{
	// Switching one target may end another, so each is tested only at its turn.
	for (const Ref<SceneObject>& target : FindTargets(registry, action.TargetObjectTag))
		if (target)
			target->SetActive(action.State);
}

void AddActions(Container& container)
{
	AddRules<ToggleAnimationAction, ToggleTutorialTargetObjectAction>(container);
}

} // namespace rooftop
