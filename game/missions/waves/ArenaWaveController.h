#pragma once

#include "game/missions/waves/AbstractWaveController.h"

namespace rooftop {

class ArenaPortal;
class ICameraManager;
struct ArenaWavePhaseConfig;

// Enemies who step out of portals. Each portal is for one of them at a time.
class ArenaWaveController final : public AbstractWaveController
{
public:
	ArenaWaveController(const ArenaWavePhaseConfig& config, WaveFight& fight, const ICameraManager& cameras)
		: AbstractWaveController(fight), _config(config), _cameras(cameras) {}

private:
	Flow<> SpawnUnits(bool isOneAFrame) override;
	bool IsInSight() const override;
	void LetFirstIn() override;
	void LetNextIn() override;
	void Activate(IUnit& enemy, int index) override;
	bool IsPlaceGone() const override;

	void Spawn(int count);
	std::vector<Ref<ArenaPortal>> ChoosePortals(int count) const; // those in the middle of the picture first
	Flow<> SendThrough(std::vector<Ref<ArenaPortal>> portals);
	Flow<> StepOut(int index);
	Flow<> LeaveNobodyWaiting();
	bool IsAnybodyThere() const;

	const ArenaWavePhaseConfig& _config;
	const ICameraManager& _cameras;
	std::vector<Ref<IUnit>> _units;
	int _sent = 0; // how many have gone to a portal
};

} // namespace rooftop
