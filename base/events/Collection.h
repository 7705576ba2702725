#pragma once

#include "base/events/Event.h"

#include <algorithm>
#include <utility>
#include <vector>

namespace rooftop {

// A list that others can watch. Each kind of change has a notice of its own, raised after the change; items
// that are already there are never told. Hand it out as `const Collection<T>&` to be read and watched only.
//
//     auto added = cars.Added.Subscribe([](int position, const Ref<ICar>& car) { ... });
template<class T>
class Collection
{
public:
	Event<int, T> Added;       // position, item
	Event<int, T> Removed;     // former position, item
	Event<int, T, T> Replaced; // position, former item, new item
	Event<int, int, T> Moved;  // former position, new position, item
	Event<> Reset;             // all items went at once

	bool IsEmpty() const { return _items.empty(); }
	int Count() const { return static_cast<int>(_items.size()); }
	const T& operator[](int index) const { return _items[index]; }
	auto begin() const { return _items.begin(); }
	auto end() const { return _items.end(); }

	bool Contains(const T& item) const { return IndexOf(item) >= 0; }

	// -1 if the item isn't in the list.
	int IndexOf(const T& item) const
	{
		auto found = std::find(_items.begin(), _items.end(), item);
		return found == _items.end() ? -1 : static_cast<int>(found - _items.begin());
	}

	void Add(T item) { Insert(Count(), std::move(item)); }

	void Insert(int index, T item)
	{
		_items.insert(_items.begin() + index, item);
		Added.Raise(index, item);
	}

	bool Remove(const T& item)
	{
		int index = IndexOf(item);
		if (index >= 0)
			RemoveAt(index);
		return index >= 0;
	}

	void RemoveAt(int index)
	{
		T removed = std::move(_items[index]);
		_items.erase(_items.begin() + index);
		Removed.Raise(index, removed);
	}

	void Replace(int index, T item)
	{
		T former = std::exchange(_items[index], item);
		Replaced.Raise(index, former, item);
	}

	void Move(int from, int to)
	{
		T moved = std::move(_items[from]);
		_items.erase(_items.begin() + from);
		_items.insert(_items.begin() + to, moved);
		Moved.Raise(from, to, moved);
	}

	void Clear()
	{
		_items.clear();
		Reset.Raise();
	}

private:
	std::vector<T> _items;
};

} // namespace rooftop
