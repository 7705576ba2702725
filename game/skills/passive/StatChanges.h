#pragma once

#include "base/records/Describe.h"

#include <memory>
#include <vector>

namespace rooftop {

class IStatsStorage;
struct StatOperationModel;
struct UpdateStatsDecorator;

// Authored changes of stats, to give to one or several and to take from them again.
class StatChanges
{
public:
	explicit StatChanges(const List<StatOperationModel>& operations);

	// Sums come before all other changes, factors after them. A unit that has these changes already doesn't get them twice.
	void AddTo(IStatsStorage& stats) const;
	void RemoveFrom(IStatsStorage& stats) const;

private:
	using Decorators = std::vector<std::shared_ptr<const UpdateStatsDecorator>>;

	Decorators _sums;
	Decorators _factors;
};

} // namespace rooftop
