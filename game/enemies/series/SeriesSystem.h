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
	float AttackImpact = 0; // how much the series counts when a target is chosen
	bool IsAvailable = true;
};

// The series of an enemy, which he plays in turn, leaving out those that he can't play now.
class SeriesSystem
{
public:
	static constexpr float AttackTime = 1; // seconds that a series is thought to take

	// Gives the unit the skills of all series.
	SeriesSystem(IUnit& unit, std::span<const Owned<SkillsSeriesConfig>> series);

	// Returns the same series until it was used; null if none can be played.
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
