#pragma once

#include "base/ids/TutorialSequenceId.h"
#include "base/records/Describe.h"
#include "ui/battle/marks/TutorialArrowPosition.h"
#include "ui/tutorials/TutorialTargetObjectTag.h"

namespace rooftop {

struct IActionConfig;
struct IConditionConfig;

using ConditionList = List<Owned<IConditionConfig>>; // all of them must hold, so an empty one does
using ActionList = List<Owned<IActionConfig>>;       // done one after the other

// Something that the player shall do.
struct SkillTutorialStep
{
	std::string Name; // for the log
	ConditionList ActivationConditions = Empty; // to enter the step, and to stay in it
	ConditionList CompletionConditions = Empty;
	ActionList ActivateActions = Empty;
	ActionList CompleteActions = Empty;

	DESCRIBED(SkillTutorialStep)
};

// One tutorial. It fails when its step no longer holds, or when a window comes in between, and may begin anew.
struct SkillTutorialSequence
{
	TutorialSequenceId Id;
	List<Owned<SkillTutorialStep>> Steps = Empty;
	ConditionList CompleteConditions = Empty; // the player has learnt it, whatever step it is on; an empty list never says so
	ActionList FailActions = Empty;
	ActionList CompleteActions = Empty;

	void Check() const;

	DESCRIBED(SkillTutorialSequence)
};

struct SkillTutorialConfiguration
{
	List<Owned<SkillTutorialSequence>> TutorialSequences = Empty; // the first that can begin does

	DESCRIBED(SkillTutorialConfiguration)
};

// Points at a part of a window.
struct TutorialStep
{
	ConditionList ActivationConditions = Empty;
	ConditionList CompletionConditions = Empty; // the step shows until all of these hold; without any it never does
	TutorialTargetObjectTag HighlightObject{};
	TutorialArrowPosition ArrowPosition{};
	std::string StringParameter; // which one, where there are several: a skill, a hero, a level
	bool IsPointActive = false;  // all else is dimmed

	DESCRIBED(TutorialStep)
};

// A lesson in the menus. Of its steps the last one that is due shows, so a player who goes his own way is met where he is.
struct TutorialSequence
{
	TutorialSequenceId Id;
	ConditionList ActivationConditions = Empty;
	ConditionList CompleteConditions = Empty; // the player knows it already, wherever he has learnt it
	List<Owned<TutorialStep>> Steps = Empty;

	DESCRIBED(TutorialSequence)
};

struct MetaTutorialConfiguration
{
	List<Owned<TutorialSequence>> TutorialSequences = Empty; // the first one that is due is taught

	DESCRIBED(MetaTutorialConfiguration)
};

// What players are taught.
struct TutorialConfiguration
{
	MetaTutorialConfiguration Meta;
	SkillTutorialConfiguration Skills;

	DESCRIBED(TutorialConfiguration)
};

} // namespace rooftop
