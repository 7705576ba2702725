/*
 * Appends a described value to a text, in one walk along its description. PrintValue chooses by
 * shape, and records, lists, maps and optionals lead back to it for what they hold. One string is
 * handed down through the calls, which add behind what stands there.
 */
#include "base/records/Print.h"

#include "base/Ref.h"
#include "base/text/NumberText.h"

namespace rooftop {

namespace {

void PrintRecord(const Description& declared, const void* value, std::string& text);

void PrintValue(const Description& type, const void* value, std::string& text)
{
	switch (type.Shape)
	{
		case Shape::Bool: text += *static_cast<const bool*>(value) ? "True" : "False"; return;
		case Shape::Int: text += std::to_string(*static_cast<const int*>(value)); return;
		case Shape::Long: text += std::to_string(*static_cast<const std::int64_t*>(value)); return;
		case Shape::Float: text += NumberText(*static_cast<const float*>(value)); return;
		case Shape::Double: text += NumberText(*static_cast<const double*>(value)); return;
		case Shape::Enumeration: return WriteEnum(type, EnumValue(type, value), text);
		case Shape::Word: type.Word->Write(value, text); return;
		case Shape::Record: return PrintRecord(type, value, text);
		case Shape::Owned:
		case Shape::Asset: return PrintRecord(*type.Element, HeldBy(type, value), text);
		// Names just the declared type and doesn't go into the object, so objects that refer to
		// each other can't make this endless.
		case Shape::Reference: text += *static_cast<const AnyRef*>(value) ? type.Element->Name : ""; return;
		case Shape::Optional:
			if (const void* held = HeldBy(type, value))
				PrintValue(*type.Element, held, text);
			return;
		case Shape::List:
			text += '[';
			for (std::size_t i = 0; i < type.List->Count(value); ++i)
			{
				text += i > 0 ? ", " : "";
				PrintValue(*type.Element, type.List->At(const_cast<void*>(value), i), text);
			}
			text += ']';
			return;
		case Shape::Map:
			text += '[';
			for (std::size_t i = 0; i < type.Map->Count(value); ++i)
			{
				text += i > 0 ? ", " : "";
				WriteKey(*type.Key, type.Map->KeyAt(value, i), text);
				text += " = ";
				PrintValue(*type.Element, type.Map->ValueAt(const_cast<void*>(value), i), text);
			}
			text += ']';
			return;
	}
}

void PrintMembers(const Description& kind, std::span<const Member> members, const void* record, std::string& text)
{
	// `members` has the kind's own first and those of its bases behind them. With 2 own of 5, the
	// last 3 go to the base and are printed first, then the own 2.
	std::size_t own = kind.Record->Members.size();
	if (kind.Record->Base)
		PrintMembers(*kind.Record->Base, members.subspan(own), record, text);
	for (const Member& member : members.first(own))
	{
		text.append(member.Name).append(" = ");
		PrintValue(*member.Type, member.In(record), text);
		text += ", ";
	}
}

void PrintRecord(const Description& declared, const void* value, std::string& text)
{
	// An absent Owned or Asset comes here as null and leaves the text as it was.
	if (!value)
		return;
	AnyRecord record = Identify(declared, value);
	text.append(record.Kind->Name).append(" { ");
	std::size_t begin = text.size();
	PrintMembers(*record.Kind, AllMembers(*record.Kind), record.Record, text);
	// A member ends in ", ", so "A = 1, " becomes "A = 1 }" here. Without members the result is
	// "Name { }", and nothing may be cut.
	if (text.size() > begin)
		text.erase(text.size() - 2, 1); // the last comma
	text += '}';
}

} // namespace

std::string Print(const Description& type, const void* value)
{
	std::string text;
	PrintValue(type, value, text);
	return text;
}

} // namespace rooftop
