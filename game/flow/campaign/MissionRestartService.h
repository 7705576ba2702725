/*
 * Declares the service whose one public step, InitiateRestart, reports first and then restarts. It
 * holds nothing but references, so what the constructor gets must outlive it.
 */
#pragma once

#include "game/missions/IMissionRestartService.h"

namespace rooftop {

class IActiveEnemyProvider;
class IAnalytics;
class IArenaMissionInfoProvider;
class IArenaSetProvider;
class ICurrentMissionDataProvider;
class ISideMissionProvider;
class SignalBus;

// Stops the enemies, and tells the studio and whoever sets up the mission.
class MissionRestartService final : public IMissionRestartService
{
public:
	MissionRestartService(const IActiveEnemyProvider& enemies, const ICurrentMissionDataProvider& chains,
		const ISideMissionProvider& sideMissions, const IArenaMissionInfoProvider& arena, const IArenaSetProvider& arenas,
		IAnalytics& analytics, SignalBus& signals)
		: _enemies(enemies), _chains(chains), _sideMissions(sideMissions), _arena(arena), _arenas(arenas),
		  _analytics(analytics), _signals(signals) {}

	void InitiateRestart() override;

private:
	void Report() const;

	const IActiveEnemyProvider& _enemies;
	const ICurrentMissionDataProvider& _chains;
	const ISideMissionProvider& _sideMissions;
	// Asked only when _chains has no current mission.
	const IArenaMissionInfoProvider& _arena;
	// Serves twice: a current arena id ends the restart after the report, and its count numbers an
	// arena mission.
	const IArenaSetProvider& _arenas;
	IAnalytics& _analytics;
	SignalBus& _signals;
};

} // namespace rooftop
