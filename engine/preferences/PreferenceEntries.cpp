/*
 * Keeps typed values in a map and notes in `_changed` which keys need writing. Getters go through
 * `Find` and fall back to the caller's default when it gives null; setters end in `Set`.
 * `Preferences` later takes the noted keys and looks up their values here, so a noted key without
 * a value deletes its row in the file.
 */
#include "engine/preferences/PreferenceEntries.h"

#include "base/Errors.h"
#include "base/Log.h"

namespace rooftop {

namespace {
constexpr int DateKindBit = 62; // a date's ticks take less
}

// The pointer leads into the map and holds only until that entry is set or erased, so the getters
// copy at once.
template<class T>
const T* PreferenceEntries::Find(std::string_view key) const
{
	auto found = _values.find(key);
	if (found == _values.end())
		return nullptr;
	const T* value = std::get_if<T>(&found->second);
	if (!value)
		Log::Current().Write(LogType::Warning, "The preference is asked for as another type than it holds.", key);
	return value;
}

int PreferenceEntries::GetInt(std::string_view key, int missing) const
{
	const int* value = Find<int>(key);
	return value ? *value : missing;
}

float PreferenceEntries::GetFloat(std::string_view key, float missing) const
{
	const float* value = Find<float>(key);
	return value ? *value : missing;
}

bool PreferenceEntries::GetBool(std::string_view key, bool missing) const { return GetInt(key, missing) != 0; }

std::string PreferenceEntries::GetText(std::string_view key, std::string_view missing) const
{
	const std::string* value = Find<std::string>(key);
	return value ? *value : std::string(missing);
}

DateTime PreferenceEntries::GetDateTime(std::string_view key, DateTime missing) const
{
	const std::int64_t* value = Find<std::int64_t>(key);
	if (!value)
		return missing;
	std::int64_t ticks = *value & ((std::int64_t(1) << DateKindBit) - 1);
	try
	{
		// The shift is unsigned because a kind of 2 sets the sign bit: a signed shift would give
		// -2.
		return DateTime::FromTicks(ticks, static_cast<DateTimeKind>(static_cast<std::uint64_t>(*value) >> DateKindBit));
	}
	catch (const ArgumentOutOfRangeException&)
	{
		Log::Current().Write(LogType::Warning, "The preference is no date.", key);
		return missing;
	}
}

void PreferenceEntries::SetDateTime(std::string_view key, DateTime value)
{
	Set(key, value.Ticks() | static_cast<std::int64_t>(value.Kind()) << DateKindBit);
}

// An equal value isn't noted, so setting it again causes no write. Another type counts as
// different: int 1 replaces float 1.
void PreferenceEntries::Set(std::string_view key, PreferenceValue value)
{
	auto found = _values.find(key);
	if (found == _values.end())
		_values.emplace(key, std::move(value));
	else if (found->second != value)
		found->second = std::move(value);
	else
		return;
	_changed.emplace(key);
}

void PreferenceEntries::Delete(std::string_view key)
{
	_changed.emplace(key); // also when it is missing here: a damaged one may still stand in the file
	if (auto found = _values.find(key); found != _values.end())
		_values.erase(found);
}

// The keys are copies, so the caller may delete entries while going through them.
std::vector<std::string> PreferenceEntries::KeysFrom(std::string_view beginning) const
{
	std::vector<std::string> keys;
	for (const auto& [key, _] : _values)
		if (key.starts_with(beginning))
			keys.push_back(key);
	return keys;
}

} // namespace rooftop
