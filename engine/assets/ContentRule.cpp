/*
 * Holds content to its rules after loading. Rules and name sources chain themselves into two lists
 * as they are constructed; CheckRules then makes one RulesCheck, whose constructor gathers the
 * names that no member defines and learns which id types name which thing. Run walks the assets:
 * records are filed under their kind and tested against its rules, names they define are added to
 * the library, and names they use are only noted. These mentions are looked up after the walk,
 * when all definitions are in.
 */
#include "engine/assets/ContentRule.h"

#include "base/Errors.h"
#include "base/records/ContentReader.h"
#include "base/records/Walk.h"
#include "base/text/Format.h"
#include "base/text/NearestName.h"
#include "engine/assets/Asset.h"
#include "engine/scene/ObjectTemplate.h"

#include <algorithm>
#include <optional>
#include <unordered_map>
#include <utility>
#include <vector>

namespace rooftop {

namespace {

// Both heads are set at compile time, so a rule or a name source may be constructed before
// anything else in this file is initialised.
constinit const ContentRule* firstRule = nullptr;
constinit const ContentNames* firstNames = nullptr;

// Answers nothing for an optional value that is absent.
std::optional<double> NumberOf(const Description& type, const void* value)
{
	switch (type.Shape)
	{
		case Shape::Int: return *static_cast<const int*>(value);
		case Shape::Long: return static_cast<double>(*static_cast<const std::int64_t*>(value));
		case Shape::Float: return *static_cast<const float*>(value);
		case Shape::Double: return *static_cast<const double*>(value);
		case Shape::Optional:
		{
			const void* held = HeldBy(type, value);
			return held ? NumberOf(*type.Element, held) : std::nullopt;
		}
		default: throw InvalidOperationException(Format("A rule wants a number, and {0} is none.", type.Name));
	}
}

// Whether the first member is at most the second one.
bool IsRising(const Description& range, const void* value)
{
	// Needs two numeric members in order. Equal ends pass: (2, 2) and (2, 5) are ranges, (5, 2) is
	// not.
	const auto members = AllMembers(range);
	return NumberOf(*members[0].Type, members[0].In(value)) <= NumberOf(*members[1].Type, members[1].In(value));
}

std::string TextOf(const Description& type, const void* value)
{
	std::string text;
	WriteKey(type, value, text);
	return text;
}

// Decides what Needed accepts. Empty lists, maps and texts count as missing, but a number is there
// whatever its value, so a 0 satisfies the rule.
bool IsThere(const Description& type, const void* value)
{
	switch (type.Shape)
	{
		case Shape::Optional:
		case Shape::Owned:
		case Shape::Asset: return HeldBy(type, value);
		case Shape::List: return type.List->Count(value) > 0;
		case Shape::Map: return type.Map->Count(value) > 0;
		case Shape::Word: return !TextOf(type, value).empty();
		case Shape::Reference: return static_cast<const AnyRef*>(value)->IsSet();
		default: return true;
	}
}

// Plain strings and Text are no ids, so they become names only through a rule. Descriptions are
// compared by address, not by content.
bool IsId(const Description& type)
{
	return type.Shape == Shape::Word && &type != DescriptionOf<std::string>() && &type != DescriptionOf<Text>();
}

// The constructor below asks this for each rule, so a rule with a misspelt member throws before
// any asset is walked.
const Member& MemberOf(const Description& kind, const ContentRule& rule)
{
	const auto members = AllMembers(kind);
	const auto member = std::ranges::find(members, rule.Member, &Member::Name);
	if (member == members.end())
		throw InvalidOperationException(Format("There is a rule for {0}, which {1} doesn't have.", rule.Member, kind.Name));
	return *member;
}

// Goes through the content once all of it is read, since a name may be used before the place that defines it.
class RulesCheck : private Visitor
{
public:
	RulesCheck(AssetLibrary& loaded, ContentReader& reader) : _loaded(loaded), _reader(reader)
	{
		for (const ContentNames* names = firstNames; names; names = names->Next)
		{
			names->AddAll(loaded, loaded.Names[names->Thing]);
			if (names->Others == ContentNames::Unknown::IsRefused)
				_needed.insert(names->Thing);
			if (names->Id)
				_ids[names->Id] = names->Thing;
		}
		// A rule that defines names on an id member makes the whole id type mean that thing, so
		// other members of this type are checked without a rule. For a list, the type of its
		// elements counts. This runs after the name sources and replaces what they set for the
		// same id.
		for (const ContentRule* rule = firstRule; rule; rule = rule->Next)
			if (const Description& type = *MemberOf(rule->Record, *rule).Type; !rule->Wanted.Defined.empty())
				if (const Description& id = type.Shape == Shape::List ? *type.Element : type; IsId(id))
					_ids[&id] = rule->Wanted.Defined;
	}

