#pragma once

#include "base/Ref.h"

#include <array>
#include <cstddef>
#include <cstdint>
#include <cstring>
#include <type_traits>

namespace rooftop {

// What somebody changes for a while: a layer, gravity, an attribute. He takes it back when he has ended, at the latest
// with this object:
//
//     _changes.Set(BodyGravity(), unit.Body(), false);
//     _changes.TakeBack();
//
// Several may change the same value and end in any order. It stays as the last of those who still want it left it, and
// in the end it is as it was before the first. What anybody sets without this meanwhile, stays.
//
// The next skill begins inside the end of the one before, and may be the same skill. So who tells of his end moves his
// changes out first: `TemporaryChanges made = std::move(_changes); SetStatus(status); made.TakeBack();`.
class TemporaryChanges
{
public:
	TemporaryChanges() = default;
	TemporaryChanges(TemporaryChanges&& other) noexcept : _owner(std::exchange(other._owner, 0)) {}
	TemporaryChanges& operator=(TemporaryChanges&& other) noexcept;
	~TemporaryChanges() { TakeBack(); }

	// A `Value` says how to read and write it: `T Get(Thing&) const` and `void Set(Thing&, T) const`. It may have one
	// small member that tells which it is. What is written must read the same afterwards.
	template<class Value, class Thing>
	void Set(const Value& value, Thing& thing, const decltype(value.Get(thing))& now)
	{
		Change(FormOf<Value, Thing>, Ref<Thing>(thing), Pack(value), Pack(now));
	}

	// The same for a value that exists only once, with `T Get() const` and `void Set(T) const`.
	template<class Value>
	void Set(const Value& value, const decltype(value.Get())& now)
	{
		Change(FormOf<Value, void>, AnyRef(), Pack(value), Pack(now));
	}

	// Errors of listeners are logged.
	void TakeBack() noexcept;

	// Takes them back for good: this object changes nothing more, until another one is moved here. Whoever has ended uses it.
	void Close() noexcept;

private:
	friend class ChangesUnderWay;

	using Bytes = std::array<std::byte, 16>;

	struct Form
	{
		Bytes (*Read)(void* thing, const Bytes& value);
		void (*Write)(void* thing, const Bytes& value, const Bytes& now);
	};

	template<class T>
	static Bytes Pack(const T& value)
	{
		static_assert(std::is_trivially_copyable_v<T> && sizeof(T) <= sizeof(Bytes));
		Bytes bytes{};
		if constexpr (!std::is_empty_v<T>)
			std::memcpy(bytes.data(), &value, sizeof(T));
		return bytes;
	}

	template<class T>
	static T Unpack(const Bytes& bytes)
	{
		T value{};
		std::memcpy(&value, bytes.data(), sizeof(T));
		return value;
	}

	template<class Value, class Thing>
	static Bytes Read(void* thing, const Bytes& value)
	{
		if constexpr (std::is_void_v<Thing>)
			return Pack(Unpack<Value>(value).Get());
		else
			return Pack(Unpack<Value>(value).Get(*static_cast<Thing*>(thing)));
	}

	template<class Value, class Thing>
	static void Write(void* thing, const Bytes& value, const Bytes& now)
	{
		if constexpr (std::is_void_v<Thing>)
			Unpack<Value>(value).Set(Unpack<decltype(std::declval<Value>().Get())>(now));
		else
		{
			using T = decltype(std::declval<Value>().Get(std::declval<Thing&>()));
			Unpack<Value>(value).Set(*static_cast<Thing*>(thing), Unpack<T>(now));
		}
	}

	template<class Value, class Thing>
	static constexpr Form FormOf{&Read<Value, Thing>, &Write<Value, Thing>};

	void Change(const Form& form, AnyRef thing, const Bytes& value, const Bytes& now);

	static constexpr std::uint64_t Closed = ~std::uint64_t(0);

	std::uint64_t _owner = 0; // tells his changes from those of others
};

// A value with a getter and a setter: `using BodyGravity = ValueOf<&IUnitBody::Gravity, &IUnitBody::SetGravity>;`.
template<auto Getter, auto Setter>
struct ValueOf
{
	auto Get(auto& thing) const { return (thing.*Getter)(); }
	void Set(auto& thing, const auto& now) const { (thing.*Setter)(now); }
};

} // namespace rooftop
