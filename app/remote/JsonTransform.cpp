/*
 * Applies a JSON document of changes to another one, and afterwards finds the names in it that had
 * no effect. Change walks both trees together and picks at each node between replacing, changing
 * members and changing list elements. FindUnknown walks the same way over what was read back,
 * using the same addresses. PathOf keeps the trail for messages.
 */
#include "app/remote/JsonTransform.h"

#include "base/Errors.h"
#include "base/records/Json.h"
#include "base/records/JsonNode.h"
#include "base/text/Format.h"

#include <algorithm>
#include <unordered_map>

namespace rooftop {

namespace {

// As errors tell it: "CharacterSet[Id=Korvex].Levels".
std::string PathOf(const std::string& path, const JsonNode& value, const std::string& name)
{
	// At the top the path is empty, so the first name stands without a dot before it.
	if (value.Kind == JsonNode::Kind::List)
		return path + "[" + name + "]";
	return path.empty() ? name : path + "." + name;
}

// Whether "Id=Korvex" means this element.
bool IsMeant(const JsonNode& element, std::string_view address)
{
	// Split at the first "=": "Id=Korvex" gives "Id" and "Korvex", and a later "=" belongs to the
	// value. Without any "=" the name is the whole address and the value is empty, which std::min
	// keeps within the text.
	const std::string_view name = address.substr(0, address.find('='));
	const std::string_view value = address.substr(std::min(name.size() + 1, address.size()));
	const JsonNode* member = element.Find(name);
	// Written is the value as JSON has it. "Level=1" fits the bare 1 directly, while "Id=Korvex"
	// fits only after it is written as a string, with its quotes.
	return member && (member->Written == value || member->Written == WriteDocument(std::string(value)));
}

// What a name means in an object or a list. Only in a list it may be several.
template<class Node>
std::vector<Node*> FindMeant(Node& value, std::string_view name)
{
	std::vector<Node*> meant;
	for (auto& [memberName, member] : value.Members)
		if (value.Kind == JsonNode::Kind::List ? IsMeant(member, name) : memberName == name)
			meant.push_back(&member);
	return meant;
}

class Transformation
{
public:
	bool HasAdded = false; // members that weren't there

	void Change(JsonNode& value, const JsonNode& change, const std::string& path)
	{
		// An object without "$type" is merged into an object or a list. A scalar has nothing to
		// merge into, and "$type" may mean another type, whose members wouldn't fit the old ones.
		const bool isWhole =
			value.Kind == JsonNode::Kind::Scalar || change.Kind != JsonNode::Kind::Object || change.Find("$type");
		if (isWhole)
		{
			value = change;
			// A whole object may carry names that nobody knows. A list is not counted, and
			// FindUnknown doesn't look into lists either.
			HasAdded |= change.Kind == JsonNode::Kind::Object;
		}
		else if (value.Kind == JsonNode::Kind::Object)
			ChangeMembers(value, change, path);
		else
			ChangeElements(value, change, path);
	}

private:
	// There may be thousands.
	void ChangeMembers(JsonNode& object, const JsonNode& change, const std::string& path)
	{
		// Places are kept as indexes, not pointers, because push_back below may move the members.
		// The map spares a search through all members for each change.
		std::unordered_map<std::string, std::size_t> places;
		for (const JsonNode::Member& member : object.Members)
			places.emplace(member.Name, &member - object.Members.data());
		for (const JsonNode::Member& member : change.Members)
		{
			// The place offered is the one push_back will fill: with 3 members a new name gets 3.
			// If the change names it again, the second one is merged into the first.
			const auto [place, isNew] = places.emplace(member.Name, object.Members.size());
			HasAdded |= isNew;
			if (isNew)
				object.Members.push_back(member);
			else
				Change(object.Members[place->second].Value, member.Value, PathOf(path, object, member.Name));
		}
	}

	void ChangeElements(JsonNode& list, const JsonNode& change, const std::string& path)
	{
		for (const auto& [address, value] : change.Members)
		{
			const std::string elementPath = PathOf(path, list, address);
			// The changes are made in order, so one that alters Id hides the element from a later
			// "Id=Korvex". The pointers stay good, as Change touches the elements but not the list
			// that holds them.
			const std::vector<JsonNode*> elements = FindMeant(list, address);
			// Changes made before this stay in the document, so after the exception the caller has
			// to throw it away, as TryTransform does by falling back to the source.
			if (elements.empty())
				throw ConfigurationException(Format("There is no element {0}", elementPath));
			for (JsonNode* element : elements)
				Change(*element, value, elementPath);
		}
	}
};

void FindUnknown(const JsonNode& read, const JsonNode& change, const std::string& path, std::vector<std::string>& unknown)
{
	if (change.Kind != JsonNode::Kind::Object)
		return;
	for (const auto& [name, value] : change.Members)
	{
		const std::string memberPath = PathOf(path, read, name);
		const std::vector<const JsonNode*> known = FindMeant(read, name);
		for (const JsonNode* member : known)
			FindUnknown(*member, value, memberPath, unknown);
		// An address that finds no element is passed over, as the change itself may have altered
		// the member it was found by. "$type" names a type and is not a member to report.
		if (known.empty() && read.Kind != JsonNode::Kind::List && name != "$type")
			unknown.push_back(memberPath);
	}
}

} // namespace

bool TransformDocument(JsonNode& document, const JsonNode& transformation)
{
	Transformation changes;
	changes.Change(document, transformation, "");
	return changes.HasAdded;
}

std::vector<std::string> FindUnknownNames(const JsonNode& read, const JsonNode& transformation)
{
	std::vector<std::string> unknown;
	FindUnknown(read, transformation, "", unknown);
	return unknown;
}

} // namespace rooftop
