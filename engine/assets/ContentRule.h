#pragma once

#include "base/records/Describe.h"

#include <limits>
#include <string>
#include <string_view>
#include <unordered_set>

namespace rooftop {

class ContentReader;
struct AssetLibrary;

// What a member of content must be, said beside its record's description. Whatever breaks a rule is told when the content
// is loaded, with file, line and member.
//
//     DESCRIBE(BeaconConfiguration, BeaconConfigs, BeaconTemplate)
//     RULE(BeaconConfiguration, BeaconTemplate, Needed())         // the game doesn't start without it
//     RULE(DamageObject, Damage, AtLeast(0))
//     RULE(WaveConfig, SpawnNextCondition, Between(0, 1))
//
//     RULE(TutorialSequence, Id, DefinesOnly("lesson"))           // no two lessons may have the same id
//     RULE(AnimationDurationsPack, TriggerName, Defines("animation of units"))
//     RULE(FreeFallMoveStateSettings, BeginFallTrigger, Names("animation of units"))    // each text of a list, too
//
// Where an id is defined, all ids of its kind are names of that thing: `SoundKey` needs no further rule.
class ContentRule
{
public:
	struct Demand
	{
		bool IsNeeded = false;
		std::string_view Defined = {};
		bool IsOnly = false;
		std::string_view Named = {};
		double Least = -std::numeric_limits<double>::infinity();
		double Most = std::numeric_limits<double>::infinity();
		bool IsRange = false;
	};
	static constexpr Demand Needed() { return {.IsNeeded = true}; }
	static constexpr Demand Defines(std::string_view thing) { return {.Defined = thing}; }
	static constexpr Demand DefinesOnly(std::string_view thing) { return {.Defined = thing, .IsOnly = true}; }
	static constexpr Demand Names(std::string_view thing) { return {.Named = thing}; }
	static constexpr Demand AtLeast(double least) { return {.Least = least}; }
	static constexpr Demand Between(double least, double most) { return {.Least = least, .Most = most}; }
	static constexpr Demand FromLeastToMost() { return {.IsRange = true}; } // a `Vector2` or another pair of numbers

	ContentRule(const Description& record, std::string_view member, const Demand& demand);
	ContentRule(const ContentRule&) = delete;

	const Description& Record;
	const std::string_view Member;
	const Demand Wanted;
	const ContentRule* const Next;
};

#define RULE(Type, member, demand) \
	static const rooftop::ContentRule ROOFTOP_JOIN(contentRule, __COUNTER__)( \
		rooftop::RecordOf<Type>::Info, #member, rooftop::ContentRule::demand);

// The same for names that no member defines, such as those of files:
//
//     const ContentNames skins("skin", DescriptionOf<ScriptableObjectAssetId>(), &AddSkins);
class ContentNames
{
public:
	using Set = std::unordered_set<std::string>;
	using Collect = void (*)(const AssetLibrary& loaded, Set& names);

	// Whether the game can go on where a name is used that nothing has.
	enum class Unknown { IsTold, IsRefused };

	// Without an id only rules tell which texts are such names.
	ContentNames(std::string_view thing, const Description* id, Collect collect, Unknown others = Unknown::IsTold);
	ContentNames(const ContentNames&) = delete;

	const std::string_view Thing;
	const Description* const Id;
	const Collect AddAll;
	const Unknown Others;
	const ContentNames* const Next;
};

void CheckRules(AssetLibrary& loaded, ContentReader& reader);

} // namespace rooftop
