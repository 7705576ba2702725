#pragma once

#include "base/records/Describe.h"

#include <vector>

namespace rooftop {

struct ActiveSkillModel;

// Skills that take turns, at first in any order. After each use the last of them becomes the first.
struct RandomSkillsSequence
{
	List<std::shared_ptr<const ActiveSkillModel>> Sequence = Empty;
	bool IsShuffled = false;

	DESCRIBED(RandomSkillsSequence)
};

// In which order the skills of one button are tried.
struct SkillUsageSequence
{
	std::string SkillFamily;
	List<RandomSkillsSequence> RandomSequence = Empty;                  // first
	List<std::shared_ptr<const ActiveSkillModel>> Sequence = Empty; // then

	std::vector<std::shared_ptr<const ActiveSkillModel>> GetSequence();
	void SkillExecuted(const ActiveSkillModel& model);

	DESCRIBED(SkillUsageSequence)
};

struct SkillSequenceRule
{
	std::shared_ptr<const ActiveSkillModel> Skill; // while it runs
	List<std::shared_ptr<const ActiveSkillModel>> NextAvailableSkills = Empty; // the first that can

	DESCRIBED(SkillSequenceRule)
};

// Which skill a hero's buttons start. The turns are those of the whole run, so take the live one.
struct ActiveSkillsUsageSequence
{
	using Models = List<std::shared_ptr<const ActiveSkillModel>>;

	List<SkillUsageSequence> SkillsExecutionOrderByFamily = Empty;
	List<SkillSequenceRule> SkillRunsAsSequence = Empty; // who may wait for the end of a skill
	List<SkillSequenceRule> SkillInterruptors = Empty;   // who may take its place at once

	SkillUsageSequence* FindSequence(std::string_view family); // null where there is none
	const Models& GetNextSkillsInSequence(std::string_view runningSkillKey) const;
	const Models& GetSkillsForInterruption(std::string_view runningSkillKey) const;

	DESCRIBED(ActiveSkillsUsageSequence)
};

} // namespace rooftop
