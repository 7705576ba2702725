/*
 * Runs a loop while the component is enabled that picks a unit and hands it to the target
 * selector. Enabling builds the searchers from the configuration, in the same order, so an index
 * into the conditions is also an index into the searchers. Each round asks the running skill first
 * and the searchers only if no skill runs.
 */
#include "game/skills/search/SelectTargetComponent.h"

#include "base/container/Container.h"
#include "engine/flow/Waits.h"
#include "game/combat/ICombatManager.h"
#include "game/skills/IActiveSkill.h"
#include "game/skills/IActiveSkillsManager.h"
#include "game/skills/ISkillTarget.h"
#include "game/skills/SearchUnitConfig.h"
#include "game/units/IUnit.h"
#include "game/units/IUnitCondition.h"
#include "studio/config/IConfigProviderService.h"

#include <algorithm>

namespace rooftop {

DESCRIBE(SelectTargetConditionsConfig, UnitCondition, SearchConfigs)
DESCRIBE(SelectTargetConfig, TickRate, Conditions)
DESCRIBE_DERIVED(SelectTargetComponent, UnitComponent, Config)

void SelectTargetComponent::Construct(
	ITargetSelector& targetSelector, const IConfigProviderService& configProviderService)
{
	_targetSelector = &targetSelector;
	_targetsConfig = &configProviderService.Need<TargetsSearchConfig>();
}

void SelectTargetComponent::WhenEnabled()
{
	_searchers.clear();
	for (const SelectTargetConditionsConfig& entry : Config.Conditions)
	{
		Searchers& searchers = _searchers.emplace_back();
		// The searcher keeps a reference to this configuration, so the entry must hold one and
		// keep it alive until the searchers are rebuilt.
		for (const auto& search : entry.SearchConfigs)
			searchers.emplace_back(Unit(), *search, *_targetsConfig);
	}
	_checkLoop.Start(SelectionLoop());
}

// Throws std::out_of_range for an index without searchers, as before the first enabling. The
// pointers belong to the searchers and end when the component is enabled again.
std::vector<IVolumeScanner*> SelectTargetComponent::GetScanners(int condition) const
{
	std::vector<IVolumeScanner*> scanners;
	for (const UnitSearcher& searcher : _searchers.at(condition))
		scanners.push_back(&searcher.Scanner());
	return scanners;
}

void SelectTargetComponent::WhenDisabled()
{
	// The loop has to stop first, or it could set a target again after the reset.
	_checkLoop.Stop();
	_targetSelector->Reset();
}

Flow<> SelectTargetComponent::SelectionLoop()
{
	// Read once, so a new TickRate counts from the next enabling.
	const float interval = Config.TickRate;
	while (true)
	{
		_selectableTarget.SetTarget(FindTarget());
		_targetSelector->SetTarget(_selectableTarget);
		co_await Seconds(interval);
	}
}

IUnit* SelectTargetComponent::FindTarget()
{
	const IActiveSkill* skill = Unit().CombatManager().ActiveSkills().RunningSkill();
	if (!skill)
		return SearchTarget();
	// A running skill without a target gives null here; the searches don't step in for it.
	const ISkillTarget* target = skill->SkillTarget();
	return target ? target->Unit() : nullptr;
}

IUnit* SelectTargetComponent::SearchTarget()
{
	// Entries added after enabling have no searchers yet: with 3 entries and 2 sets of searchers
	// only the first 2 are tried.
	const int count = std::min(Config.Conditions.Count(), static_cast<int>(_searchers.size()));
	for (int i = 0; i < count; ++i)
	{
		const Owned<IUnitCondition>& condition = Config.Conditions[i].UnitCondition;
		if (!condition || !condition->IsPassed(Unit()))
			continue;
		for (UnitSearcher& searcher : _searchers[i])
			if (const auto units = searcher.GetUnits(); !units.empty())
				return units[0].Get();
	}
	return nullptr;
}

} // namespace rooftop
