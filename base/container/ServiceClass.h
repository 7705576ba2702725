#pragma once

#include "base/container/All.h"
#include "base/container/Asker.h"
#include "base/container/Hooks.h"
#include "base/container/Lazy.h"
#include "base/container/Named.h"

#include <algorithm>
#include <array>
#include <cstddef>
#include <iterator>
#include <memory>
#include <optional>
#include <type_traits>
#include <utility>

// What the container needs to know of a class: one small constant table each, over which everything else is
// compiled once.

namespace rooftop {

// How an object is seen as one of its bases.
using Cast = void* (*)(void* object);

enum class Hook
{
	Initialize,
	Tick,
	LateTick,
	FixedTick,
	Dispose,
	Count,
};

struct ServiceClass
{
	const TypeKey* Type;
	bool IsConst = false;
	std::array<Cast, static_cast<std::size_t>(Hook::Count)> Hooks = {}; // null for those that it lacks
	void* (*Make)(const Asker& asker) = nullptr;
	void (*Free)(void* service) = nullptr;
	std::shared_ptr<const void> (*Get)(const Asker& asker) = nullptr;   // for what another service answers

	Cast SeenAs(Hook hook) const { return Hooks[static_cast<std::size_t>(hook)]; }
};

template<class T, class Base>
constexpr Cast UpcastTo = [](void* object) -> void* {
	return static_cast<Base*>(static_cast<std::remove_const_t<T>*>(object));
};

template<class T, class Interface>
constexpr Cast HookOf()
{
	if constexpr (std::is_base_of_v<Interface, T>)
		return UpcastTo<T, Interface>;
	else
		return nullptr;
}

// What a constructor may take by value; everything else is a reference to something bound.
template<class T> inline constexpr bool IsTakenByValue = false;
template<class T> inline constexpr bool IsTakenByValue<Lazy<T>> = true;
template<class T> inline constexpr bool IsTakenByValue<All<T>> = true;
template<class T, BindingId Id> inline constexpr bool IsTakenByValue<Named<T, Id>> = true;
template<class T> inline constexpr bool IsTakenByValue<std::shared_ptr<const T>> = true;

// Stands for any argument of T's constructor and turns into what it asks for; not into a T, or copying would
// do too.
template<class T>
struct Argument
{
	const Asker& By;

	template<class U>
		requires(!IsTakenByValue<U> && !std::is_same_v<std::remove_const_t<U>, T>)
	operator U&() const { return By.Find<U>(); }

	template<class U>
		requires IsTakenByValue<U>
	operator U() const { return U(By); }

	template<class U>
	operator std::shared_ptr<const U>() const
	{
		return std::static_pointer_cast<const U>(By.FindAsset(Wanted::Of<const U>()));
	}
};

template<class T, class... Given, std::size_t... I>
constexpr bool CanMake(std::index_sequence<I...>)
{
	return requires(const Asker& asker, Given&&... given) {
		new T{std::forward<Given>(given)..., (void(I), Argument<T>{asker})...};
	};
}

// How many services T's one constructor takes after the given arguments; no answer without such a constructor. A plain
// struct may leave out its last members.
template<class T, class... Given>
consteval std::optional<std::size_t> CountServices()
{
	return []<std::size_t... N>(std::index_sequence<N...>) -> std::optional<std::size_t> {
		const bool canMake[] = {CanMake<T, Given...>(std::make_index_sequence<N>())...};
		const auto constructors = std::count(std::begin(canMake), std::end(canMake), true);
		if (constructors == 0 || (constructors > 1 && !std::is_aggregate_v<T>))
			return std::nullopt;
		return std::find(std::begin(canMake), std::end(canMake), true) - std::begin(canMake);
	}(std::make_index_sequence<40>());
}

template<class T, class... Given>
T* MakeObject(const Asker& asker, Given&&... given)
{
	if constexpr (std::is_abstract_v<T>)
		return new T; // the compiler's error names what T still has to override
	else
	{
		constexpr auto count = CountServices<T, Given...>();
		static_assert(count, "This needs one public constructor: for the arguments given here, and then for what the container has.");
		return [&]<std::size_t... I>(std::index_sequence<I...>) {
			// Braces, not parentheses: they build the services in the order of the arguments.
			return new T{std::forward<Given>(given)..., (void(I), Argument<T>{asker})...};
		}(std::make_index_sequence<count.value_or(0)>());
	}
}

template<class T>
void FreeObject(void* object) { delete static_cast<T*>(object); }

template<class T>
constexpr ServiceClass DescribeInstance()
{
	return {&KeyOf<std::remove_const_t<T>>, std::is_const_v<T>,
		{HookOf<T, IInitialize>(), HookOf<T, ITick>(), HookOf<T, ILateTick>(), HookOf<T, IFixedTick>(),
			HookOf<T, IDisposable>()}};
}

template<class T>
constexpr ServiceClass DescribeService()
{
	ServiceClass type = DescribeInstance<T>();
	type.Make = [](const Asker& asker) -> void* { return MakeObject<T>(asker); };
	type.Free = FreeObject<T>;
	return type;
}

// What a getter may answer: a reference to what somebody else owns, or an asset.
template<class T>
struct Answer;

template<class T>
struct Answer<T&>
{
	using Type = T;
	static std::shared_ptr<const void> Hold(T& answer) { return {std::shared_ptr<void>(), &answer}; }
};

template<class T>
struct Answer<std::shared_ptr<T>>
{
	using Type = T;
	static std::shared_ptr<const void> Hold(std::shared_ptr<T> answer) { return answer; }
};

template<class Getter>
using AnswerOf = Answer<decltype(Getter()(std::declval<Argument<Getter>>()))>;

template<class Getter>
constexpr ServiceClass DescribeGetter()
{
	ServiceClass type = DescribeInstance<typename AnswerOf<Getter>::Type>();
	type.Get = [](const Asker& asker) { return AnswerOf<Getter>::Hold(Getter()(Argument<Getter>{asker})); };
	return type;
}

template<class T> inline constexpr ServiceClass InstanceClass = DescribeInstance<T>();
template<class T> inline constexpr ServiceClass ClassOf = DescribeService<T>();
template<class Getter> inline constexpr ServiceClass GetterClass = DescribeGetter<Getter>();

} // namespace rooftop
