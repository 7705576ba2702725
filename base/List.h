#pragma once

#include <initializer_list>
#include <utility>
#include <vector>

namespace rooftop {

// `List<SkillId> Skills = Empty;` is there from the start, without elements. So is a map.
constexpr struct EmptyCollection {} Empty;

// The list of a record. It may be absent, which is not the same as empty in a document, and then behaves as empty;
// adding an element makes it present. Records stand in it as `List<Owned<SkillState>>`, values as `List<SkillId>`.
template<class T>
class List
{
public:
	List() = default;
	List(std::initializer_list<T> items) : _items(items), _isPresent(true) {}
	explicit List(std::vector<T> items) : _items(std::move(items)), _isPresent(true) {}
	List(EmptyCollection) : _isPresent(true) {}

	bool IsAbsent() const { return !_isPresent; }
	bool IsEmpty() const { return _items.empty(); }
	int Count() const { return static_cast<int>(_items.size()); }

	T& operator[](int index) { return _items[index]; }
	const T& operator[](int index) const { return _items[index]; }

	auto begin() { return _items.begin(); }
	auto end() { return _items.end(); }
	auto begin() const { return _items.begin(); }
	auto end() const { return _items.end(); }

	T& Add(T item)
	{
		_isPresent = true;
		return _items.emplace_back(std::move(item));
	}

	// Takes the element out and hands it over; the ones behind it move up.
	T TakeAt(int index)
	{
		T taken = std::move(_items[index]);
		_items.erase(_items.begin() + index);
		return taken;
	}

	void Reserve(std::size_t capacity) { _items.reserve(capacity); }
	void Clear() { _items.clear(); }
	void MakeAbsent() { *this = List(); }

	const std::vector<T>& Items() const { return _items; }

	friend bool operator==(const List& left, const List& right) = default;

private:
	std::vector<T> _items;
	bool _isPresent = false;
};

} // namespace rooftop
