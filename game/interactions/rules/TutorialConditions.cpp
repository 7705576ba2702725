/*
 * Plain functions, each answering one tutorial condition from its config and, where needed, from a
 * service, the clock or the scene. They keep no state of their own, and AddTutorialConditions
 * hands them all to the container as rules.
 */
#include "engine/frame/FrameLoop.h"
#include "engine/preferences/Preferences.h"
#include "engine/scene/SceneObject.h"
#include "game/interactions/ISkillTutorialContext.h"
#include "game/interactions/rules/Rule.h"
#include "game/interactions/rules/Rules.h"
#include "metagame/config/conditions/ConditionConfigs.h"
#include "metagame/rules/player/ITutorialService.h"
#include "ui/tutorials/ITutorialObjects.h"

// What tutorials go by, besides what the player does.

namespace rooftop {

static bool FalseCondition(const FalseConditionConfig&) { return false; }

static bool TutorialEventExistsCondition(
	const TutorialEventExistsConditionConfig& asked, const ITutorialService& tutorials)
{
	return tutorials.HasEvent(asked.TutorialEventId);
}

static bool WaitFromStepActivationCondition(
	const WaitFromStepActivationConditionConfig& asked, const ISkillTutorialContext& tutorial)
{
	// SkillTutorialController::Enter stamps a step from this same clock, so the two times can be
	// compared. With Seconds at 3, a step entered at 10.0 holds from 13.0 on.
	const double now = FrameLoop::Current().Time().UnscaledTime();
	return now - tutorial.CurrentStepActivationTimestamp() >= asked.Seconds;
}

static bool GameObjectActiveCondition(const GameObjectActiveConditionConfig& asked, const ITutorialObjects& objects)
{
	const SceneObject* object = objects.GetObjectByTag(asked.TargetObjectTag.View());
	// An object that isn't found fails the condition either way, even if an inactive one is asked
	// for.
	return object && object->IsActiveInHierarchy() == asked.IsActive;
}

static bool SessionCountGreaterCondition(const SessionCountGreaterConditionConfig& asked)
{
	// Strictly greater: with 3 asked, it holds from a count of 4.
	return Preferences::Current().SessionCount() > asked.SessionCount;
}

void AddTutorialConditions(Container& container)
{
	AddRules<FalseCondition, TutorialEventExistsCondition, WaitFromStepActivationCondition,
		GameObjectActiveCondition, SessionCountGreaterCondition>(container);
}

} // namespace rooftop
