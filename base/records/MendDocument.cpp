#include "base/records/MendDocument.h"

#include "base/Errors.h"
#include "base/records/JsonNode.h"
#include "base/records/Mend.h"
#include "base/records/RecordReader.h"
#include "base/text/Format.h"

#include <algorithm>
#include <unordered_set>

namespace rooftop {

namespace {

bool IsNull(const JsonNode& value) { return value.Kind == JsonNode::Kind::Scalar && value.Written == "null"; }

bool HasNull(const JsonNode& value)
{
	return IsNull(value)
		|| std::ranges::any_of(value.Members, [](const JsonNode::Member& member) { return HasNull(member.Value); });
}

// --- First the text is read, and what can't be becomes null

// Reads on where a value doesn't fit, and notes its number.
class PatientReader final : public RecordReader
{
public:
	PatientReader(const Description& type, void* value) : RecordReader(Rules::Saved, type, value) {}

	std::unordered_set<int> Refused;

private:
	void Refuse(int value, std::string, Fault) override { Refused.insert(value); }
	void Malformed(int line, std::string message) override { throw SerializationException(Format("{0} (line {1})", message, line)); }
};

// If even null is refused, it has a name that nobody knows, and goes.
void StrikeOut(JsonNode& node, const std::unordered_set<int>& refused, int& number)
{
	for (auto member = node.Members.begin(); member != node.Members.end();)
	{
		const bool isRefused = refused.contains(++number);
		const bool wasNull = IsNull(member->Value);
		StrikeOut(member->Value, refused, number);
		if (isRefused)
			member->Value = {};
		member = isRefused && wasNull ? node.Members.erase(member) : member + 1;
	}
}

struct ReadText
{
	JsonNode Text;
	std::shared_ptr<void> Record = nullptr;
	bool WasReadable = true;
};

ReadText Read(const Description& type, std::string_view text)
{
	ReadText read{JsonNode::Parse(text)};
	while (true)
	{
		read.Record = type.Record->Make();
		PatientReader reader(type, read.Record.get());
		ParseJson(read.Text.ToString(), reader);
		if (reader.Refused.empty())
			return read;
		if (reader.Refused.contains(1))
			throw SerializationException("The text is no record.");
		int number = 1;
		StrikeOut(read.Text, reader.Refused, number);
		read.WasReadable = false;
	}
}

// --- Then all becomes null that was read, but isn't possible

struct Doubter
{
	const IsPossible& CanBe;

	JsonNode WithoutDoubts(const Description& type, const ReadText& read) const
	{
		JsonNode text = read.Text;
		DoubtRecord(type, read.Record.get(), text);
		return text;
	}

	void DoubtRecord(const Description& declared, const void* value, JsonNode& text) const
	{
		const auto& [type, record] = Identify(declared, value);
		const std::shared_ptr<void> fresh = type->Record->Make();
		for (const Member& member : AllMembers(*type))
		{
			const auto written = std::ranges::find(text.Members, member.Name, &JsonNode::Member::Name);
			if (written != text.Members.end())
				Doubt(*member.Type, member.In(record), member.In(fresh.get()), written->Value);
		}
	}

	void Doubt(const Description& type, void* value, const void* fresh, JsonNode& text) const
	{
		if (IsDamaged(type, value, fresh) || (type.Shape == Shape::Word && !CanBe(type, value)))
			text = {};
		else if (type.Shape == Shape::Record)
			DoubtRecord(type, value, text);
		else if (const void* part = type.Shape == Shape::Owned ? HeldBy(type, value) : nullptr)
			DoubtRecord(*type.Element, part, text);
		else if (type.Shape == Shape::List || type.Shape == Shape::Map)
			DoubtEntries(type, value, text);
	}

	void DoubtEntries(const Description& type, void* value, JsonNode& text) const
	{
		const std::size_t count = type.List ? type.List->Count(value) : type.Map->Count(value);
		if (count != text.Members.size())
			return; // some couldn't be read, and it isn't known which
		for (std::size_t i = 0; i < count; ++i)
			Doubt(*type.Element, type.List ? type.List->At(value, i) : type.Map->ValueAt(value, i), nullptr, text.Members[i].Value);
	}
};

// --- At last an earlier text says what stood there

// A record in a list is known by its first member, which mostly is its id; if that is in doubt, and all else, by its place.
const JsonNode* FindEntry(const JsonNode& earlier, const JsonNode& entry, std::size_t place)
{
	const JsonNode* there = place < earlier.Members.size() ? &earlier.Members[place].Value : nullptr;
	if (entry.Members.empty() || IsNull(entry.Members[0].Value))
		return there;
	const auto isSame = [&](const JsonNode::Member& other) {
		return !other.Value.Members.empty() && other.Value.Members[0].Value.Written == entry.Members[0].Value.Written;
	};
	if (there && isSame(earlier.Members[place]))
		return there;
	const auto same = std::ranges::find_if(earlier.Members, isSame);
	return same == earlier.Members.end() ? nullptr : &same->Value;
}

// `sure` and `earlier` are without doubts. Answers whether the text has changed.
bool Restore(JsonNode& text, const JsonNode& sure, const JsonNode& earlier)
{
	if (IsNull(sure))
	{
		if (!IsNull(earlier))
			text = earlier;
		return !IsNull(earlier);
	}
	bool isChanged = false;
	for (std::size_t i = 0; i < sure.Members.size(); ++i)
	{
		const auto& [name, value] = sure.Members[i];
		const JsonNode* same = sure.Kind == JsonNode::Kind::List ? FindEntry(earlier, value, i) : earlier.Find(name);
		if (same)
			isChanged |= Restore(text.Members[i].Value, value, *same);
	}
	return isChanged;
}

} // namespace

std::string MendDocument(const Description& type, std::string_view text, const std::function<std::string()>& earlier,
	const IsPossible& isPossible)
{
	const Doubter doubter{isPossible};
	ReadText read = Read(type, text);
	const JsonNode sure = doubter.WithoutDoubts(type, read);
	if (read.WasReadable && !HasNull(sure))
		return std::string(text);
	bool isChanged = !read.WasReadable;
	try
	{
		isChanged |= Restore(read.Text, sure, doubter.WithoutDoubts(type, Read(type, earlier())));
	}
	catch (const SerializationException&) {} // there is none that could help
	return isChanged ? read.Text.ToString() : std::string(text);
}

} // namespace rooftop
