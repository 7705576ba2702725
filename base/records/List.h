#pragma once

#include "base/records/Owned.h"

#include <initializer_list>
#include <span>
#include <utility>
#include <vector>

namespace rooftop {

// `List<SkillId> Skills = Empty;` is there from the start, without elements. So is a map.
constexpr struct EmptyCollection {} Empty;

// What a list consists of. Lists of records, whatever their type, hold the same and share their compiled
// code.
template<class Item>
struct ListItems
{
	std::vector<Item> Items;
	bool IsPresent = false;

	friend bool operator==(const ListItems& left, const ListItems& right) = default;
};

template<class T>
struct ItemOf { using Type = T; };
template<class T>
struct ItemOf<Owned<T>> { using Type = AnyOwned; };

// The list of a record. It may be absent, which is not the same as empty in a document, and then behaves as
// empty; adding an element makes it present. Records stand in it as `List<Owned<SkillState>>`, values as
// `List<SkillId>`.
template<class T>
class List
{
public:
	using Item = typename ItemOf<T>::Type;

	List() = default;
	List(std::initializer_list<T> items) : _list{items, true} {}
	explicit List(std::vector<T> items) : _list{std::move(items), true} {}
	List(EmptyCollection) : _list{{}, true} {}

	bool IsAbsent() const { return !_list.IsPresent; }
	bool IsEmpty() const { return _list.Items.empty(); }
	int Count() const { return static_cast<int>(_list.Items.size()); }

	T& operator[](int index) { return static_cast<T&>(_list.Items[index]); }
	const T& operator[](int index) const { return static_cast<const T&>(_list.Items[index]); }

	T* begin() { return static_cast<T*>(_list.Items.data()); }
	T* end() { return begin() + Count(); }
	const T* begin() const { return static_cast<const T*>(_list.Items.data()); }
	const T* end() const { return begin() + Count(); }

	T& Add(T item)
	{
		_list.IsPresent = true;
		return static_cast<T&>(_list.Items.emplace_back(std::move(item)));
	}

	// Takes the element out and hands it over; the ones behind it move up.
	T TakeAt(int index)
	{
		T taken = std::move((*this)[index]);
		_list.Items.erase(_list.Items.begin() + index);
		return taken;
	}

	// Answers how many there were.
	int RemoveAll(auto matches)
	{
		auto isMatch = [&](const Item& item) { return matches(static_cast<const T&>(item)); };
		return static_cast<int>(std::erase_if(_list.Items, isMatch));
	}

	void Clear() { _list.Items.clear(); }
	void MakeAbsent() { *this = List(); }

	std::span<const T> Items() const { return {begin(), end()}; }

	friend bool operator==(const List& left, const List& right) = default;

private:
	ListItems<Item> _list;
};

} // namespace rooftop
