#pragma once

#include "base/Errors.h"
#include "base/container/TypeKey.h"

#include <cstring>
#include <memory>
#include <type_traits>
#include <vector>

namespace rooftop {

class Belongings;
class Container;

// Tells bindings of one type apart: a text or an enumerator.
struct BindingId
{
	constexpr BindingId() = default;
	constexpr BindingId(const char* text)
	{
		for (std::size_t i = 0; text[i]; ++i)
		{
			if (i + 1 == sizeof(Text))
				throw ArgumentException("A binding id has at most 31 letters.", "text");
			Text[i] = text[i];
		}
	}
	template<class E>
		requires std::is_enum_v<E>
	constexpr BindingId(E value) : Enumeration(&KeyOf<E>), Value(static_cast<int>(value)) {}

	friend bool operator==(const BindingId& left, const BindingId& right)
	{
		const bool isSameText = std::memcmp(left.Text, right.Text, sizeof Text) == 0; // at once, not letter by letter
		return isSameText && left.Enumeration == right.Enumeration && left.Value == right.Value;
	}

	char Text[32] = {};
	const TypeKey* Enumeration = nullptr;
	int Value = 0;
};

// What somebody asks the container for.
struct Wanted
{
	template<class T>
	static Wanted Of(const BindingId& id = {})
	{
		return {KeyOf<std::remove_const_t<T>>, std::is_const_v<T>, id};
	}

	const TypeKey& Type;
	bool IsConst; // it won't be changed, so an authored asset serves too
	BindingId Id;
};

// Whoever is being built or handed its services. All who wait for it form a chain, so that an error can tell
// the path.
struct Asker
{
	const TypeKey* Type;               // null for the program itself
	Container& Where;
	Belongings* Fresh;                 // takes what is made for the asker alone; null if nobody would keep it
	const TypeKey* WantedAs = nullptr; // what the outer one asked for
	const Asker* Outer = nullptr;

	template<class T>
	T& Find() const { return *static_cast<T*>(Find(KeyOf<std::remove_const_t<T>>, std::is_const_v<T>)); }

	void* Find(const TypeKey& type, bool isConst) const; // less to compile for every argument there is
	void* Find(const Wanted& wanted) const;
	std::shared_ptr<const void> FindAsset(const Wanted& wanted) const;
	std::vector<void*> FindAll(const Wanted& wanted) const;

	void CheckLazy(const Wanted& wanted) const; // see Container::CheckLazies
};

} // namespace rooftop