	void Run()
	{
		// All records are marked before the first walk. Otherwise one that is reached through
		// another asset could be walked twice, and a name under DefinesOnly would be refused as
		// its own duplicate.
		for (const Asset& asset : _loaded.Assets)
			_seen.insert(asset.Record.get());
		for (const Asset& asset : _loaded.Assets)
			if (asset.Record)
				Walk(*asset.Kind, asset.Record.get(), *this);
		for (const Mention& mention : _mentions)
			Check(mention);
	}

private:
	struct MemberRule
	{
		const Member* Place;
		const ContentRule* Rule;
	};

	struct RecordsOfKind
	{
		std::vector<MemberRule> Rules; // of the kind and its bases
		std::vector<const void*>& All;
	};

	struct Mention
	{
		std::string_view Thing;
		const Description* Type;
		const void* Value;
	};

	// The answer tells Walk whether to go into the value. A template's differences must be noted
	// before its components and children are visited, since what they may lack is judged by that
	// set.
	bool Visit(const Description& type, const void* value) override
	{
		// Assets in files of their own are walked by themselves; an asset that is written in place is walked once.
		if (type.Shape == Shape::Asset)
			return !type.Element->Record->IsAlive && _seen.insert(HeldBy(type, value)).second;
		if (&type == DescriptionOf<ObjectTemplate>())
			NoteDifferences(*static_cast<const ObjectTemplate*>(value));
		if (type.Shape == Shape::Record)
		{
			const RecordsOfKind& records = RecordsOf(type);
			// This also fills the library's records by kind, so it is done for kinds without rules
			// too.
			records.All.push_back(value);
			for (const MemberRule& rule : records.Rules)
				Check(rule.Rule->Wanted, *rule.Place->Type, rule.Place->In(value), _differences.contains(value));
		}
		if (type.Shape == Shape::Enumeration && NameOfEnum(type, EnumValue(type, value)).empty())
			_reader.Refuse(type, value, Format("There is no {0} with the number {1}.", type.Name, EnumValue(type, value)));
		if (IsId(type))
			if (const auto id = _ids.find(&type); id != _ids.end())
				_mentions.push_back({id->second, &type, value});
		return true;
	}

	// What stands in a template that is like another one says only what differs, so it may lack the rest.
	void NoteDifferences(const ObjectTemplate& object)
	{
		// A child of such a template may have no Like of its own; it is known by its parent having
		// marked it. So the mark passes down level by level as the children are visited.
		if (object.Like.empty() && !_differences.contains(&object))
			return;
		for (const Owned<Component>& component : object.Components)
			_differences.insert(Identify(*DescriptionOf<Component>(), component.Get()).Record);
		for (const ObjectTemplate& child : object.Children)
			_differences.insert(&child);
	}

	// Collected once per kind. The reference stays good while more kinds are added, since an
	// unordered_map doesn't move its elements.
	const RecordsOfKind& RecordsOf(const Description& kind)
	{
		if (const auto known = _kinds.find(&kind); known != _kinds.end())
			return known->second;
		RecordsOfKind& records = _kinds.emplace(&kind, RecordsOfKind{{}, _loaded.Records[&kind]}).first->second;
		// Climbs from the kind to its bases, so a rule on a base also holds for the kinds derived
		// from it.
		for (const Description* base = &kind; base; base = base->Record->Base)
			for (const ContentRule* rule = firstRule; rule; rule = rule->Next)
				if (&rule->Record == base)
					records.Rules.push_back({&MemberOf(kind, *rule), rule});
		return records;
	}

