#pragma once

#include "game/missions/waves/AbstractWaveController.h"

namespace rooftop {

class ActionPoint;
struct WaveConfig;

// A wave whose enemies stand at the action points of a mission.
class WaveController final : public AbstractWaveController
{
public:
	WaveController(const WaveConfig& config, WaveFight& fight) : AbstractWaveController(fight), _config(config) {}

	float StartNextWaveCondition() const;

private:
	struct Seat
	{
		Ref<ActionPoint> Point;
		int UnitIndex;
	};

	Flow<> SpawnUnits(bool isOneAFrame) override;
	void Spawn(ActionPoint& point, int unitIndex);
	void Activate(IUnit& enemy, int index) override;
	bool IsPlaceGone() const override;

	const WaveConfig& _config;
	std::vector<Seat> _seats; // where each enemy stands
};

} // namespace rooftop
