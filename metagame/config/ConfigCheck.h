#pragma once

#include "base/records/ContentReader.h"
#include "base/records/Walk.h"
#include "metagame/config/Lookup.h"

#include <unordered_map>
#include <unordered_set>

namespace rooftop {

struct GameConfig;

// Looks for what is wrong with the configuration as a whole and tells it to the reader of content/, which knows the
// place of every value. Each domain has a function for its own parts:
//
//     void CheckWorld(const GameConfig& config, ConfigCheck& check)
//     {
//         check.Define(config.DistrictSet, &DistrictConfig::Id);
//         check.Part(config.LootBoxConfig, [&](const LootBoxSetConfig& boxes) { ... });
//     }
//
// When all ids are defined, `CheckReferences` finds those that lead to nothing.
class ConfigCheck : private Visitor
{
public:
	explicit ConfigCheck(ContentReader& reader) : _reader(reader) {}

	// Checks any rule. If it doesn't hold, the message is told at the place of that value.
	template<class T>
	void Require(bool holds, const T& place, std::string_view message)
	{
		if (!holds)
			Tell(place, message);
	}

	// Like `Require`, but only logged, since the game works all the same.
	template<class T>
	void Advise(bool holds, const T& place, std::string_view message)
	{
		Advise([&] { Require(holds, place, message); });
	}

	// The same for all that `check` finds.
	//
	//     check.Advise([&] { check.Unique(views.Items, &DailyRewardViewConfig::Type); }); // the first one decides
	void Advise(auto check)
	{
		const bool isAdvice = std::exchange(_isAdvice, true);
		check();
		_isAdvice = isAdvice;
	}

	template<class T>
	void NotEmpty(const List<T>& list)
	{
		Require(!list.IsEmpty(), list, "The list is empty.");
	}

	// Checks that a part is there, and then what is inside it.
	template<class T>
	void Part(const Owned<T>& part, auto check)
	{
		if (part)
			check(*part);
		else
			Tell(part, "This is missing.");
	}
	template<class T>
	void Part(const Owned<T>& part)
	{
		Part(part, [](const T&) {});
	}

	// What becomes of another entry with the same id. Lookups take the first one.
	enum class Another { Ignored, Refused };

	// Defines the id of something that the configuration describes. It must be there.
	template<IsId Kind>
	void Define(const Kind& id, Another another = Another::Ignored)
	{
		Require(!id.IsMissingOrEmpty(), id, "The id is missing.");
		_definitions[DescriptionOf<Kind>()] = {DescriptionOf<Kind>(), &id};
		if (!id.IsMissingOrEmpty() && !_defined[DescriptionOf<Kind>()].insert(id.View()).second)
			TellOfAnother(another, id, Format("\"{0}\" is defined twice.", id));
	}
	template<class T>
	void Define(const List<Owned<T>>& list, auto id, Another another = Another::Ignored)
	{
		using Kind = std::remove_cvref_t<std::invoke_result_t<decltype(id), const T&>>;
		_defined[DescriptionOf<Kind>()]; // an empty list defines that there are none
		_definitions[DescriptionOf<Kind>()] = {DescriptionOf<List<Owned<T>>>(), &list};
		for (const T& item : Records(list))
			Define(item.*id, another);
	}

	// Checks that no two records of the list have the same value in this member, and that none lacks its id.
	template<class T>
	void Unique(const List<Owned<T>>& list, auto member, Another another = Another::Refused)
	{
		for (auto item = list.begin(); item != list.end(); ++item)
		{
			auto isSame = [&](const Owned<T>& other) { return other && (*other).*member == (**item).*member; };
			if (*item && std::any_of(list.begin(), item, isSame))
				TellOfAnother(another, (**item).*member, Format("{0} stands here twice.", (**item).*member));
			if constexpr (requires { ((**item).*member).IsMissingOrEmpty(); })
				if (*item && ((**item).*member).IsMissingOrEmpty())
					Tell(**item, "The id is missing.");
		}
	}

	// Checks that there is a record for each value of an enumeration.
	template<class T, class E>
	void SomeForEach(const List<Owned<T>>& list, E T::*member)
	{
		for (const EnumName& name : DescriptionOf<E>()->Names)
			if (!FindFirst(list, member, static_cast<E>(name.Value)))
				Tell(list, Format("There is none for {0}.", name.Name));
	}