	void Check(const ContentRule::Demand& wanted, const Description& type, const void* value, bool isDifference)
	{
		// Only the need is waived for a difference; limits and ranges still apply.
		if (wanted.IsNeeded && !isDifference && !IsThere(type, value))
			_reader.Refuse(type, value, "This is missing.");
		// The negated comparison also refuses NaN, which a plain "less than" would let through. An
		// absent optional takes the limit itself and passes: with AtLeast(0), -1 is refused,
		// absent is not. Without a limit NumberOf isn't called, as it would throw for a member
		// that is no number.
		if (wanted.Least > -std::numeric_limits<double>::infinity()
			&& !(NumberOf(type, value).value_or(wanted.Least) >= wanted.Least))
			_reader.Refuse(type, value, Format("This must be at least {0}.", wanted.Least));
		if (wanted.Most < std::numeric_limits<double>::infinity() && !(NumberOf(type, value).value_or(wanted.Most) <= wanted.Most))
			_reader.Refuse(type, value, Format("This must be at most {0}.", wanted.Most));
		if (wanted.IsRange && !IsRising(type, value))
			_reader.Refuse(type, value, "This goes from the least to the most.");
		if (!wanted.Defined.empty())
			ForEachText(type, value, [&](const Description& word, const void* text) {
				const std::string name = TextOf(word, text);
				// The name is added whether or not it must be unique. With DefinesOnly the first
				// "intro" goes in and the second, finding it there, is refused; so is one that a
				// name source has gathered already.
				if (!_loaded.Names[wanted.Defined].insert(name).second && wanted.IsOnly)
					_reader.Refuse(word, text, Format("There is another {0} \"{1}\".", wanted.Defined, name));
			});
		if (!wanted.Named.empty())
			ForEachText(type, value, [&](const Description& word, const void* text) {
				_mentions.push_back({wanted.Named, &word, text});
			});
	}

	static void ForEachText(const Description& type, const void* value, const auto& action)
	{
		if (type.Shape == Shape::List)
			for (std::size_t i = 0; i < type.List->Count(value); ++i)
				action(*type.Element, type.List->At(const_cast<void*>(value), i));
		else
			action(type, value);
	}

	// If the content has no names of a kind at all, none of them counts as wrong.
	void Check(const Mention& mention)
	{
		const std::string name = TextOf(*mention.Type, mention.Value);
		std::vector<const ContentNames::Set*> known;
		auto has = [&](const AssetLibrary& library) {
			const auto names = library.Names.find(mention.Thing);
			if (names == library.Names.end())
				return false;
			known.push_back(&names->second);
			return names->second.contains(name);
		};
		// An empty name refers to nothing and passes. The library itself is asked first, then
		// those before it, until one has the name. If none has, `known` holds all sets of that
		// thing, ready for the suggestion.
		if (name.empty() || has(_loaded)
			|| std::ranges::any_of(_loaded.Before, [&](const AssetLibrary* library) { return has(*library); }))
			return;
		NearestName meant(name);
		for (const ContentNames::Set* names : known)
			for (const std::string& each : *names)
				meant.Consider(each);
		if (std::ranges::all_of(known, &ContentNames::Set::empty))
			return;
		const std::string message = Format("There is no {0} \"{1}\".{2}", mention.Thing, name, meant.Question());
		if (_needed.contains(mention.Thing))
			_reader.Refuse(*mention.Type, mention.Value, message);
		else
			_reader.AddError(*mention.Type, mention.Value, message);
	}

	AssetLibrary& _loaded;
	ContentReader& _reader;
	std::unordered_map<const Description*, std::string_view> _ids; // ids, and what they are names of
	std::unordered_set<std::string_view> _needed;                  // things without which the game can't go on
	std::unordered_map<const Description*, RecordsOfKind> _kinds;
	std::unordered_set<const void*> _seen;        // assets
	std::unordered_set<const void*> _differences; // from other templates
	std::vector<Mention> _mentions;
};

} // namespace

void CheckRules(AssetLibrary& loaded, ContentReader& reader) { RulesCheck(loaded, reader).Run(); }

// The new rule becomes the head and points to the old one. The list holds its address, so it must
// stay where it is. It keeps only views of the member and thing names, so their texts must outlive
// it, as literals do.
ContentRule::ContentRule(const Description& record, std::string_view member, const Demand& demand)
	: Record(record), Member(member), Wanted(demand), Next(std::exchange(firstRule, this))
{
}

ContentNames::ContentNames(std::string_view thing, const Description* id, Collect collect, Unknown others)
	: Thing(thing), Id(id), AddAll(collect), Others(others), Next(std::exchange(firstNames, this))
{
}

} // namespace rooftop
