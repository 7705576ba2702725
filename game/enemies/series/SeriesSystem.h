#pragma once

#include "base/events/Subscription.h"
#include "base/records/Owned.h"

#include <span>
#include <vector>

namespace rooftop {

class IUnit;
struct SkillsSeriesConfig;

struct SkillsSeries
{
	const SkillsSeriesConfig& Config;
	float AttackImpact = 0; // for whoever chooses a target
	bool IsAvailable = true;
};

// The series of an enemy, which he plays in turn, leaving out those that he can't play now.
class SeriesSystem
{
public:
	static constexpr float AttackTime = 1; // seconds that one is thought to take

	// He gets the skills of all of them.
	SeriesSystem(IUnit& unit, std::span<const Owned<SkillsSeriesConfig>> series);

	// The same one until it was used; null if there is none.
	const SkillsSeries* TryGetAvailableSeries();
	void OnSeriesUsed() { MoveOn(); }

private:
	void RefreshAvailableSeries();
	void MoveOn();

	IUnit& _unit;
	std::vector<SkillsSeries> _series;
	std::size_t _seriesIndex = 0;
	Subscription _stageChanged;
	Subscription _weaponReplaced;
	Subscription _weaponDropped;
};

} // namespace rooftop
