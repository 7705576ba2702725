/*
 * Ties the enemies of a phase to one brain, and that brain to the player. SetUp must come first,
 * since it stores the config and creates the brain that later calls use. Begin registers the brain
 * and makes the player a target, and SetPlay switches the attacks. End stops them, takes the brain
 * out of the registry and resets the player's attack config if this fight had set it.
 */
#include "game/missions/waves/WaveFight.h"

#include "game/core/TryTo.h"
#include "game/enemies/IBotTargetsStorage.h"
#include "game/enemies/IBotsBrain.h"
#include "game/missions/ISpawnPoint.h"
#include "game/missions/ISpawnPointsProvider.h"
#include "game/missions/SpawnVariantsConfig.h"
#include "game/missions/waves/WavePhaseConfig.h"
#include "game/movement/IUnitBody.h"
#include "game/units/IPlayerProvider.h"
#include "game/units/IUnit.h"
#include "game/units/IUnitFactory.h"
#include "metagame/config/features/IGameFeaturesConfiguration.h"
#include "metagame/rules/metrics/IGameMetric.h"
#include "metagame/rules/metrics/IGameMetricWriter.h"

namespace rooftop {

WaveFight::WaveFight(const IPlayerProvider& players, IUnitFactory& units, IBotsBrainFactory& brains,
	IBotsBrainProvider& brainRegistry, IBotsBrainConfigStorage& brainConfigs, IBotTargetsStorage& targets,
	const ISpawnPointsProvider& points, IGameMetricWriter& metrics, const IGameFeaturesConfiguration& features,
	SignalBus& signals)
	: _players(players), _units(units), _brains(brains), _brainRegistry(brainRegistry), _brainConfigs(brainConfigs),
	  _targets(targets), _points(points), _metrics(metrics), _features(features), _signals(signals)
{
}

WaveFight::~WaveFight() = default;

void WaveFight::SetUp(const WavePhaseConfig& config)
{
	// Only the address is kept, so the config must live as long as the fight uses it.
	_config = &config;
	_district = _points.Get(config.SpawnPointId).DistrictId();
	ShareAttacks();
	_brain = _brains.Create(); // the brain asks right now how to share the attacks
}

// Does nothing if the config is already set, is null, or there is no player. SetUp may run before
// the player exists, which is why Begin tries again.
void WaveFight::ShareAttacks()
{
	IUnit* player = _players.Player();
	if (_sharesAttacks || !player || !_config->BotsBrainConfig)
		return;
	_brainConfigs.SetConfigForTarget(*player, _config->BotsBrainConfig);
	_sharesAttacks = true;
}

void WaveFight::Begin()
{
	ShareAttacks();
	_brainRegistry.Add(*_brain);
	if (IUnit* player = _players.Player())
		_targets.Add(*player);
}

void WaveFight::SetPlay(bool isPlaying) { _brain->SetPlay(isPlaying); }

void WaveFight::End()
{
	IUnit* player = _players.Player();
	// The exchange stands first, so the flag is cleared even if the player is gone. A fight that
	// never set a config leaves the player's alone, and a second End doesn't reset it again.
	if (std::exchange(_sharesAttacks, false) && player)
		_brainConfigs.ResetConfig(*player);
	_brain->SetPlay(false);
	_brainRegistry.Remove(_brain->Id());
}

IUnit& WaveFight::SpawnEnemy(std::shared_ptr<const UnitPreset> preset, const SpawnPlace& place)
{
	return _units.SpawnEnemy(
		std::move(preset), place.Position, place.Rotation, _brain->Id(), _config->EnemyGroupId, false);
}

bool WaveFight::IsInSight(const Vector3& place) const
{
	constexpr float FarthestSight = 80; // metres
	const IUnit* player = _players.Player();
	// Without a player nobody is waited for, so the answer is yes. Otherwise only distance counts,
	// not walls or where he looks: 80 metres is in sight, 81 is not.
	return !_config->WaitsForPlayer || !player || Distance(player->Body().Position(), place) <= FarthestSight;
}

void WaveFight::CountKill()
{
	// The district was read from the spawn point in SetUp, so a kill counts there wherever the
	// enemy falls.
	TryTo("count a kill", [this] { _metrics.WriteMetric(KillEnemyMetric{_district}); });
}

int WaveFight::TotalAttacks() const { return _brain->TotalAttacks(); }

const GameFeaturesConfig& WaveFight::Features() const { return _features.Get(); }

} // namespace rooftop
