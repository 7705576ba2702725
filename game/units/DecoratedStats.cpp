/*
 * Keeps a base value and a decorated result for each stat. Decorate starts from the base and
 * applies the decorators in list order. Update does so for the stats that an added or removed
 * decorator names, then tells the listeners.
 */
#include "game/units/DecoratedStats.h"

#include "game/units/StatOperation.h"

#include <algorithm>

namespace rooftop {

void DecoratedStats::SetBase(std::string_view name, float value)
{
	Value& changed = ValueOf(name);
	changed.Base = value;
	Decorate(changed);
}

float DecoratedStats::GetStat(std::string_view name) const
{
	const auto found = std::ranges::find(_values, name, &Value::Name);
	return found == _values.end() ? 0 : found->Decorated;
}

// A decorator in front works on the base: from 10, adding 5 and then doubling gives 30, the other
// way round 25.
void DecoratedStats::AddFirstModificator(std::shared_ptr<const UpdateStatsDecorator> decorator)
{
	Update(**_decorators.insert(_decorators.begin(), std::move(decorator)));
}

void DecoratedStats::AddLastModificator(std::shared_ptr<const UpdateStatsDecorator> decorator)
{
	Update(*_decorators.emplace_back(std::move(decorator)));
}

void DecoratedStats::RemoveModificator(const std::shared_ptr<const UpdateStatsDecorator>& decorator)
{
	const auto found = std::ranges::find(_decorators, decorator);
	if (found == _decorators.end())
		return;
	const std::shared_ptr<const UpdateStatsDecorator> removed = *found; // the argument may be the one in the list
	_decorators.erase(found);
	// Comes after the erasing, so that the removed decorator no longer counts.
	Update(*removed);
}

DecoratedStats::Value& DecoratedStats::ValueOf(std::string_view name)
{
	const auto found = std::ranges::find(_values, name, &Value::Name);
	// A stat that only a decorator names starts from base 0. Adding it may move the vector, so
	// don't keep references from earlier calls.
	return found == _values.end() ? _values.emplace_back(Value{std::string(name)}) : *found;
}

void DecoratedStats::Decorate(Value& value) const
{
	value.Decorated = value.Base;
	for (const auto& decorator : _decorators)
		for (const StatOperationModel& operation : decorator->Operations)
			if (operation.Stat.Name == value.Name)
			{
				value.Decorated = operation.DoOperation(value.Decorated);
				// Only the first operation that a decorator has for this stat counts.
				break;
			}
}

void DecoratedStats::Update(const UpdateStatsDecorator& changed)
{
	std::vector<std::string_view> names;
	for (const StatOperationModel& operation : changed.Operations)
	{
		Decorate(ValueOf(operation.Stat.Name));
		names.push_back(operation.Stat.Name);
	}
	// Told after the loop, so listeners read finished values for all these names.
	_statsChanged.Tell(std::span<const std::string_view>(names));
}

} // namespace rooftop
