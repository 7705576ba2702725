#include "app/remote/JsonTransform.h"

#include "base/Errors.h"
#include "base/records/Json.h"
#include "base/records/JsonNode.h"
#include "base/text/Format.h"

#include <algorithm>
#include <unordered_map>

namespace rooftop {

namespace {

// Answers whether members came that weren't there.
bool Transform(JsonNode& value, const JsonNode& change, const std::string& path);

// Whether "Id=Korvex" means this element.
bool IsMeant(const JsonNode& element, std::string_view address)
{
	const std::string_view name = address.substr(0, address.find('='));
	const std::string_view value = address.substr(std::min(name.size() + 1, address.size()));
	const JsonNode* member = element.Find(name);
	return member && (member->Written == value || member->Written == WriteDocument(std::string(value)));
}

bool TransformMembers(JsonNode& object, const JsonNode& change, const std::string& path)
{
	std::unordered_map<std::string, std::size_t> places;
	for (const JsonNode::Member& member : object.Members)
		places.emplace(member.Name, &member - object.Members.data());
	const std::size_t count = object.Members.size();
	bool isAdded = false;
	for (const JsonNode::Member& member : change.Members)
		if (const auto [place, isNew] = places.emplace(member.Name, object.Members.size()); isNew)
			object.Members.push_back(member);
		else
			isAdded |= Transform(object.Members[place->second].Value, member.Value,
				path.empty() ? member.Name : path + "." + member.Name);
	return isAdded || object.Members.size() > count;
}

bool TransformElements(JsonNode& list, const JsonNode::Member& change, const std::string& path)
{
	bool isFound = false;
	bool isAdded = false;
	for (auto& [_, element] : list.Members)
		if (IsMeant(element, change.Name))
		{
			isFound = true;
			isAdded |= Transform(element, change.Value, path);
		}
	if (!isFound)
		throw ConfigurationException(Format("There is no element {0}", path));
	return isAdded;
}

bool Transform(JsonNode& value, const JsonNode& change, const std::string& path)
{
	const bool isWhole =
		value.Kind == JsonNode::Kind::Scalar || change.Kind != JsonNode::Kind::Object || change.Find("$type");
	if (isWhole)
	{
		value = change;
		return change.Kind == JsonNode::Kind::Object;
	}
	if (value.Kind == JsonNode::Kind::Object)
		return TransformMembers(value, change, path);
	bool isAdded = false;
	for (const JsonNode::Member& member : change.Members)
		isAdded |= TransformElements(value, member, path + "[" + member.Name + "]");
	return isAdded;
}

void FindUnknown(const JsonNode& read, const JsonNode& change, const std::string& path, std::vector<std::string>& unknown)
{
	if (change.Kind != JsonNode::Kind::Object)
		return;
	for (const auto& [name, value] : change.Members)
	{
		const std::string part = read.Kind == JsonNode::Kind::List ? path + "[" + name + "]" : path.empty() ? name
																											: path + "." + name;
		if (read.Kind == JsonNode::Kind::List)
		{
			for (const auto& [_, element] : read.Members)
				if (IsMeant(element, name))
					FindUnknown(element, value, part, unknown);
		}
		else if (const JsonNode* member = read.Find(name))
			FindUnknown(*member, value, part, unknown);
		else if (name != "$type")
			unknown.push_back(part);
	}
}

} // namespace

bool TransformDocument(JsonNode& document, const JsonNode& transformation)
{
	return Transform(document, transformation, "");
}

std::vector<std::string> FindUnknownNames(const JsonNode& read, const JsonNode& transformation)
{
	std::vector<std::string> unknown;
	FindUnknown(read, transformation, "", unknown);
	return unknown;
}

} // namespace rooftop
