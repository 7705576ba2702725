/*
 * Takes an enemy's attack series from his configuration, and keeps track of which can be played
 * and whose turn it is. Availability is worked out at the start and again on signals, not on each
 * request.
 */
#include "game/enemies/series/SeriesSystem.h"

#include "engine/scene/SceneObject.h"
#include "game/combat/ICombatManager.h"
#include "game/combat/IWeaponsManager.h"
#include "game/enemies/series/SkillsSeriesConfig.h"
#include "game/movement/IUnitBody.h"
#include "game/skills/IActiveSkillsManager.h"
#include "game/skills/SkillModel.h"
#include "game/units/IUnit.h"
#include "game/units/IUnitCondition.h"
#include "game/units/IUnitState.h"
#include "game/units/IUnitStats.h"
#include "game/units/StatsUtility.h"

namespace rooftop {

SeriesSystem::SeriesSystem(IUnit& unit, std::span<const Owned<SkillsSeriesConfig>> series) : _unit(unit)
{
	const float strength = unit.Stats().GetStat(StatsUtility::BaseDamageMultiplier);
	for (const Owned<SkillsSeriesConfig>& config : series)
	{
		float impact = 0;
		for (const SkillsSeriesStepConfig& step : config->Skills)
		{
			unit.CombatManager().ActiveSkills().Add(step.Skill);
			impact += step.Skill->AttackImpact();
		}
		// Skill impacts of 10 and 15 with a strength of 2 count as 50. A strength of 0 is taken as
		// 1, which gives 25 instead of wiping out the impact.
		_series.push_back({*config, impact * (strength == 0 ? 1 : strength)});
	}
	RefreshAvailableSeries();
	const auto refresh = [this] { RefreshAvailableSeries(); };
	_stageChanged = unit.State().OnHealthStageChange().Subscribe(refresh);
	if (const auto* hands = unit.Body().Transform().Find<IWeaponsManager>())
	{
		_weaponReplaced = hands->ReplaceWeapon().Subscribe(refresh);
		_weaponDropped = hands->Dropped().Subscribe(refresh);
	}
}

void SeriesSystem::RefreshAvailableSeries()
{
	for (SkillsSeries& series : _series)
	{
		const Owned<IUnitCondition>& condition = series.Config.IsAvailable;
		// A series without steps is never available, whatever its condition says.
		series.IsAvailable = !series.Config.Skills.IsEmpty() && (!condition || condition->IsPassed(_unit));
	}
}

const SkillsSeries* SeriesSystem::TryGetAvailableSeries()
{
	// With three series, the index at 2 and only series 0 available, it moves on to 0 and stays
	// there. If none is available, it goes once round and ends where it began.
	for (std::size_t i = 0; i < _series.size(); ++i, MoveOn())
		if (_series[_seriesIndex].IsAvailable)
			return &_series[_seriesIndex];
	return nullptr;
}

// Needs at least one series, since the remainder by zero is undefined; the loop above doesn't get
// here with an empty list.
void SeriesSystem::MoveOn() { _seriesIndex = (_seriesIndex + 1) % _series.size(); }

} // namespace rooftop
