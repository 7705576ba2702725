#pragma once

#include "base/Errors.h"
#include "base/records/Describe.h"
#include "base/text/NumberText.h"

#include <algorithm>
#include <functional>
#include <limits>

namespace rooftop {

// One thing that testers can see, set or press. What it can't do is empty.
struct DebugOption
{
	std::string Name;
	std::function<std::string()> Read;
	std::function<void(std::string_view)> Write;
	std::function<std::vector<std::string>()> Choices;
	std::function<void()> Press;

	// How the option is listed: "Heat = 180" or "[Open]". If its value can't be read, the text says why.
	std::string Line() const;
};

// Pages list their options here, group by group:
//
//     options.Group("Cash", 3);
//     options.Value("Value", _cash);
//     options.Action("Add", [this] { _cheats.ApplyContent(...); });
class DebugOptions
{
public:
	struct OptionGroup
	{
		std::string Name;
		int Sort;
		std::vector<DebugOption> Options;
	};

	// What is listed next stands in this group, which several pages may share. The lowest number comes first.
	void Group(std::string_view name, int sort = std::numeric_limits<int>::max());

	void Action(std::string name, std::function<void()> press);

	// A value that can only be seen.
	template<class Get>
	void Shown(std::string name, Get get) { Add({std::move(name), ReaderOf(std::move(get)), {}, {}, {}}); }

	// A value that can be set here, and also elsewhere. No number gets below `lowest`.
	template<std::invocable Get, class Set>
	void Value(std::string name, Get get, Set set) { AddValue(std::move(name), std::move(get), std::move(set)); }

	template<class T>
	void Value(std::string name, T& value, std::type_identity_t<T> lowest = std::numeric_limits<T>::lowest(),
		std::type_identity_t<T> highest = std::numeric_limits<T>::max())
	{
		AddValue(std::move(name), [&value] { return value; },
			[&value, lowest, highest](T given) { value = std::clamp(given, lowest, highest); });
	}

	// How often something is done: as often as ends soon.
	void Times(std::string name, int& value) { Value(std::move(name), value, 1, 10'000); }

	void Value(std::string name, bool& value)
	{
		AddValue(std::move(name), [&value] { return value; }, [&value](bool given) { value = given; });
	}

	// One of the ids that `choices` answers.
	template<class Id, class ListChoices>
	void Choice(std::string name, Id& chosen, ListChoices choices)
	{
		Add({std::move(name), [&chosen] { return TextOf(chosen); }, [&chosen](std::string_view text) { chosen = Id(text); },
			[choices = std::move(choices)] {
				std::vector<std::string> texts;
				for (const Id& id : choices())
					texts.push_back(TextOf(id));
				return texts;
			}, {}});
	}

	// One of so many things, counted from 1.
	template<class Count>
	void Number(std::string name, int& chosen, Count count)
	{
		Add({std::move(name), [&chosen] { return std::to_string(chosen); },
			[&chosen](std::string_view text) { chosen = ParseNumber<int>(text); },
			[count = std::move(count)] {
				std::vector<std::string> numbers;
				for (int number = 1; number <= count(); ++number)
					numbers.push_back(std::to_string(number));
				return numbers;
			}, {}});
	}

	// In order of their numbers.
	const std::vector<OptionGroup>& Groups() const { return _groups; }

private:
	template<class Get, class Set>
	void AddValue(std::string name, Get get, Set set)
	{
		using T = std::decay_t<decltype(get())>;
		std::function<std::vector<std::string>()> choices;
		if constexpr (std::is_enum_v<T>)
			choices = [] { return NamesOf(*DescriptionOf<T>()); };
		Add({std::move(name), ReaderOf(std::move(get)),
			[set = std::move(set)](std::string_view text) { set(ValueOf<T>(text)); }, std::move(choices), {}});
	}

	template<class Get>
	static std::function<std::string()> ReaderOf(Get get)
	{
		return [get = std::move(get)] { return TextOf(get()); };
	}

	template<class T>
	static std::string TextOf(const T& value)
	{
		if constexpr (std::is_same_v<T, bool>)
			return value ? "on" : "off";
		else if constexpr (std::is_enum_v<T>)
			return std::string(NameOf(value));
		else if constexpr (std::is_integral_v<T>)
			return std::to_string(value);
		else if constexpr (std::is_floating_point_v<T>)
			return NumberText(value);
		else if constexpr (requires { value.View(); })
			return value.View().empty() ? "none" : std::string(value.View());
		else
			return std::string(value);
	}

	template<class T>
	static T ValueOf(std::string_view text)
	{
		if constexpr (std::is_same_v<T, bool>)
			return SwitchOf(text);
		else if constexpr (std::is_enum_v<T>)
			return static_cast<T>(FindEnum(*DescriptionOf<T>(), text).value());
		else
			return ParseNumber<T>(text);
	}

	static bool SwitchOf(std::string_view text);
	static std::vector<std::string> NamesOf(const Description& enumeration);
	void Add(DebugOption option);

	std::vector<OptionGroup> _groups;
	std::size_t _current = 0;
};

} // namespace rooftop
