/*
 * Turns the authored fight stages into phase configs, appended to the list the caller passes in.
 * Nothing is fought here: the stages only write settings and the mission's place into new configs,
 * and the order of the calls is the order in the list. `Check` runs apart from that and reports
 * gaps to the reader; `AddPhases` doesn't repeat its tests, so a single-wave stage without a
 * config must not get that far.
 */
#include "game/missions/stages/FightStages.h"

#include "base/records/ContentReader.h"
#include "base/records/Copy.h"
#include "game/enemies/BrainConfig.h"
#include "game/missions/IMissionInfo.h"
#include "game/missions/phases/MarkMissionPhase.h"
#include "game/missions/places/ArenaPortal.h"
#include "game/missions/waves/ArenaWavePhase.h"
#include "game/missions/waves/WavesPhase.h"

#include <algorithm>

namespace rooftop {

// `Fight` and `ArenaFight` aren't described themselves, so their fields are listed here with the
// stage that inherits them; a new field there needs a place in this list too.
DESCRIBE_DERIVED(FightStage, IStage, CarMovementBlockAreaRadius, Waves, BotsBrainConfig, ClearWavesOnExit,
	FightProgressToCompletePhase)
DESCRIBE_DERIVED(SingleWaveFightStage, IStage, SingleWavePhaseConfig)
DESCRIBE_DERIVED(DefendObjectStage, IStage, CarMovementBlockAreaRadius, UnitToDefend, Waves, BotsBrainConfig)
DESCRIBE_DERIVED(ArenaStage, IStage, CarMovementBlockAreaRadius, DisableArenaProgressionPopup, Portals, UnitGroupConfigs,
	TargetEnemyCount, ActivePortalDelay, AppearDuration, SpawnEnemyDelay, BotsBrainConfig, FightProgressToCompletePhase)

void Fight::AddWaves(const IMissionInfo& mission, PhaseConfigs& phases) const
{
	auto& fight = AddPhase<WavesPhaseConfig>(phases);
	fight.TakePlaceIn(mission);
	fight.WavesConfig = Waves;
	fight.BotsBrainConfig = BotsBrainConfig;
	fight.CompleteCondition = FightProgressToCompletePhase;
	fight.ClearUnitsOnExit = ClearWavesOnExit;
}

void Fight::Check(ContentReader& reader) const
{
	if (Waves.IsEmpty())
		reader.AddError(Waves, "A fight needs waves.");
}

void FightStage::AddPhases(const std::shared_ptr<const IMissionInfo>& mission, PhaseConfigs& phases) const
{
	BlockRoad(*mission, phases);
	if (mission->ShowMissionIndicator())
		AddPhase<MarkMissionPhaseConfig>(phases).MissionInfo = mission;
	AddWaves(*mission, phases);
}

void SingleWaveFightStage::AddPhases(const std::shared_ptr<const IMissionInfo>& mission, PhaseConfigs& phases) const
{
	// The mission's place goes into a copy, so the authored config stays as written and the stage
	// can add its phase again.
	const auto fight = CopyOf(*SingleWavePhaseConfig);
	// Kept before `TakePlaceIn` and written back after it, so a point of the author's own wins; if
	// it is missing or empty, the choice of `TakePlaceIn` stands.
	const SpawnPointId authored = fight->SpawnPointId;
	fight->TakePlaceIn(*mission);
	if (!authored.IsMissingOrEmpty())
		fight->SpawnPointId = authored;
	AddPhase(phases, fight);
}

void SingleWaveFightStage::Check(ContentReader& reader) const
{
	if (!SingleWavePhaseConfig)
		reader.AddError(SingleWavePhaseConfig, "Which wave comes?");
}

void DefendObjectStage::AddPhases(const std::shared_ptr<const IMissionInfo>& mission, PhaseConfigs& phases) const
{
	BlockRoad(*mission, phases);
	AddDefence(*mission, phases);
}

void ArenaFight::AddWave(const IMissionInfo& mission, PhaseConfigs& phases) const
{
	auto& fight = AddPhase<ArenaWavePhaseConfig>(phases);
	fight.TakePlaceIn(mission);
	fight.Portals = Portals;
	// Only the fresh copy of each group is moved from, so the authored groups stay whole.
	for (const WaveUnitGroupConfig& group : UnitGroupConfigs)
		fight.UnitGroupConfigs.Add(std::move(*CopyOf(group)));
	fight.BotsBrainConfig = BotsBrainConfig;
	fight.CompleteCondition = FightProgressToCompletePhase;
	fight.TargetEnemyCount = TargetEnemyCount;
	fight.ActivePortalDelay = ActivePortalDelay;
	fight.AppearDuration = AppearDuration;
	fight.SpawnEnemyDelay = SpawnEnemyDelay;
	fight.DisableArenaProgressionPopup = DisableArenaProgressionPopup;
}

void ArenaFight::Check(ContentReader& reader) const
{
	// One message covers all three, and `TargetEnemyCount` is 0 unless written, so leaving it out
	// is reported too.
	if (Portals.IsEmpty() || UnitGroupConfigs.IsEmpty() || TargetEnemyCount < 1)
		reader.AddError(Portals, "An arena needs Portals, UnitGroupConfigs and a TargetEnemyCount above 0.");
	for (const WaveUnitGroupConfig& group : UnitGroupConfigs)
		if (!group.Preset)
			reader.AddError(group, "Enemies need a Preset.");
}

void ArenaStage::AddPhases(const std::shared_ptr<const IMissionInfo>& mission, PhaseConfigs& phases) const
{
	BlockRoad(*mission, phases);
	AddWave(*mission, phases);
}

} // namespace rooftop
