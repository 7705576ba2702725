#include "base/records/Mend.h"

#include "base/Errors.h"
#include "base/records/Copy.h"
#include "base/records/Json.h"
#include "base/records/JsonNode.h"
#include "base/records/RecordReader.h"
#include "base/text/Format.h"
#include "base/time/DateTime.h"

#include <algorithm>
#include <unordered_set>

namespace rooftop {

namespace {

template<class T>
bool IsTooSmall(const void* value, const void* fresh)
{
	return *static_cast<const T*>(value) < std::min(*static_cast<const T*>(fresh), T());
}

// `fresh` is the same member of a new record.
bool IsDamaged(const Description& type, const void* value, const void* fresh)
{
	switch (type.Shape)
	{
		case Shape::Int: return IsTooSmall<int>(value, fresh);
		case Shape::Long: return IsTooSmall<std::int64_t>(value, fresh);
		case Shape::Float: return IsTooSmall<float>(value, fresh);
		case Shape::Double: return IsTooSmall<double>(value, fresh);
		case Shape::Word: return &type == DescriptionOf<Duration>() && IsTooSmall<Duration>(value, fresh);
		case Shape::Enumeration: return NameOfEnum(type, EnumValue(type, value)).empty();
		case Shape::Owned: return !HeldBy(type, value) && HeldBy(type, fresh);
		case Shape::Optional:
		{
			const void* held = HeldBy(type, value);
			const void* freshlyHeld = HeldBy(type, fresh);
			return held && IsDamaged(*type.Element, held, freshlyHeld ? freshlyHeld : held);
		}
		default: return false;
	}
}

// Whoever counted something once a second would need thirty years.
bool IsOutOfReach(const Description& type, const void* value)
{
	constexpr int Most = 1'000'000'000;
	switch (type.Shape)
	{
		case Shape::Int: return *static_cast<const int*>(value) > Most;
		case Shape::Long: return *static_cast<const std::int64_t*>(value) > Most;
		case Shape::Float: return *static_cast<const float*>(value) > Most;
		case Shape::Double: return *static_cast<const double*>(value) > Most;
		case Shape::Optional:
		{
			const void* held = HeldBy(type, value);
			return held && IsOutOfReach(*type.Element, held);
		}
		default: return false;
	}
}

class Mender
{
public:
	explicit Mender(FindImpossible findImpossible = {}) : _findImpossible(std::move(findImpossible)) {}

	std::vector<std::string> Findings;
	std::unordered_set<const JsonNode*> FoundIn;    // where these stand in the text, and what else can't be true
	std::unordered_set<const JsonNode*> Incomplete; // records whose text lacks members

	// `text` is what the value was read from, if that is known.
	void Mend(const Description& type, void* value, const JsonNode* text = nullptr)
	{
		if (text && (IsOutOfReach(type, value) || (type.Shape == Shape::Word && FindImpossibleIn(type, value))))
			FoundIn.insert(text);
		switch (type.Shape)
		{
			case Shape::Record: return MendRecord(type, value, text);
			case Shape::Word:
				if (&type == DescriptionOf<DateTime>())
					MendTime(*static_cast<DateTime*>(value), text);
				return;
			case Shape::Owned:
				if (const void* part = HeldBy(type, value))
				{
					const AnyRecord record = Identify(*type.Element, part);
					MendRecord(*record.Kind, record.Record, text);
				}
				return;
			case Shape::List:
				for (std::size_t i = 0, count = type.List->Count(value); i < count; ++i)
					MendEntry(*type.Element, type.List->At(value, i), EntryOf(text, i, count));
				if (type.Element->Shape == Shape::Owned)
					DropEmptyPlaces(type, static_cast<ListItems<AnyOwned>*>(value)->Items);
				return;
			case Shape::Map:
				for (std::size_t i = 0, count = type.Map->Count(value); i < count; ++i)
					MendEntry(*type.Element, type.Map->ValueAt(value, i), EntryOf(text, i, count));
				return;
			default: return;
		}
	}

private:
	const void* FindImpossibleIn(const Description& type, const void* value) const
	{
		return _findImpossible ? _findImpossible(type, value) : nullptr;
	}

	void Note(std::string finding, const JsonNode* text)
	{
		Findings.push_back(std::move(finding));
		FoundIn.insert(text);
	}

	// Entries that couldn't be read are missing, and then it isn't known which is which.
	static const JsonNode* EntryOf(const JsonNode* text, std::size_t index, std::size_t count)
	{
		return text && text->Members.size() == count ? &text->Members[index].Value : nullptr;
	}

	void MendTime(DateTime& time, const JsonNode* text)
	{
		constexpr int LongestWait = 30; // days; the studio may let players wait so long
		const DateTime now = time.Kind() == DateTimeKind::Local ? DateTime::Now() : DateTime::UtcNow();
		if (time <= now + Duration::FromDays(LongestWait))
			return;
		Note(Format("the time {0}, which is still to come", time), text);
		time = now;
	}

	void DropEmptyPlaces(const Description& type, std::vector<AnyOwned>& records)
	{
		if (std::erase_if(records, [](const AnyOwned& record) { return !record; }))
			Findings.push_back(Format("a missing {0}", type.Element->Element->Name));
	}

	void MendEntry(const Description& type, void* value, const JsonNode* text)
	{
		if (type.Shape == Shape::Int && *static_cast<int*>(value) < 0)
			Note(Format("the number {0}", std::exchange(*static_cast<int*>(value), 0)), text);
		if (const void* record = text && type.Shape == Shape::Owned ? HeldBy(type, value) : nullptr)
			if (!text->Find(AllMembers(*Identify(*type.Element, record).Kind)[0].Name)) // which mostly is its id
				Incomplete.insert(text);
		Mend(type, value, text);
	}

