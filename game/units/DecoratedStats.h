#pragma once

#include "game/units/IStatsStorage.h"

#include <string>
#include <vector>

namespace rooftop {

// The stats of a unit or a skill: plain values, and changes that hold for a while. Decorated values are worked out when
// something changes, not when they are read.
class DecoratedStats : public IStatsStorage
{
public:
	// Adds a plain value, or replaces the one of that name.
	void SetBase(std::string_view name, float value);

	float GetStat(std::string_view name) const override;
	void AddFirstModificator(std::shared_ptr<const UpdateStatsDecorator> decorator) override;
	void AddLastModificator(std::shared_ptr<const UpdateStatsDecorator> decorator) override;
	void RemoveModificator(const std::shared_ptr<const UpdateStatsDecorator>& decorator) override;
	const Event<std::span<const std::string_view>>& StatsChanged() const override { return _statsChanged; }

private:
	struct Value
	{
		std::string Name;
		float Base = 0;
		float Decorated = 0;
	};

	Value& ValueOf(std::string_view name);
	void Decorate(Value& value) const;
	void Update(const UpdateStatsDecorator& changed);

	std::vector<Value> _values;
	std::vector<std::shared_ptr<const UpdateStatsDecorator>> _decorators; // in the order in which they are applied
	Event<std::span<const std::string_view>> _statsChanged;
};

} // namespace rooftop
