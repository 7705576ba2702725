/*
 * Fills a described value from the events of a JSON parser. A key or an open list settles where
 * the next value goes, a value event takes that slot and checks the shape, and an object or list
 * opens a frame that its end closes. Where Refuse returns, as in PatientReader, a refused object
 * or list gets a slot without a type, and what it holds is passed over but still counted. `_count`
 * numbers the values in the order of the text, so that errors can be placed. Content is changed in
 * place and read strictly; saved records are made anew and forgiven more.
 */
#include "base/records/RecordReader.h"

#include "base/Errors.h"
#include "base/text/Format.h"
#include "base/text/NearestName.h"

#include <charconv>
#include <cmath>
#include <limits>

namespace rooftop {

namespace {

std::string_view Wanted(Shape shape)
{
	switch (shape)
	{
		case Shape::Bool: return "true or false";
		case Shape::Int:
		case Shape::Long: return "a whole number";
		case Shape::Float:
		case Shape::Double: return "a number";
		case Shape::Enumeration: return "a name or its number";
		case Shape::Word: return "a text";
		case Shape::List: return "a list";
		case Shape::Reference: return "the path of an object";
		default: return "an object";
	}
}

bool CanBeMissing(Shape shape)
{
	// Depends on the order of the enumerators in Shape: a new one behind Word counts as one that
	// can be missing.
	return shape >= Shape::Word && shape != Shape::Record;
}

// Reads the text anew, since going by way of the parser's double would round twice.
float ParseFloat(double value, std::string_view written)
{
	float result = 0;
	// A number beyond float's range fails here too and is narrowed instead: 1e39 becomes infinite,
	// which Number refuses, while 1e-50 becomes 0 and is accepted.
	bool isExact = std::from_chars(written.data(), written.data() + written.size(), result).ec == std::errc();
	return isExact ? result : static_cast<float>(value);
}

// JSON has no numerals for these, so they come as texts and by way of String, past the check for
// finite numbers in Number.
std::optional<double> ParseSpecialNumber(std::string_view text)
{
	constexpr double infinity = std::numeric_limits<double>::infinity();
	if (text == "NaN")
		return std::numeric_limits<double>::quiet_NaN();
	if (text == "Infinity")
		return infinity;
	if (text == "-Infinity")
		return -infinity;
	return std::nullopt;
}

} // namespace

void RecordReader::Null()
{
	const Slot owner = _frames.empty() ? Slot{} : _frames.back().Value;
	// Nothing is added to the list, but the null is counted, or later errors would point one value
	// too early.
	if (_rules == Rules::Saved && owner.Is(Shape::List) && !CanBeMissing(owner.Type->Element->Shape))
		return void(++_count); // an entry that says nothing isn't worth a player's whole game
	// In a record, null leaves the member as it stands. Its key has marked it as seen, so Finish
	// doesn't set it to zero either.
	Slot slot = Take();
	const bool isEntry = _rules == Rules::Saved && owner.Is(Shape::Map);
	const bool isPlace = _rules == Rules::Content && owner.Is(Shape::List); // nobody authors one for nothing
	// Refused are a null in a content list, and one at the root or in a content map whose shape
	// can't be missing.
	if (slot.Type && !owner.Is(Shape::Record) && !isEntry && (isPlace || !CanBeMissing(slot.Type->Shape)))
		RefuseFound(*slot.Type, "null");
}

void RecordReader::Bool(bool value)
{
	Slot slot = TakeFilled();
	if (slot.Is(Shape::Bool))
		*static_cast<bool*>(slot.Place) = value;
	else if (slot.Type)
		RefuseScalar(*slot.Type, value ? "true" : "false");
}

void RecordReader::Integer(std::int64_t value)
{
	Slot slot = TakeFilled();
	if (!slot.Type)
		return;
	bool fits = true;
	switch (slot.Type->Shape)
	{
		case Shape::Int:
			// 3000000000 comes back from the cast as -1294967296, so the comparison fails and the
			// number is refused below.
			fits = value == static_cast<int>(value);
			*static_cast<int*>(slot.Place) = static_cast<int>(value);
			break;
		case Shape::Long: *static_cast<std::int64_t*>(slot.Place) = value; break;
		case Shape::Float: *static_cast<float*>(slot.Place) = static_cast<float>(value); break;
		case Shape::Double: *static_cast<double*>(slot.Place) = static_cast<double>(value); break;
		case Shape::Enumeration: fits = SetEnumValue(*slot.Type, slot.Place, value); break;
		default: RefuseScalar(*slot.Type, "a number");
	}
	if (!fits)
		Refuse(_count, Format("The number {0} is out of range.", value));
}

void RecordReader::Number(double value, std::string_view written)
{
	Slot slot = TakeFilled();
	if (!slot.Type)
		return;
	bool fits = true;
	switch (slot.Type->Shape)
	{
		case Shape::Float:
			*static_cast<float*>(slot.Place) = ParseFloat(value, written);
			fits = std::isfinite(*static_cast<float*>(slot.Place));
			break;
		case Shape::Double: *static_cast<double*>(slot.Place) = value; break;
		default: RefuseScalar(*slot.Type, Format("the number {0}", written));
	}
	if (!fits)
		Refuse(_count, Format("The number {0} is out of range.", written));
}

void RecordReader::String(std::string_view value)
{
	if (_isTag)
		return ReadTag(value);
	Slot slot = TakeFilled();
	if (!slot.Type)
		return;
	try
	{
		switch (slot.Type->Shape)
		{
			case Shape::Word: return slot.Type->Word->Read(slot.Place, value);
			case Shape::Enumeration: return ReadEnum(*slot.Type, slot.Place, value);
			case Shape::Float:
				if (auto number = ParseSpecialNumber(value))
					return void(*static_cast<float*>(slot.Place) = static_cast<float>(*number));
				break;
			case Shape::Double:
				if (auto number = ParseSpecialNumber(value))
					return void(*static_cast<double*>(slot.Place) = *number);
				break;
			case Shape::Asset:
			case Shape::Reference:
				// The object is looked up later. Until then Links keeps the place, which Grow
				// corrects when a list or map moves its elements.
				if (_rules == Rules::Content)
					return void(Links.push_back({slot.Type, slot.Place, std::string(value)}));
				break;
			default: break;
		}
	}
	catch (const FormatException& error)
	{
		return Refuse(_count, error.what());
	}
	RefuseFound(*slot.Type, "a text");
}

void RecordReader::StartObject()
{
	Slot slot = TakeNested();
	// The record can't be made yet, since "$type" may still name its kind. Key or EndObject sees
	// to it.
	if (slot.Is(Shape::Owned) || slot.Is(Shape::Asset))
		return void(Begin().Unborn = slot);
	if (slot.Is(Shape::Map))
		slot.Type->Map->MakeEmpty(slot.Place);
	else if (slot.Is(Shape::Record))
	{
		// A saved record in place is built anew, so that nothing older shows through. In content,
		// members that the text doesn't name keep their values.
		if (_rules == Rules::Saved)
		{
			slot.Type->Record->Destroy(slot.Place);
			slot.Type->Record->Create(slot.Place);
		}
	}
	else if (slot.Type)
	{
		RefuseFound(*slot.Type, "an object");
		slot = {};
	}
	// A frame is opened even for a refused object, because EndObject takes one away in either
	// case.
	Fill(Begin(), slot);
}

void RecordReader::StartArray()
{
	Slot slot = TakeNested();
	if (slot.Is(Shape::List))
		slot.Type->List->MakeEmpty(slot.Place, 0);
	else if (slot.Type)
	{
		RefuseFound(*slot.Type, "a list");
		slot = {};
	}
	Fill(Begin(), slot);
}

void RecordReader::Key(std::string_view name)
{
	Frame& frame = _frames.back();
	if (frame.Unborn.Type)
	{
		if (name == "$type")
			return void(_isTag = true);
		// With another key the declared kind holds, and the record must exist before its member
		// can be looked up.
		CreateUntagged(frame);
	}
	if (frame.Value.Is(Shape::Record))
		_next = FindMember(frame, name);
	else if (frame.Value.Is(Shape::Map))
		_next = FindEntry(frame, name);
}

void RecordReader::EndObject()
{
	Frame& frame = _frames.back();
	// An object without members, `{}`, has had no key that could have made its record.
	if (frame.Unborn.Type)
		CreateUntagged(frame);
	if (frame.Value.Is(Shape::Record))
		Finish(frame);
	_frames.pop_back();
}

void RecordReader::EndArray()
{
	_frames.pop_back();
}

// Where the value at hand goes.
RecordReader::Slot RecordReader::Take()
{
	++_count;
	// A "$type" that isn't a text ends here: its value finds no slot, and the record is treated as
	// untagged.
	_isTag = false;
	if (_frames.empty() || !_frames.back().Value.Is(Shape::List))
		return std::exchange(_next, {});
	const Frame& frame = _frames.back();
	const Description& list = *frame.Value.Type;
	return {list.Element, Grow(frame, [&] { return list.List->Add(frame.Value.Place); })};
}

// Where a value goes that isn't null.
RecordReader::Slot RecordReader::TakeFilled()
{
	Slot slot = Take();
	// Null goes through Take alone, so an optional is filled just for a value that is there.
	while (slot.Is(Shape::Optional))
		slot = {slot.Type->Element, slot.Type->Optional->Emplace(slot.Place)};
	return slot;
}

// Where an object or a list goes.
RecordReader::Slot RecordReader::TakeNested()
{
	Slot slot = TakeFilled();
	if (_frames.size() < MaxJsonDepth)
		return slot;
	// What lies deeper has no type any more, so one nesting is refused once and not again at its
	// inner levels.
	if (slot.Type)
		Refuse(_count, "The text is nested too deeply.");
	return {};
}

// A new element may move the others, and with them the members that wait for their links.
template<class Add>
void* RecordReader::Grow(const Frame& frame, Add add)
{
	// Without links from inside this list or map there is nothing to correct. With one there is at
	// least one element, on which at(0) and at(count - 1) rely.
	if (Links.size() == frame.FirstLink)
		return add();
	const auto& [type, place] = frame.Value;
	auto at = [&](std::size_t i) {
		return static_cast<char*>(type->List ? type->List->At(place, i) : type->Map->ValueAt(place, i));
	};
	std::size_t count = type->List ? type->List->Count(place) : type->Map->Count(place);
	// Kept as a number, since the elements may have left this address after add().
	auto begin = reinterpret_cast<std::uintptr_t>(at(0));
	std::size_t size = at(count - 1) + type->Element->Size - at(0);
	void* added = add();
	for (std::size_t i = frame.FirstLink; i < Links.size(); ++i)
	{
		// The offset is unsigned, so an address before the elements wraps to a huge number and one
		// comparison checks both ends. With two elements of 16 bytes, a link at offset 24 moves
		// along; one into a record that stands elsewhere in memory is left alone.
		std::size_t offset = reinterpret_cast<std::uintptr_t>(Links[i].Member) - begin;
		if (offset < size)
			Links[i].Member = at(0) + offset;
	}
	return added;
}

RecordReader::Frame& RecordReader::Begin()
{
	return _frames.emplace_back(Frame{.Start = _count, .FirstLink = Links.size()});
}

void RecordReader::Fill(Frame& frame, Slot value)
{
	frame.Value = value;
	if (!value.Is(Shape::Record))
		return;
	frame.Members = AllMembers(*value.Type);
	// Open records share `_seen` as a stack: the innermost has the flags at the end, from
	// FirstSeen on, and Finish cuts them off again.
	frame.FirstSeen = _seen.size();
	_seen.resize(frame.FirstSeen + frame.Members.size());
}

// What content holds already is only changed, as parts in place are.
void RecordReader::CreateUntagged(Frame& frame)
{
	const Slot slot = frame.Unborn;
	const Description& wanted = *slot.Type->Element;
	const void* held = _rules == Rules::Content && slot.Is(Shape::Owned) ? HeldBy(*slot.Type, slot.Place) : nullptr;
	if (!held)
		return Create(frame, wanted);
	frame.Unborn = {};
	// The record held may be of a kind derived from the declared one, and then its own members can
	// be named too.
	const AnyRecord record = Identify(wanted, held);
	Fill(frame, {record.Kind, record.Record});
}

// Makes the record of an Owned or an Asset.
void RecordReader::Create(Frame& frame, const Description& kind)
{
	// The slot is taken out first. If a check below refuses and Refuse returns, the frame has
	// neither a record nor one to make, and the rest of the object is passed over.
	Slot slot = std::exchange(frame.Unborn, {});
	const Description& wanted = *slot.Type->Element;
	if (!kind.Record->Create)
		return Refuse(frame.Start,
			Format("{0} can't be made. \"$type\" must stand first and name a kind of it.", kind.Name));

	if (slot.Is(Shape::Asset) && kind.Record->IsAlive)
		return Refuse(frame.Start, Format("{0} is a part of a template. Its name must stand here.", kind.Name));

	std::shared_ptr<void> record = kind.Record->Make();
	void* seenAsWanted = CastTo(wanted, {&kind, record.get()});
	if (!seenAsWanted)
		return Refuse(frame.Start, Format("{0} is no {1}.", kind.Name, wanted.Name));

	// Shares ownership with `record` but points to it as the declared type, as AnyOwned demands.
	// The frame gets the address of the whole record, to which the members of its kind belong.
	std::shared_ptr<void> owner(record, seenAsWanted);
	if (slot.Is(Shape::Owned))
		static_cast<AnyOwned*>(slot.Place)->SetUntyped(std::move(owner));
	else
		slot.Type->Asset->Set(slot.Place, std::move(owner));
	Fill(frame, {&kind, record.get()});
}

void RecordReader::ReadTag(std::string_view tag)
{
	_isTag = false;
	// A tag doesn't go through Take but is a value of the text like others, so it is counted here.
	++_count;
	Frame& frame = _frames.back();
	const Description& wanted = *frame.Unborn.Type->Element;
	std::string_view name = tag.substr(0, tag.find(','));
	const Description* kind = name == wanted.Name ? &wanted : FindKind(name);
	if (kind && !kind->Record->Create)
	{
		frame.Unborn = {};
		return Refuse(_count, Format("{0} is abstract: a function of its bases is missing, or a kind of it is meant.", kind->Name));
	}
	// In a saved document a kind with IsAlive is refused like an unknown one.
	if (kind && !(kind->Record->IsAlive && _rules == Rules::Saved))
		return Create(frame, *kind);

	// "A.B, Lib" gives the name "A.B" and the library "Lib". Without a comma the name is the whole
	// tag and the library stays empty.
	std::string_view library = tag.substr(std::min(name.size() + 1, tag.size()));
	library.remove_prefix(std::min(library.find_first_not_of(' '), library.size()));
	frame.Unborn = {};
	const std::string meant = _rules == Rules::Content ? NearestName(name, AllKinds(), &Description::Name).Question() : "";
	Refuse(_count, Format("Can't resolve type for assemblyName:{0}, typeName:{1}{2}{3}", library, name, meant.empty() ? "" : ".", meant));
}

RecordReader::Slot RecordReader::FindMember(Frame& frame, std::string_view name)
{
	for (std::size_t i = 0; i < frame.Members.size(); ++i)
	{
		// The search goes on behind the member found last and wraps around once, so a text in
		// declared order hits at the first try. With 4 members and index 1 found last, it tries 2,
		// 3, 0, 1.
		std::size_t index = frame.NextMember++;
		if (frame.NextMember == frame.Members.size())
			frame.NextMember = 0;
		const Member& member = frame.Members[index];
		if (member.Name != name || !IsRead(member))
			continue;
		// The key comes before its value, whose number will be the next one. In a saved text a
		// repeated member is read into the same place again.
		if (_seen[frame.FirstSeen + index] && _rules == Rules::Content)
			Refuse(_count + 1, "The member stands here twice.");
		_seen[frame.FirstSeen + index] = true;
		if (frame.Value.Type->Record->IsAlive)
			Named.push_back(member.In(frame.Value.Place));
		return {member.Type, member.In(frame.Value.Place)};
	}
	if (_rules == Rules::Content)
		Refuse(_count + 1, Format("{0} has no member of this name.{1}", frame.Value.Type->Name,
			NearestName(name, frame.Members, &Member::Name).Question()));
	return {};
}

RecordReader::Slot RecordReader::FindEntry(const Frame& frame, std::string_view key)
{
	const Description& map = *frame.Value.Type;
	try
	{
		// If the count is the same after SetByText, the key was there already.
		const std::size_t count = map.Map->Count(frame.Value.Place);
		const Slot entry{map.Element, Grow(frame, [&] { return map.Map->SetByText(frame.Value.Place, key); })};
		if (_rules == Rules::Content && map.Map->Count(frame.Value.Place) == count)
			Refuse(_count + 1, "The member stands here twice.");
		return entry;
	}
	catch (const FormatException& error)
	{
		Refuse(_count + 1, error.what());
		return {};
	}
}

void RecordReader::Finish(const Frame& frame)
{
	const auto& [kind, record] = frame.Value;
	// Members that the text lacks become zero before Check runs, so that it judges the record in
	// its final state.
	if (_rules == Rules::Saved)
		for (std::size_t i = 0; i < frame.Members.size(); ++i)
			if (const Member& member = frame.Members[i]; !_seen[frame.FirstSeen + i] && IsRead(member))
				SetToZero(*member.Type, member.In(record));
	_seen.resize(frame.FirstSeen);
	if (!kind->Record->Check)
		return;
	try
	{
		kind->Record->Check(record);
	}
	catch (const Exception& error)
	{
		// The number is that of the object itself, as `_count` has moved on to the last value
		// inside it.
		Refuse(frame.Start, error.what(), Fault::Check);
	}
}

// Saved documents hold nothing that belongs to the host.
bool RecordReader::IsRead(const Member& member) const
{
	return _rules == Rules::Content || (member.IsSaved && member.Type->Shape != Shape::Reference);
}

void RecordReader::RefuseFound(const Description& type, std::string_view found, Fault fault)
{
	Refuse(_count, Format("Expected {0}, found {1}.", Wanted(type.Shape), found), fault);
}

// A number or a truth in place of an id is a failure that callers tell apart.
void RecordReader::RefuseScalar(const Description& type, std::string_view found)
{
	RefuseFound(type, found, type.Shape == Shape::Word ? Fault::Cast : Fault::Document);
}

} // namespace rooftop
