#pragma once

#include "app/testing/ICheatOptions.h"
#include "base/ids/ArenaId.h"
#include "base/ids/DistrictId.h"
#include "metagame/rules/metrics/IGameMetric.h"

namespace rooftop {

class IArenaConfiguration;
class IGameMetricWriter;

// What would happen in play, told by hand: the battle pass, districts and skins advance by it.
class GameMetricCheatOptions final : public ICheatOptions
{
public:
	GameMetricCheatOptions(IGameMetricWriter& metrics, const IArenaConfiguration& arenas)
		: _metrics(metrics), _arenas(arenas) {}

	void ListOptions(DebugOptions& options) override;

private:
	DistrictId District() const;
	void Send(int count, const IGameMetric& metric);

	IGameMetricWriter& _metrics;
	const IArenaConfiguration& _arenas;

	DistrictId _district; // none until one is picked
	int _kills = 0;
	int _missions = 0;
	MissionFamily _missionFamily = MissionFamily::Debug;
	MissionType _missionType = MissionType::Fight;
	int _lootBoxes = 0;
	LootBoxType _lootBoxType = LootBoxType::Chest;
	ArenaId _arena; // none until one is picked
	int _arenaMissions = 0;
};

} // namespace rooftop
