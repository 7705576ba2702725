/*
 * Turns a snapshot into lines of text and back. Writing joins the fields of a line with semicolons
 * and opens the later parts with separator lines. Reading goes line by line, lets the separators
 * switch the section, and sends a line to ReadInput or ReadPreference by its number of fields. The
 * documents of units are written but skipped in reading, so they don't survive a round trip.
 */
#include "app/testing/snapshots/GameSnapshotConverter.h"

#include "base/Errors.h"
#include "base/text/Format.h"
#include "base/text/NumberText.h"

#include <algorithm>
#include <cctype>

namespace rooftop {

namespace {

constexpr std::string_view RandomSeedKey = "RandomSeed";
constexpr std::string_view InputActionsSeparator = "---INPUTS---";
constexpr std::string_view PlayerStateSeparator = "---PLAYER---";
// Ends in two dashes, unlike the others. Reading compares whole lines, so kept snapshots depend on
// this spelling.
constexpr std::string_view EnemiesStateSeparator = "---ENEMIES--";

enum class Section
{
	Preferences,
	Inputs,
	// Player and enemies alike, as neither is read.
	Units,
};

// The parts are views, so the text must outlive them. There is one part more than there are marks:
// "a;;b" gives "a", "" and "b", and an empty text gives one empty part.
std::vector<std::string_view> Split(std::string_view text, char mark)
{
	std::vector<std::string_view> parts;
	for (std::size_t end; (end = text.find(mark)) != std::string_view::npos; text.remove_prefix(end + 1))
		parts.push_back(text.substr(0, end));
	parts.push_back(text);
	return parts;
}

std::optional<int> FindInputType(std::string_view name) { return FindEnum(*DescriptionOf<InputActionType>(), name); }

bool ReadBool(std::string_view text)
{
	const auto isWord = [text](std::string_view word) {
		// Only the text is lowered, so the word must be given in small letters. The letter is
		// taken as unsigned because tolower isn't defined for other negative values than EOF.
		return std::ranges::equal(text, word, {}, [](unsigned char letter) { return std::tolower(letter); });
	};
	if (!isWord("true") && !isWord("false"))
		throw FormatException(Format("\"{0}\" is neither True nor False.", text));
	return isWord("true");
}

Vector2 ReadVector(std::string_view text)
{
	const auto numbers = Split(text, '_');
	// Parts after the second are ignored: "0.3_1_5" reads as 0.3 and 1.
	if (numbers.size() < 2)
		throw FormatException(Format("\"{0}\" isn't two numbers.", text));
	return {ParseNumber<float>(numbers[0]), ParseNumber<float>(numbers[1])};
}

RawInputAction ReadInput(const std::vector<std::string_view>& fields)
{
	RawInputAction action{.Delay = ParseNumber<float>(fields[0])};
	const std::optional<int> named = FindInputType(fields[1]);
	// The type may be written as a name or as a number, and the name is tried first.
	action.Type = static_cast<InputActionType>(named ? *named : ParseNumber<int>(fields[1]));
	// The type decides which kind of value Data holds: a text, a vector or a bool.
	switch (action.Type)
	{
		case InputActionType::ButtonPress:
		case InputActionType::ButtonRelease:
			action.Data = std::string(fields[2]);
			break;
		case InputActionType::Stick:
		case InputActionType::Camera:
			action.Data = ReadVector(fields[2]);
			break;
		case InputActionType::TouchScreen:
			action.Data = ReadBool(fields[2]);
			break;
	}
	return action;
}

void ReadPreference(std::string_view line, GameSnapshot& snapshot)
{
	// Only the first semicolon parts key and value: "Save;a;b" gives the value "a;b". ReadLine
	// comes here only with lines that have one.
	const std::size_t mark = line.find(';');
	const std::string_view key = line.substr(0, mark), value = line.substr(mark + 1);
	if (key == RandomSeedKey)
		snapshot.RandomSeed = value;
	else if (snapshot.FindPreference(key))
		throw FormatException(Format("\"{0}\" is there twice.", key));
	else
		snapshot.PreferencesSnapshot.emplace_back(key, value);
}

// The saved game may hold any letter. Behind the preferences whatever else there is is skipped.
void ReadLine(std::string_view line, Section section, GameSnapshot& snapshot)
{
	const auto fields = Split(line, ';');
	const bool isPreferences = section == Section::Preferences;
	// Three fields may be an input, or a preference whose value holds a semicolon. Among the
	// preferences the middle one must therefore name an input type: "0.55;Stick;0.3_1" is an input
	// and "Save;a;b" a preference. A line without a semicolon, such as an empty one, matches
	// neither branch.
	if (fields.size() == 3 && (!isPreferences || FindInputType(fields[1])))
		snapshot.InputActions.push_back(ReadInput(fields));
	else if (fields.size() == 2 || (fields.size() > 2 && isPreferences))
		ReadPreference(line, snapshot);
}

void AppendLine(std::string& text, std::initializer_list<std::string_view> fields)
{
	for (const std::string_view field : fields)
		(text += field) += ';';
	// The semicolon after the last field becomes the end of the line: "a;b;" turns into "a;b" and
	// a line break. At least one field is needed, or the end of the text before would be
	// overwritten.
	text.back() = '\n';
}

} // namespace

std::string GameSnapshotConverter::Convert(const GameSnapshot& snapshot)
{
	std::string text;
	for (const auto& [key, value] : snapshot.PreferencesSnapshot)
		AppendLine(text, {key, value});
	// Comes before the separators, as reading begins among the preferences.
	AppendLine(text, {RandomSeedKey, snapshot.RandomSeed});

	if (!snapshot.InputActions.empty())
		AppendLine(text, {InputActionsSeparator});
	for (const RawInputAction& action : snapshot.InputActions)
		AppendLine(text, {NumberText(action.Delay), NameOf(action.Type), action.PayloadText()});

	if (!snapshot.PlayerState.empty())
	{
		AppendLine(text, {PlayerStateSeparator});
		AppendLine(text, {snapshot.PlayerState});
	}
	if (!snapshot.EnemyState.empty())
		AppendLine(text, {EnemiesStateSeparator});
	for (const std::string& enemy : snapshot.EnemyState)
		AppendLine(text, {enemy});
	return text;
}

GameSnapshot GameSnapshotConverter::Convert(std::string_view text, std::string name)
{
	GameSnapshot snapshot{.Name = std::move(name)};
	Section section = Section::Preferences;
	int number = 0;
	for (const std::string_view whole : Split(text, '\n'))
	{
		++number;
		// Files with Windows line ends give an empty extra line here, which is skipped. The number
		// grows only with the outer loop, so such a pair counts as one line.
		for (const std::string_view line : Split(whole, '\r'))
		{
			if (line == InputActionsSeparator)
				section = Section::Inputs;
			else if (line == PlayerStateSeparator || line == EnemiesStateSeparator)
				section = Section::Units;
			else if (section != Section::Units)
				try
				{
					ReadLine(line, section, snapshot);
				}
				catch (const FormatException& error)
				{
					// The first bad line ends the reading, and no half-read snapshot is returned.
					throw FormatException(Format("The snapshot can't be read at line {0}: {1}", number, error.what()));
				}
		}
	}
	return snapshot;
}

} // namespace rooftop
