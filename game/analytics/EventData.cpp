/*
 * Turns event data into compact JSON by appending to one string. The overloads of AppendValue pick
 * the form for each kind of value, and nested data recurses through AppendJson. Lookups by name
 * scan the entries in order, so the order of writing is kept.
 */
#include "game/analytics/EventData.h"

#include "base/records/Json.h"
#include "base/text/NumberText.h"

#include <algorithm>
#include <cmath>

namespace rooftop {

namespace {

// Not a template, so a bool prefers it to the integral one, which would write 1 or 0.
void AppendValue(std::string& text, bool value) { text += value ? "true" : "false"; }
void AppendValue(std::string& text, std::integral auto value) { text += std::to_string(value); }
void AppendValue(std::string& text, std::floating_point auto value)
{
	// JSON has no NaN or infinity.
	text += std::isfinite(value) ? NumberText(value) : "null";
}
void AppendValue(std::string& text, const std::string& value) { text += WriteDocument(value); }

void AppendValue(std::string& text, const EventData& data)
{
	text += '{';
	for (const auto& [name, member] : data.Entries)
	{
		if (text.back() != '{')
			text += ',';
		AppendValue(text, name);
		text += ':';
		member.AppendJson(text);
	}
	text += '}';
}

void AppendValue(std::string& text, const std::shared_ptr<const EventData>& data) { AppendValue(text, *data); }

template<class T>
void AppendValue(std::string& text, const std::vector<T>& values)
{
	text += '[';
	for (const T& value : values)
	{
		// In [1,2] the 1 follows the bracket, while the 2 follows a digit and so gets a comma.
		if (text.back() != '[')
			text += ',';
		AppendValue(text, value);
	}
	text += ']';
}

auto FindEntry(auto& entries, std::string_view name) { return std::ranges::find(entries, name, &EventData::Entry::first); }

} // namespace

EventValue::EventValue(const EventData& value) : _value(std::make_shared<const EventData>(value)) {}

void EventValue::AppendJson(std::string& text) const
{
	std::visit([&](const auto& value) { AppendValue(text, value); }, _value);
}

std::string EventValue::ToJson() const
{
	std::string text;
	AppendJson(text);
	return text;
}

void EventData::Set(std::string_view name, EventValue value)
{
	// Add allows repeated names; only the first of them is replaced here.
	if (auto entry = FindEntry(Entries, name); entry != Entries.end())
		entry->second = std::move(value);
	else
		Add(std::string(name), std::move(value));
}

void EventData::AddMissing(const EventData& others)
{
	// Entries already here win, and a name that the others repeat is taken once.
	for (const Entry& entry : others.Entries)
		if (!Find(entry.first))
			Entries.push_back(entry);
}

const EventValue* EventData::Find(std::string_view name) const
{
	// The result points into Entries, so adding an entry can invalidate it.
	auto entry = FindEntry(Entries, name);
	return entry == Entries.end() ? nullptr : &entry->second;
}

std::string EventData::ToJson() const
{
	std::string text;
	AppendValue(text, *this);
	return text;
}

} // namespace rooftop
