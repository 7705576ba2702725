#pragma once

#include "base/Errors.h"
#include "base/records/List.h"

#include <initializer_list>
#include <unordered_map>
#include <utility>
#include <vector>

namespace rooftop {

// A dictionary that keeps the order in which its entries were added. Like a list it may be absent and then
// behaves as empty. Entries stand side by side, so walking is as cheap as walking a list; a removal moves
// those behind it up.
template<class Key, class Value>
class Map
{
public:
	using Entry = std::pair<Key, Value>;

	Map() = default;
	Map(std::initializer_list<Entry> entries) : _isPresent(true)
	{
		for (const Entry& entry : entries)
			Add(entry.first, entry.second);
	}
	Map(EmptyCollection) : _isPresent(true) {}

	bool IsAbsent() const { return !_isPresent; }
	bool IsEmpty() const { return _entries.empty(); }
	int Count() const { return static_cast<int>(_entries.size()); }

	auto begin() { return _entries.begin(); }
	auto end() { return _entries.end(); }
	auto begin() const { return _entries.begin(); }
	auto end() const { return _entries.end(); }

	bool Contains(const Key& key) const { return Find(key) != nullptr; }

	Value* Find(const Key& key)
	{
		auto found = _places.find(key);
		return found == _places.end() ? nullptr : &_entries[found->second].second;
	}
	const Value* Find(const Key& key) const { return const_cast<Map*>(this)->Find(key); }

	// The value under the key; a new one if there is none.
	Value& operator[](const Key& key)
	{
		if (Value* value = Find(key))
			return *value;
		return Append(key, Value());
	}

	// Adds an entry whose key must be new.
	Value& Add(const Key& key, Value value)
	{
		if (Contains(key))
			throw DuplicateKeyException("An item with the same key has already been added.");
		return Append(key, std::move(value));
	}

	bool Remove(const Key& key)
	{
		auto found = _places.find(key);
		if (found == _places.end())
			return false;
		std::size_t place = found->second;
		_places.erase(found);
		_entries.erase(_entries.begin() + place);
		for (auto& [_, other] : _places)
			other -= other > place;
		return true;
	}

	void Clear()
	{
		_entries.clear();
		_places.clear();
	}
	void MakeAbsent() { *this = Map(); }

	friend bool operator==(const Map& left, const Map& right)
	{
		return left._isPresent == right._isPresent && left._entries == right._entries;
	}

private:
	Value& Append(const Key& key, Value value)
	{
		_isPresent = true;
		_places.emplace(key, _entries.size());
		return _entries.emplace_back(key, std::move(value)).second;
	}

	std::vector<Entry> _entries;
	std::unordered_map<Key, std::size_t> _places;
	bool _isPresent = false;
};

} // namespace rooftop
