/*
 * Turns records into JSON and back with the help of their descriptions. A failure is logged and
 * thrown again as the same kind of exception, with the name of the type added. When reading fails,
 * the log gets just the place of the error, while the exception carries the full message and the
 * document. Indenting is a separate pass over text that is already written.
 */
#include "app/storage/JsonSerializer.h"

#include "base/records/Json.h"
#include "studio/DevLogs.h"

namespace rooftop {

namespace {

constexpr std::string_view ReadError =
	"An error has occurred while deserializing data. Error message: {0}, Type: {1}, Data: {2}";
constexpr std::string_view WriteError =
	"An error has occurred while serializing object. Error message: {0}, Type: {1}, Object: {2}";

std::string_view NameOf(const Description& type)
{
	// An owning pointer is named after the record it holds, so messages name the record.
	return type.Shape == Shape::Owned ? type.Element->Name : type.Name;
}

// The rest of a reader's message quotes what it found there.
std::string_view PlaceIn(std::string_view message)
{
	const std::size_t place = message.rfind("(line ");
	return place == std::string_view::npos ? "..." : message.substr(place);
}

} // namespace

// The log leaves out the document: it is the player's.
void JsonSerializer::Deserialize(std::string_view serializedData, const Description& type, void* value)
{
	try
	{
		ReadDocument(serializedData, type, value);
	}
	catch (const SerializationException& error)
	{
		DevLogs::LogError(Format(ReadError, PlaceIn(error.what()), NameOf(type), "..."));
		throw SerializationException(Format(ReadError, error.what(), NameOf(type), serializedData));
	}
}

std::string JsonSerializer::Serialize(const Description& type, const void* value)
{
	try
	{
		return WriteDocument(type, value);
	}
	catch (const SerializationException& error)
	{
		DevLogs::LogError(Format(WriteError, error.what(), NameOf(type), "..."));
		throw SerializationException(Format(WriteError, error.what(), NameOf(type), "..."));
	}
}

// Expects whole JSON with no spaces between its parts, since it copies what it doesn't know. From
// {"a":[1,2]} come six lines: the brace, "a": [ indented by 2, the numbers by 4, the bracket by 2
// and the last brace by 0.
std::string JsonSerializer::Indent(std::string_view document)
{
	std::string lines;
	std::size_t depth = 0;
	const auto breakLine = [&] { lines.append(1, '\n').append(2 * depth, ' '); };
	for (std::size_t i = 0; i < document.size(); ++i)
	{
		const std::size_t start = i;
		switch (const char letter = document[i])
		{
			case '"':
				// Copies a string as it is, so commas and braces in it break no line. A backslash
				// skips the letter after it, so an escaped quote doesn't end the string.
				while (document[++i] != '"')
					i += document[i] == '\\';
				lines += document.substr(start, i + 1 - start);
				break;
			case '{':
			case '[':
				lines += letter;
				// An empty pair stays together on its line. Its closing sign is consumed here, so
				// the depth must not change.
				if (document[i + 1] == '}' || document[i + 1] == ']')
				{
					lines += document[++i];
					break;
				}
				++depth;
				breakLine();
				break;
			case '}':
			case ']':
				// Lowered before the line breaks, so the closing sign lines up with the line that
				// opened it.
				--depth;
				breakLine();
				lines += letter;
				break;
			case ',':
				lines += letter;
				breakLine();
				break;
			case ':':
				lines += ": ";
				break;
			default:
				lines += letter;
		}
	}
	return lines;
}

} // namespace rooftop
