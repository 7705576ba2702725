#pragma once

#include "base/events/Event.h"

#include <memory>
#include <span>
#include <string_view>

namespace rooftop {

struct UpdateStatsDecorator;

// Named numbers of a unit or a skill, and what changes them for a while. Names stand in `StatsUtility`.
class IStatsStorage
{
public:
	virtual ~IStatsStorage() = default;

	// 0 if there is no such stat.
	virtual float GetStat(std::string_view name) const = 0;

	// The first one works on the plain values, the last on what all others made of them. Whoever adds one removes the same.
	virtual void AddFirstModificator(std::shared_ptr<const UpdateStatsDecorator> decorator) = 0;
	virtual void AddLastModificator(std::shared_ptr<const UpdateStatsDecorator> decorator) = 0;
	virtual void RemoveModificator(const std::shared_ptr<const UpdateStatsDecorator>& decorator) = 0;

	// Tells the names of the stats that may have changed.
	virtual const Event<std::span<const std::string_view>>& StatsChanged() const = 0;
};

} // namespace rooftop
