#include "base/records/Json.h"

#include "base/Errors.h"
#include "base/records/JsonPlace.h"
#include "base/records/RecordReader.h"
#include "base/text/Letters.h"
#include "base/text/NumberText.h"

#include <algorithm>
#include <charconv>
#include <cmath>

namespace rooftop {

namespace {

class Writer
{
public:
	// Appends the value and answers true, or appends nothing where there is no value.
	bool Write(const Description& type, const void* value)
	{
		switch (type.Shape)
		{
			case Shape::Bool: return Append(*static_cast<const bool*>(value) ? "true" : "false");
			case Shape::Int: return WriteNumber(*static_cast<const int*>(value));
			case Shape::Long: return WriteNumber(*static_cast<const std::int64_t*>(value));
			case Shape::Float: return WriteFraction(*static_cast<const float*>(value));
			case Shape::Double: return WriteFraction(*static_cast<const double*>(value));
			case Shape::Enumeration: return WriteNumber(EnumValue(type, value));
			case Shape::Word: return WriteWord(type, value);
			case Shape::Record: return WriteRecord(type, value, "");
			case Shape::Optional:
			{
				const void* held = HeldBy(type, value);
				return held && Write(*type.Element, held);
			}
			case Shape::Owned:
			case Shape::Asset: return WritePart(*type.Element, HeldBy(type, value));
			case Shape::List: return WriteList(type, value);
			case Shape::Map: return WriteMap(type, value);
			case Shape::Reference: return false; // belongs to the host
		}
		return false;
	}

	std::string Text;

private:
	bool Append(std::string_view text)
	{
		Text += text;
		return true;
	}

	template<class T>
	bool WriteNumber(T number)
	{
		char digits[32];
		return Append({digits, std::to_chars(digits, std::end(digits), number).ptr});
	}

	template<class T>
	bool WriteFraction(T number)
	{
		std::string text = NumberText(number);
		if (!std::isfinite(number))
			text = '"' + text + '"';
		else if (text.find_first_of(".E") == std::string::npos)
			text += ".0";
		return Append(text);
	}

	bool WriteWord(const Description& type, const void* value)
	{
		std::size_t begin = Text.size();
		Text += '"';
		if (!type.Word->Write(value, Text))
		{
			Text.resize(begin);
			return false;
		}
		EscapeFrom(begin + 1);
		Text += '"';
		return true;
	}

	// The exact kind is named where the declared type doesn't tell it.
	bool WritePart(const Description& declared, const void* part)
	{
		if (!part)
			return false;
		AnyRecord record = Identify(declared, part);
		return WriteRecord(*record.Kind, record.Record, record.Kind == &declared ? "" : record.Kind->Name);
	}

	bool WriteRecord(const Description& kind, const void* record, std::string_view tag)
	{
		Enter();
		Text += '{';
		if (!tag.empty())
			Text.append("\"$type\":\"").append(tag).append("\",");
		for (const Member& member : AllMembers(kind))
		{
			if (!member.IsSaved)
				continue;
			std::size_t begin = Text.size();
			Text += '"';
			Append(member.Name);
			Append("\":");
			if (Write(*member.Type, member.In(record)))
				Text += ',';
			else
				Text.resize(begin);
		}
		return Leave('}');
	}

	bool WriteList(const Description& type, const void* list)
	{
		if (type.List->IsAbsent(list))
			return false;
		Enter();
		Text += '[';
		std::size_t count = type.List->Count(list);
		for (std::size_t i = 0; i < count; ++i)
		{
			if (!Write(*type.Element, type.List->At(const_cast<void*>(list), i)))
				Text += "null";
			Text += ',';
		}
		return Leave(']');
	}

	bool WriteMap(const Description& type, const void* map)
	{
		if (type.Map->IsAbsent(map))
			return false;
		Enter();
		Text += '{';
		std::size_t count = type.Map->Count(map);
		for (std::size_t i = 0; i < count; ++i)
		{
			Text += '"';
			std::size_t begin = Text.size();
			WriteKey(*type.Key, type.Map->KeyAt(map, i), Text);
			EscapeFrom(begin);
			Text += "\":";
			if (!Write(*type.Element, type.Map->ValueAt(const_cast<void*>(map), i)))
				Text += "null";
			Text += ',';
		}
		return Leave('}');
	}

	void Enter()
	{
		if (++_depth > MaxJsonDepth)
			throw SerializationException("The record holds itself, or is nested too deeply.");
	}

	// The comma behind the last member becomes the end.
	bool Leave(char end)
	{
		--_depth;
		if (Text.back() == ',')
			Text.back() = end;
		else
			Text += end;
		return true;
	}

	void EscapeFrom(std::size_t begin)
	{
		const auto first = std::find_if_not(Text.begin() + begin, Text.end(), IsPlain);
		if (first == Text.end())
			return;
		const std::string raw(first, Text.end());
		Text.erase(first, Text.end());
		AppendEscaped(raw);
	}

	static bool IsPlain(unsigned char letter)
	{
		return letter >= ' ' && letter < 0x80 && letter != '"' && letter != '\\';
	}

	void AppendEscaped(std::string_view raw);

	int _depth = 0;
};

// A broken letter becomes the replacement sign: one bad byte must not make a whole saved game unreadable.
void Writer::AppendEscaped(std::string_view raw)
{
	constexpr std::string_view named = "\"\\\b\f\n\r\t", names = "\"\\bfnrt";
	while (true)
	{
		const std::size_t plain = std::ranges::find_if_not(raw, IsPlain) - raw.begin();
		Text += raw.substr(0, plain);
		raw.remove_prefix(plain);
		if (raw.empty())
			return;
		std::size_t size = LetterSize(raw);
		auto letter = static_cast<unsigned char>(raw[0]);
		if (std::size_t i = named.find(raw[0]); i != std::string_view::npos)
			Text.append(1, '\\').append(1, names[i]);
		else if (letter < ' ')
			Text.append("\\u00").append(1, '0' + letter / 16).append(1, "0123456789abcdef"[letter % 16]);
		else if (size == 0)
			Text += "\xEF\xBF\xBD";
		else
			Text += raw.substr(0, size);
		raw.remove_prefix(std::max<std::size_t>(size, 1));
	}
}

class SavedReader : public RecordReader
{
public:
	SavedReader(std::string_view text, const Description& type, void* value)
		: RecordReader(Rules::Saved, type, value), _text(text) {}

	void Malformed(int line, std::string message) override
	{
		throw SerializationException(message + " (line " + std::to_string(line) + ")");
	}

private:
	void Refuse(int value, std::string message, Fault fault) override
	{
		if (fault == Fault::Check)
			throw;
		JsonPlace place = FindJsonPlace(_text, value);
		message += " (line " + std::to_string(place.Line) + ", " + place.Path + ")";
		if (fault == Fault::Cast)
			throw InvalidCastException(message);
		throw SerializationException(message);
	}

	std::string_view _text;
};

} // namespace

std::string WriteDocument(const Description& type, const void* value)
{
	Writer writer;
	bool isRecord = type.Shape == Shape::Record;
	AnyRecord root = isRecord ? Identify(type, value) : AnyRecord{&type, const_cast<void*>(value)};
	if (!writer.Write(*root.Kind, root.Record))
		return "null";
	return std::move(writer.Text);
}

void ReadDocument(std::string_view text, const Description& type, void* value)
{
	SavedReader reader(text, type, value);
	ParseJson(text, reader);
}

} // namespace rooftop
