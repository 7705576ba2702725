#pragma once

#include "base/records/Describe.h"

#include <cstdint>
#include <initializer_list>
#include <variant>

namespace rooftop {

class EventData;

// One value that an event tells.
class EventValue
{
public:
	EventValue(bool value) : _value(value) {}
	EventValue(int value) : _value(std::int64_t(value)) {}
	EventValue(std::int64_t value) : _value(value) {}
	EventValue(float value) : _value(value) {}
	EventValue(double value) : _value(value) {}
	EventValue(const char* value) : _value(std::string(value)) {}
	EventValue(std::string_view value) : _value(std::string(value)) {}
	EventValue(std::string value) : _value(std::move(value)) {}
	EventValue(std::vector<std::string> value) : _value(std::move(value)) {}
	EventValue(std::vector<int> value) : _value(std::move(value)) {}
	EventValue(const EventData& value);

	// An enumeration's value is told by its name.
	template<class E>
		requires std::is_enum_v<E>
	EventValue(E value) : _value(std::string(NameOf(value))) {}

	// An id is told by its text.
	template<class T>
		requires requires(const T& id) { { id.View() } -> std::same_as<std::string_view>; }
	EventValue(const T& id) : _value(std::string(id.View())) {}

	void AppendJson(std::string& text) const;

	// Calls `use` with the value as what it is. Lists and nested data come as their JSON text.
	template<class Use>
	void Visit(const Use& use) const
	{
		std::visit([&]<class T>(const T& value) {
			if constexpr (std::is_arithmetic_v<T> || std::is_same_v<T, std::string>)
				use(value);
			else
				use(ToJson());
		}, _value);
	}

private:
	std::string ToJson() const;

	std::variant<bool, std::int64_t, float, double, std::string, std::vector<std::string>, std::vector<int>,
		std::shared_ptr<const EventData>> _value;
};

// What an event tells, in the order in which it was written:
//
//     _analytics.SendProductEvent("HeroSenseUsed", {{"IsPassiveSenseActive", isActive}});
class EventData
{
public:
	using Entry = std::pair<std::string, EventValue>;

	EventData() = default;
	EventData(std::initializer_list<Entry> entries) : Entries(entries) {}

	void Add(std::string name, EventValue value) { Entries.emplace_back(std::move(name), std::move(value)); }

	// Replaces the entry of that name, if there is one.
	void Set(std::string_view name, EventValue value);

	// The entries whose names aren't here yet.
	void AddMissing(const EventData& others);

	const EventValue* Find(std::string_view name) const;

	// Without whitespace.
	std::string ToJson() const;

	std::vector<Entry> Entries;
};

} // namespace rooftop
