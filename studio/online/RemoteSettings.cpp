/*
 * Turns settings into a JSON object and back by walking the described members of the object's real
 * class, so derived settings need no code of their own. Each member is reached by its offset and
 * handled by its type: vectors as lists of coordinates, the others through a table of readers.
 * Both directions leave out the same types.
 */
#include "studio/online/RemoteSettings.h"

#include "base/Errors.h"
#include "base/maths/Vector2.h"
#include "base/maths/Vector3.h"
#include "base/records/Json.h"
#include "studio/DevLogs.h"

#include <algorithm>

namespace rooftop {

DESCRIBE_INTERFACE(RemoteSettings)

namespace {

// Vectors stand in the object as lists of their coordinates, which lie side by side in memory.
int CoordinateCount(const Description& type)
{
	// 0 means that the type is no vector.
	return &type == DescriptionOf<Vector2>() ? 2 : &type == DescriptionOf<Vector3>() ? 3 : 0;
}

// A value that doesn't fit leaves the member as it was.
template<class T>
void ReadAs(const JsonNode& node, void* value)
{
	// Reading goes into a copy, so an exception leaves the member itself untouched.
	T read = *static_cast<T*>(value);
	ReadDocument(node.ToString(), *DescriptionOf<T>(), &read);
	*static_cast<T*>(value) = std::move(read);
}

struct PlainType
{
	const Description* Type;
	void (*Read)(const JsonNode& node, void* value);
};

const PlainType* FindPlain(const Description& type)
{
	static const PlainType types[] = {{DescriptionOf<float>(), ReadAs<float>}, {DescriptionOf<int>(), ReadAs<int>},
		{DescriptionOf<bool>(), ReadAs<bool>}, {DescriptionOf<std::string>(), ReadAs<std::string>},
		{DescriptionOf<List<int>>(), ReadAs<List<int>>}};
	// Types are compared by the address of their description, so only exact matches count.
	const auto* found = std::ranges::find(types, &type, &PlainType::Type);
	return found == std::end(types) ? nullptr : found;
}

bool IsSupported(const Description& type) { return CoordinateCount(type) > 0 || FindPlain(type); }

JsonNode Write(const Description& type, const void* value)
{
	const int count = CoordinateCount(type);
	if (count == 0)
		return JsonNode::Parse(WriteDocument(type, value));
	const float* coordinates = static_cast<const float*>(value);
	// A Vector3 of 1, 2, 3 is written as a list of three numbers, not as an object with named
	// members.
	return JsonNode::Parse(WriteDocument(List<float>(std::vector(coordinates, coordinates + count))));
}

void Clear(const Description& type, void* value)
{
	SetToZero(type, value);
	// Lists are emptied as a step of their own, by asking for 0 elements.
	if (type.Shape == Shape::List)
		type.List->MakeEmpty(value, 0);
}

void Read(const JsonNode& node, const Description& type, void* value)
{
	const int count = CoordinateCount(type);
	// FindPlain() gives null for other types, so callers must check IsSupported() first.
	if (count == 0)
		return FindPlain(type)->Read(node, value);
	List<float> coordinates;
	ReadDocument(node.ToString(), *DescriptionOf<List<float>>(), &coordinates);
	// Checked before copying, so a short list changes nothing. Surplus coordinates are ignored: a
	// Vector2 takes 1 and 2 from [1, 2, 3].
	if (coordinates.Count() < count)
		throw SerializationException("The vector has too few coordinates.");
	std::copy_n(coordinates.begin(), count, static_cast<float*>(value));
}

} // namespace

JsonNode RemoteSettings::Node() const
{
	JsonNode node{.Kind = JsonNode::Kind::Object};
	// Finds the derived class behind this base, whose own description has no members to offer.
	const AnyRecord settings = Identify(RecordOf<RemoteSettings>::Info, this);
	for (const Member& member : AllMembers(*settings.Kind))
		if (IsSupported(*member.Type))
			node.Members.push_back({std::string(member.Name),
				Write(*member.Type, static_cast<const char*>(settings.Record) + member.Offset)});
	return node;
}

void RemoteSettings::SetNode(const JsonNode& node)
{
	const AnyRecord settings = Identify(RecordOf<RemoteSettings>::Info, this);
	// The try stands around the whole loop, so the first bad value ends it while members read
	// before keep their new values.
	try
	{
		for (const Member& member : AllMembers(*settings.Kind))
		{
			if (!IsSupported(*member.Type))
				continue;
			void* value = static_cast<char*>(settings.Record) + member.Offset;
			if (const JsonNode* found = node.Find(member.Name))
				Read(*found, *member.Type, value);
			else
				Clear(*member.Type, value);
		}
	}
	catch (const Exception& error)
	{
		constexpr std::string_view message = "Error while parse remote data in {0} {1}";
		DevLogs::LogWarning(Format(message, settings.Kind->Name, error.what()));
	}
}

} // namespace rooftop
