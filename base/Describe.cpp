/*
 * Finds the descriptions of types by name or by class, and the names of enum values. Each
 * KindEntry links itself into a list while static objects are constructed. The first lookup turns
 * that list into two maps, which never change again, so an entry made after that lookup is not
 * found.
 */
#include "base/Describe.h"

#include "base/Errors.h"

#include <typeindex>
#include <unordered_map>

namespace rooftop {

namespace {

// Filled before main, in no particular order, and never changed afterwards.
constinit const KindEntry* firstEntry = nullptr;

struct Kinds
{
	// The keys view the names inside the descriptions, so the descriptions must live as long as
	// the maps.
	std::unordered_map<std::string_view, const Description*> ByName;
	std::unordered_map<std::type_index, const Description*> ByType;

	Kinds()
	{
		for (const KindEntry* entry = firstEntry; entry; entry = entry->Next)
		{
			const Description& kind = entry->Kind;
			// Names must be unique, or FindKind could not tell which kind is meant.
			if (!ByName.emplace(kind.Name, &kind).second)
				throw DuplicateKeyException("Two kinds are named " + std::string(kind.Name) + ".");
			ByType.emplace(*kind.Record->Kind, &kind);
		}
	}
};

const Kinds& AllKinds()
{
	static const Kinds kinds;
	return kinds;
}

// The first function returns false for a missing text, which keeps it apart from an empty one; a
// std::string has no such state, so StringForm always returns true.
constexpr WordForm TextForm{
	[](const void* value, std::string& text) {
		auto& written = *static_cast<const Text*>(value);
		text += written.View();
		return !written.IsMissing();
	},
	[](void* value, std::string_view text) { *static_cast<Text*>(value) = Text(text); }};

constexpr WordForm StringForm{
	[](const void* value, std::string& text) {
		text += *static_cast<const std::string*>(value);
		return true;
	},
	[](void* value, std::string_view text) { *static_cast<std::string*>(value) = text; }};

} // namespace

// With constinit these are ready before any constructor of a static object runs, so entries can
// refer to them in any order.
constinit const Description ValueDescription<Text>::Info = DescribeWord<Text>("text", TextForm);
constinit const Description ValueDescription<std::string>::Info = DescribeWord<std::string>("text", StringForm);

// Puts itself at the head of the list without allocating. The list holds the entry's own address,
// so the entry must stay in place as long as the list may be read.
KindEntry::KindEntry(const Description& kind) : Kind(kind), Next(firstEntry)
{
	firstEntry = this;
}

const Description& KindOf(const Polymorphic& object)
{
	// On a reference to a polymorphic object typeid gives the class it really has, so a derived
	// class needs a description of its own.
	auto found = AllKinds().ByType.find(typeid(object));
	if (found == AllKinds().ByType.end())
		throw InvalidOperationException(std::string("The class ") + typeid(object).name() + " has no description.");
	return *found->second;
}

const Description* FindKind(std::string_view name)
{
	auto found = AllKinds().ByName.find(name);
	return found == AllKinds().ByName.end() ? nullptr : found->second;
}

// Gives an empty view for a value without a name, and the first name when several share the value.
std::string_view NameOfEnum(const Description& enumeration, int value)
{
	for (const EnumName& name : enumeration.Names)
		if (name.Value == value)
			return name.Name;
	return {};
}

// Letters must match exactly, case included.
std::optional<int> FindEnum(const Description& enumeration, std::string_view name)
{
	for (const EnumName& candidate : enumeration.Names)
		if (candidate.Name == name)
			return candidate.Value;
	return std::nullopt;
}

} // namespace rooftop
