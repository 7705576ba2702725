#pragma once

#include "base/events/Collection.h"
#include "metagame/core/MissionFamily.h"

#include <deque>
#include <memory>
#include <vector>

namespace rooftop {

struct IndicatorSetConfig;
struct IndicatorViewModel;
struct Vector3;

// Of the marks of optional missions only one is shown, so that they don't cover the fight: the nearest, but something else
// than the player has just done. What leads to the campaign, a side mission or a delivery is always there.
class IndicatorFilter
{
public:
	using Marks = Collection<std::shared_ptr<IndicatorViewModel>>;

	IndicatorFilter(const Marks& marks, const IndicatorSetConfig& settings) : _marks(marks), _settings(settings) {}

	// A new one waits for its turn while another is shown.
	bool HasToWait(const IndicatorViewModel& mark) const;

	void ShowOne(const Vector3& player);
	void ShowAll();

	// The player has completed a mission of this family.
	void Complete(MissionFamily family, const Vector3& player);

	const std::deque<MissionFamily>& JustPlayed() const { return _repeatFilter; }
	const std::vector<MissionFamily>& WereNear() const { return _tempFilter; }

private:
	struct Near
	{
		IndicatorViewModel* Mark;
		float SquaredDistance;
	};

	void SortByDistance(const Vector3& player);
	IndicatorViewModel* ChooseOne() const;
	bool HasJustBeenPlayed(const Near& near) const;
	bool WasNear(const Near& near) const;

	const Marks& _marks;
	const IndicatorSetConfig& _settings;
	std::vector<Near> _near;                    // the optional ones, the nearest first
	std::deque<MissionFamily> _repeatFilter;    // of the last two missions
	std::vector<MissionFamily> _tempFilter;     // that were near when the last one ended
};

} // namespace rooftop
