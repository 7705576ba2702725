#pragma once

#include "base/ids/DistrictId.h"

#include <memory>

namespace rooftop {

class IBotTargetsStorage;
class IBotsBrain;
class IBotsBrainConfigStorage;
class IBotsBrainFactory;
class IBotsBrainProvider;
class IGameFeaturesConfiguration;
class IGameMetricWriter;
class IPlayerProvider;
class ISpawnPointsProvider;
class IUnit;
class IUnitFactory;
class SignalBus;
struct GameFeaturesConfig;
struct SpawnPlace;
struct UnitPreset;
struct Vector3;
struct WavePhaseConfig;

// What all enemies of one phase share: who leads them, their group, and where their deaths count.
class WaveFight
{
public:
	WaveFight(const IPlayerProvider& players, IUnitFactory& units, IBotsBrainFactory& brains,
		IBotsBrainProvider& brainRegistry, IBotsBrainConfigStorage& brainConfigs, IBotTargetsStorage& targets,
		const ISpawnPointsProvider& points, IGameMetricWriter& metrics, const IGameFeaturesConfiguration& features,
		SignalBus& signals);
	~WaveFight();

	// If there are several fights, the one that was set up last decides how enemies attack the player.
	void SetUp(const WavePhaseConfig& config);

	// From now on its enemies find each other and the player.
	void Begin();
	void SetPlay(bool isPlaying); // whether they attack
	void End();

	IUnit& SpawnEnemy(std::shared_ptr<const UnitPreset> preset, const SpawnPlace& place); // inactive at first
	void CountKill();
	int TotalAttacks() const;
	bool IsInSight(const Vector3& place) const; // of the player, where enemies wait for him

	SignalBus& Signals() { return _signals; }
	const GameFeaturesConfig& Features() const;

private:
	void ShareAttacks();

	const IPlayerProvider& _players;
	IUnitFactory& _units;
	IBotsBrainFactory& _brains;
	IBotsBrainProvider& _brainRegistry;
	IBotsBrainConfigStorage& _brainConfigs;
	IBotTargetsStorage& _targets;
	const ISpawnPointsProvider& _points;
	IGameMetricWriter& _metrics;
	const IGameFeaturesConfiguration& _features;
	SignalBus& _signals;
	std::unique_ptr<IBotsBrain> _brain;
	const WavePhaseConfig* _config = nullptr;
	DistrictId _district;
	bool _sharesAttacks = false;
};

} // namespace rooftop