	void MendRecord(const Description& type, void* record, const JsonNode* text)
	{
		const std::shared_ptr<void> fresh = type.Record->Make();
		const void* impossible = text ? FindImpossibleIn(type, record) : nullptr;
		for (const Member& member : AllMembers(type))
		{
			const JsonNode* memberText = text ? text->Find(member.Name) : nullptr;
			if (IsDamaged(*member.Type, member.In(record), member.In(fresh.get())))
			{
				CopyInto(*member.Type, member.In(record), member.In(fresh.get()));
				Note(Format("{0}.{1}", type.Name, member.Name), memberText);
			}
			if (impossible == member.In(record))
				FoundIn.insert(memberText);
			if (text && !memberText && member.IsSaved && WriteDocument(*member.Type, member.In(fresh.get())) != "null")
				Incomplete.insert(text);
			Mend(*member.Type, member.In(record), memberText);
		}
	}

	const FindImpossible _findImpossible;
};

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

// A saved text, and which of its values are damaged. None of them keeps it from being read.
class ExaminedText
{
public:
	ExaminedText(const Description& type, std::string_view text, const FindImpossible& findImpossible)
		: _root(JsonNode::Parse(text))
	{
		std::shared_ptr<void> record = type.Record->Make();
		while (!Read(type, record.get()))
		{
			_isReadable = false;
			record = type.Record->Make();
		}
		Mender mender(findImpossible);
		mender.Mend(type, record.get(), &_root);
		_impossible = std::move(mender.FoundIn);
		_incomplete = std::move(mender.Incomplete);
	}

	bool IsReadable() const { return _isReadable; }
	bool IsSound() const { return _isReadable && _incomplete.empty() && IsSound(_root); }
	std::string ToString() const { return _root.ToString(); }

	// Takes what is damaged or missing from an earlier text.
	void Restore(const ExaminedText& earlier) { Restore(_root, earlier._root, earlier); }

private:
	bool Read(const Description& type, void* record)
	{
		PatientReader reader(type, record);
		ParseJson(ToString(), reader);
		if (reader.Refused.contains(1))
			throw SerializationException("The text is no record.");
		int number = 1;
		StrikeOut(_root, reader.Refused, number);
		return reader.Refused.empty();
	}

	// What is refused becomes null. If even that is, it has a name that nobody knows, and goes.
	static void StrikeOut(JsonNode& node, const std::unordered_set<int>& refused, int& number)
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

	static bool IsNull(const JsonNode& value) { return value.Kind == JsonNode::Kind::Scalar && value.Written == "null"; }
	bool IsDamaged(const JsonNode& value) const { return IsNull(value) || _impossible.contains(&value); }
	bool IsSound(const JsonNode& value) const
	{
		return !IsDamaged(value)
			&& std::ranges::all_of(value.Members, [this](const JsonNode::Member& member) { return IsSound(member.Value); });
	}

	void Restore(JsonNode& value, const JsonNode& other, const ExaminedText& earlier) const
	{
		if (IsDamaged(value) && !earlier.IsDamaged(other))
		{
			value = other;
			return;
		}
		const bool isList = value.Kind == JsonNode::Kind::List;
		for (std::size_t i = 0; i < value.Members.size(); ++i)
		{
			auto& [name, member] = value.Members[i];
			if (const JsonNode* same = isList ? FindSame(other, member, i) : other.Find(name))
				Restore(member, *same, earlier);
		}
		if (_incomplete.contains(&value))
			for (const JsonNode::Member& member : other.Members)
				if (!value.Find(member.Name))
					value.Members.push_back(member);
	}

	// The entry of an earlier list. A record is known by its first member, which mostly is its id.
	const JsonNode* FindSame(const JsonNode& list, const JsonNode& entry, std::size_t index) const
	{
		const JsonNode* there = index < list.Members.size() ? &list.Members[index].Value : nullptr;
		const auto isOfSameName = [&](const JsonNode& other) {
			return !other.Members.empty() && other.Members[0].Name == entry.Members[0].Name;
		};
		const bool isKnown = !entry.Members.empty() && !IsDamaged(entry.Members[0].Value) && (!there || isOfSameName(*there));
		const auto isSame = [&](const JsonNode::Member& other) {
			return isOfSameName(other.Value) && other.Value.Members[0].Value.Written == entry.Members[0].Value.Written;
		};
		if (there && (!isKnown || isSame(list.Members[index])))
			return there;
		const auto same = isKnown ? std::ranges::find_if(list.Members, isSame) : list.Members.end();
		return same == list.Members.end() ? nullptr : &same->Value;
	}

	JsonNode _root;
	bool _isReadable = true;
	std::unordered_set<const JsonNode*> _impossible;
	std::unordered_set<const JsonNode*> _incomplete;
};

} // namespace

std::vector<std::string> Mend(const Description& type, void* value)
{
	Mender mender;
	mender.Mend(type, value);
	return std::move(mender.Findings);
}

std::string MendDocument(const Description& type, std::string_view text, const std::function<std::string()>& earlier,
	const FindImpossible& findImpossible)
{
	ExaminedText examined(type, text, findImpossible);
	if (examined.IsSound())
		return std::string(text);
	const std::string readable = examined.ToString();
	try
	{
		examined.Restore(ExaminedText(type, earlier(), findImpossible));
	}
	catch (const SerializationException&) {} // there is none that could help
	const std::string restored = examined.ToString();
	return examined.IsReadable() && restored == readable ? std::string(text) : restored;
}

} // namespace rooftop
