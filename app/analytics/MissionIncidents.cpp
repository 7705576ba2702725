/*
 * Watches a running mission for moments worth an event. Entering battle is told as accepting the
 * level, provided that an enemy of the current mission has noticed the player. Cutscene starts go
 * to the level service and skips to the general reports, while each loss of health is checked for
 * a destroyed generator. Initialize connects these sources, and no state is kept between them.
 */
#include "app/analytics/MissionIncidents.h"

#include "base/events/SignalBus.h"
#include "game/analytics/AnalyticUtility.h"
#include "game/analytics/ILevelAnalyticService.h"
#include "game/analytics/LevelPlayAction.h"
#include "game/enemies/IEnemyGroupService.h"
#include "game/flow/ICutsceneManager.h"
#include "game/missions/IMissionInfo.h"
#include "game/missions/MissionEnvironmentId.h"
#include "game/missions/MissionProviders.h"
#include "game/signals/SubtractUnitHealthSignal.h"
#include "game/units/IHealthSystem.h"
#include "game/units/IPlayerProvider.h"
#include "game/units/IUnit.h"
#include "game/units/IUnitAttributesState.h"
#include "game/units/IUnitState.h"
#include "game/units/UnitAttribute.h"

#include <algorithm>

namespace rooftop {

void MissionIncidents::Initialize()
{
	_listeners.push_back(_players.IsInBattle().Subscribe([this](bool isInBattle) {
		// The battle flag alone doesn't say whose fight it is, so the mission's own enemies are
		// asked. Leaving battle reports nothing.
		if (isInBattle && IsNoticedByEnemies())
			_levels.SendLevelEvent(LevelPlayAction::Accept, "", nullptr);
	}));
	_listeners.push_back(_cutscenes.OnStart.Subscribe([this](const GameObjectAssetId& cutscene) {
		_levels.SendCutsceneStartedEvent(std::string(cutscene.View()));
	}));
	_listeners.push_back(
		_cutscenes.OnSkip.Subscribe([this](const GameObjectAssetId& cutscene, double playedTime, double duration) {
			_reports.SendCutsceneSkipped(cutscene.View(), playedTime, duration);
		}));
	_listeners.push_back(_signals.Subscribe<SubtractUnitHealthSignal>(
		[this](const SubtractUnitHealthSignal& signal) { ReportGenerator(signal); }));
}

// Only enemies of the mission count, not those of any other fight in the city.
bool MissionIncidents::IsNoticedByEnemies() const
{
	// The mission's environment id doubles as the id of its enemy group. Without a mission the
	// answer is false and no group is looked up.
	const auto mission = _missions.CurrentMissionInfo();
	return mission
		&& std::ranges::any_of(_groups.Get(EnemyGroupId(mission->MissionEnvironmentId().View())), [](const Ref<IUnit>& enemy) {
			   // The group may hold empty references, which have to be passed over before the
			   // state is read.
			   return enemy && enemy->State().Attributes().Has(UnitAttribute::HasAgro);
		   });
}

void MissionIncidents::ReportGenerator(const SubtractUnitHealthSignal& signal) const
{
	const IUnit& unit = *signal.Unit;
	// There is no generator type to ask for: an enemy that can't move and has less than one health
	// point left is taken for one. The signal must bring a unit, as it is read unchecked.
	if (unit.Team() == UnitType::Enemy && unit.Health().CurrentHp() < 1
		&& unit.State().Attributes().Has(UnitAttribute::StaticUnit))
		_reports.SendGeneratorDestroyed();
}

} // namespace rooftop
