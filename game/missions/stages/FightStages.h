#pragma once

#include "game/missions/phases/TrafficPhases.h"
#include "game/missions/places/ActionPoint.h"
#include "game/missions/stages/Defence.h"
#include "game/missions/stages/IStage.h"
#include "game/missions/waves/SingleWavePhase.h"

namespace rooftop {

class ArenaPortal;
struct BrainConfig;

// Enemies wait where the mission stands, wave after wave: a mission of its own, or a stage of one.
struct Fight
{
	List<WaveConfig> Waves = Empty;
	std::shared_ptr<const BrainConfig> BotsBrainConfig; // how they share their attacks; null: as always
	bool ClearWavesOnExit = false;                      // also the dead vanish at once
	float FightProgressToCompletePhase = 1;             // how much of all their health must be gone

	void AddWaves(const IMissionInfo& mission, PhaseConfigs& phases) const;
	void Check(ContentReader& reader) const;
};

struct FightStage : IStage, Fight, RoadBlock
{
	void AddPhases(const std::shared_ptr<const IMissionInfo>& mission, PhaseConfigs& phases) const override;
	void Check(ContentReader& reader) const override { Fight::Check(reader); }

	DESCRIBED(FightStage)
};

// One wave, which may wait for a signal to attack.
struct SingleWaveFightStage : IStage
{
	Owned<rooftop::SingleWavePhaseConfig> SingleWavePhaseConfig;

	void AddPhases(const std::shared_ptr<const IMissionInfo>& mission, PhaseConfigs& phases) const override;
	void Check(ContentReader& reader) const override;

	DESCRIBED(SingleWaveFightStage)
};

// The player protects somebody until his work is done.
struct DefendObjectStage : IStage, Defence, RoadBlock
{
	void AddPhases(const std::shared_ptr<const IMissionInfo>& mission, PhaseConfigs& phases) const override;
	void Check(ContentReader& reader) const override { Defence::Check(reader); }

	DESCRIBED(DefendObjectStage)
};

// Enemies step out of portals, as `ArenaWavePhaseConfig` tells: a mission of its own, or a stage of one.
struct ArenaFight
{
	bool DisableArenaProgressionPopup = false;
	List<Ref<ArenaPortal>> Portals = Empty;
	List<WaveUnitGroupConfig> UnitGroupConfigs = Empty;
	int TargetEnemyCount = 0;
	float ActivePortalDelay = 0;
	float AppearDuration = 0;
	float SpawnEnemyDelay = 0;
	std::shared_ptr<const BrainConfig> BotsBrainConfig;
	float FightProgressToCompletePhase = 1;

	void AddWave(const IMissionInfo& mission, PhaseConfigs& phases) const;
	void Check(ContentReader& reader) const;
};

struct ArenaStage : IStage, ArenaFight, RoadBlock
{
	void AddPhases(const std::shared_ptr<const IMissionInfo>& mission, PhaseConfigs& phases) const override;
	void Check(ContentReader& reader) const override { ArenaFight::Check(reader); }

	DESCRIBED(ArenaStage)
};

} // namespace rooftop
