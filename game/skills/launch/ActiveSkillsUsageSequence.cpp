/*
 * Answers which skills a button family may start, and which may follow or interrupt a running
 * skill. GetSequence lists the candidates in the order to try them, and SkillExecuted must be told
 * of a successful start so that the turns advance. Both change the lists in place, so the order
 * lasts as long as the object does.
 */
#include "game/skills/launch/ActiveSkillsUsageSequence.h"

#include "game/skills/SkillModel.h"
#include "studio/ListUtility.h"

#include <algorithm>

namespace rooftop {

DESCRIBE(RandomSkillsSequence, Sequence, (IsShuffled, NotSaved))
DESCRIBE(SkillUsageSequence, SkillFamily, RandomSequence, Sequence)
DESCRIBE(SkillSequenceRule, Skill, NextAvailableSkills)
DESCRIBE(ActiveSkillsUsageSequence, SkillsExecutionOrderByFamily, SkillRunsAsSequence, SkillInterruptors)

std::vector<std::shared_ptr<const ActiveSkillModel>> SkillUsageSequence::GetSequence()
{
	// The result is a copy, so SkillExecuted may reorder the groups while a caller still walks
	// through it.
	std::vector<std::shared_ptr<const ActiveSkillModel>> all;
	for (RandomSkillsSequence& group : RandomSequence)
	{
		// The exchange returns the old flag, so a group is shuffled on the first call and
		// afterwards changes only by its turns.
		if (!std::exchange(group.IsShuffled, true))
			ListUtility::Shuffle(group.Sequence);
		all.insert(all.end(), group.Sequence.begin(), group.Sequence.end());
	}
	all.insert(all.end(), Sequence.begin(), Sequence.end());
	return all;
}

void SkillUsageSequence::SkillExecuted(const ActiveSkillModel& model)
{
	// Members are matched by address, so an equal model stored elsewhere doesn't count. The whole
	// group moves by one whichever member was used: A, B, C becomes C, A, B. A skill found in no
	// group changes nothing.
	for (RandomSkillsSequence& group : RandomSequence)
		if (std::ranges::any_of(group.Sequence, [&](const auto& member) { return member.get() == &model; }))
		{
			ListUtility::MoveForward(group.Sequence, 1);
			return;
		}
}

SkillUsageSequence* ActiveSkillsUsageSequence::FindSequence(std::string_view family)
{
	const auto found = std::ranges::find(SkillsExecutionOrderByFamily, family, &SkillUsageSequence::SkillFamily);
	return found == SkillsExecutionOrderByFamily.end() ? nullptr : found;
}

static const ActiveSkillsUsageSequence::Models& FindFollowers(const List<SkillSequenceRule>& rules, std::string_view key)
{
	// Static, because the function returns a reference that must outlive the call.
	static const ActiveSkillsUsageSequence::Models nobody;
	// The first rule with this key wins, so a second rule for the same skill has no effect.
	for (const SkillSequenceRule& rule : rules)
		if (rule.Skill && rule.Skill->Key == key)
			return rule.NextAvailableSkills;
	return nobody;
}

const ActiveSkillsUsageSequence::Models& ActiveSkillsUsageSequence::GetNextSkillsInSequence(
	std::string_view runningSkillKey) const
{
	return FindFollowers(SkillRunsAsSequence, runningSkillKey);
}

const ActiveSkillsUsageSequence::Models& ActiveSkillsUsageSequence::GetSkillsForInterruption(
	std::string_view runningSkillKey) const
{
	return FindFollowers(SkillInterruptors, runningSkillKey);
}

} // namespace rooftop
