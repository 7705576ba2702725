#pragma once

#include "base/time/DateTime.h"

#include <cstdint>
#include <functional>
#include <string>
#include <string_view>
#include <unordered_map>
#include <unordered_set>
#include <variant>
#include <vector>

namespace rooftop {

// What an entry may hold; a date stands with its kind in one number. Files name the type by its place in this list.
using PreferenceValue = std::variant<int, float, std::string, std::int64_t>;

// Small values under keys, in memory. An entry that is missing or holds another type gives the caller's default.
class PreferenceEntries
{
public:
	bool Has(std::string_view key) const { return _values.contains(key); }

	int GetInt(std::string_view key, int missing = 0) const;
	float GetFloat(std::string_view key, float missing = 0) const;
	bool GetBool(std::string_view key, bool missing = false) const; // an integer: 0 is false
	std::string GetText(std::string_view key, std::string_view missing = {}) const;
	DateTime GetDateTime(std::string_view key, DateTime missing = {}) const;

	void SetInt(std::string_view key, int value) { Set(key, value); }
	void SetFloat(std::string_view key, float value) { Set(key, value); }
	void SetBool(std::string_view key, bool value) { Set(key, static_cast<int>(value)); }
	void SetText(std::string_view key, std::string value) { Set(key, std::move(value)); }
	void SetDateTime(std::string_view key, DateTime value);

	void Delete(std::string_view key);

	// All keys that begin like this, in no order.
	std::vector<std::string> KeysFrom(std::string_view beginning) const;

private:
	friend class Preferences;

	struct Hash : std::hash<std::string_view>
	{
		using is_transparent = void;
	};

	template<class T>
	const T* Find(std::string_view key) const;
	void Set(std::string_view key, PreferenceValue value);

	std::unordered_map<std::string, PreferenceValue, Hash, std::equal_to<>> _values;
	std::unordered_set<std::string> _changed; // keys that were set or deleted since the last write began
	std::unordered_set<std::string> _inWrite; // keys of the write that runs, or that failed
};

} // namespace rooftop