	// Checks that values grow from element to element.
	template<class T>
	void Rising(const List<T>& list, auto value)
	{
		for (int i = 1; i < list.Count(); ++i)
			RequireMore(std::invoke(value, list[i]), std::invoke(value, list[i - 1]));
	}
	template<class T>
	void Rising(const List<Owned<T>>& list, auto member)
	{
		const T* last = nullptr;
		for (const T& item : Records(list))
		{
			if (last)
				RequireMore(item.*member, last->*member);
			last = &item;
		}
	}

	// Checks that levels or days run from the first one on without a gap.
	template<class T>
	void Consecutive(const List<Owned<T>>& list, auto level, int first = 1)
	{
		for (const T& item : Records(list))
		{
			if (item.*level != first)
				Tell(item.*level, Format("This should be {0}.", first));
			first = item.*level + 1;
		}
	}

	// Checks that there is each level from 0 on, wherever it stands.
	template<class T>
	void Complete(const List<Owned<T>>& list, auto level)
	{
		for (int wanted = 0; wanted < list.Count(); ++wanted)
			Require(FindFirst(list, level, wanted), list, Format("There is no level {0}.", wanted));
	}

	// Leaves out a record that was taken out of the game, since what it says needn't fit.
	template<class T>
	void Ignore(const T& record)
	{
		_ignored.insert(&record);
	}

	// Finds, anywhere in the value, ids that nothing has, absent records in lists, and negative numbers. Kinds of which no id was
	// defined belong to other content and pass.
	template<class T>
	void CheckReferences(const T& value)
	{
		Walk(*DescriptionOf<T>(), &value, *this);
	}

	// Whether the configuration defines this id, or none of its kind.
	bool Knows(const Description& type, const void* id) const;

private:
	template<class T>
	void RequireMore(const T& value, const T& last)
	{
		Require(value > last, value, "This must be more than the one before.");
	}

	template<class T>
	void TellOfAnother(Another another, const T& place, std::string_view message)
	{
		const bool isAdvice = std::exchange(_isAdvice, _isAdvice || another == Another::Ignored);
		Tell(place, message);
		_isAdvice = isAdvice;
	}

	template<class T>
	void Tell(const T& place, std::string_view message)
	{
		Tell(*DescriptionOf<T>(), &place, message);
	}
	void Tell(const Description& type, const void* place, std::string_view message);

	bool Visit(const Description& type, const void* value) override;
	void CheckId(const Description& type, const void* id);
	std::string HintAtDefinitions(const Description& type, const void* id) const;
	void CheckNumbers(const Description& record, const void* value);

	ContentReader& _reader;
	bool _isAdvice = false;
	std::unordered_map<const Description*, std::unordered_set<std::string_view>> _defined;
	std::unordered_map<const Description*, std::pair<const Description*, const void*>> _definitions; // where each kind stands
	std::unordered_set<const void*> _ignored;
};

// Checks the whole configuration: every domain, then what the domains say of each other.
void CheckGameConfig(const GameConfig& config, ConfigCheck& check);

// The first half of that, after which the check knows all ids.
void CheckDomains(const GameConfig& config, ConfigCheck& check);

void CheckAds(const GameConfig& config, ConfigCheck& check);
void CheckBattlePass(const GameConfig& config, ConfigCheck& check);
void CheckDailyRewards(const GameConfig& config, ConfigCheck& check);
void CheckEnemies(const GameConfig& config, ConfigCheck& check);
void CheckFeatures(const GameConfig& config, ConfigCheck& check);
void CheckGadgets(const GameConfig& config, ConfigCheck& check);
void CheckHeroes(const GameConfig& config, ConfigCheck& check);
void CheckMissions(const GameConfig& config, ConfigCheck& check);
void CheckProgress(const GameConfig& config, ConfigCheck& check);
void CheckPromotions(const GameConfig& config, ConfigCheck& check);
void CheckQuality(const GameConfig& config, ConfigCheck& check);
void CheckRewards(const GameConfig& config, ConfigCheck& check);
void CheckSettings(const GameConfig& config, ConfigCheck& check);
void CheckShop(const GameConfig& config, ConfigCheck& check);
void CheckSkills(const GameConfig& config, ConfigCheck& check);
void CheckSkins(const GameConfig& config, ConfigCheck& check);
void CheckWorld(const GameConfig& config, ConfigCheck& check);

} // namespace rooftop
