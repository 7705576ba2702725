/*
 * Checks that a game's state can be written as JSON and read back without loss, and that bad
 * documents are refused with a useful message. PlayedGame builds a state full of special cases and
 * playedGame is its exact text; the tests compare the two in both directions and later use the
 * text as raw material for damage. FailureOf turns a refusal into its message, so that tests can
 * compare line and path.
 */
#include "base/records/Json.h"

#include "tests/base/records/SmallGame.h"

using namespace rooftop;
using testing::HasSubstr;

namespace rooftop {

// Documents that say SkinContent never mean this one.
struct Later
{
	struct SkinContent : IContent
	{
		static constexpr int TagGroup = 1;
	};
};
DESCRIBE(Later::SkinContent)

} // namespace rooftop

namespace {

// Fills the state with values that are easily lost: a missing id next to an empty one, a Rarity
// without a name, a null entry in a list, and a time marked as universal.
SmallState PlayedGame()
{
	SmallState state;
	state.DeviceId = "";
	state.Worst = Rarity(3);
	state.Money->Amount.Set(250);
	auto parts = Make<CharacterParts>();
	parts->CharacterId = CharacterId("Korvex");
	parts->Amount.Set(30);
	state.Parts.Add(std::move(parts));
	auto loot = Make<Cash>();
	loot->Amount.Set(40);
	auto content = Make<ResourceContent>();
	content->Resource = std::move(loot);
	state.Progress->Loot.Add(std::move(content));
	state.Progress->Loot.Add(nullptr);
	state.Progress->StartedAt = DateTime(2024, 2, 29, 13, 5, 9, DateTimeKind::Universal);
	state.Heroes.Add(CharacterId());
	state.Heroes.Add(CharacterId(""));
	state.Arena = Make<ArenaProgress>();
	state.SuitCases->KilledEnemies = {{Rarity::Rare, 2}, {Rarity(3), 1}};
	return state;
}

// A Rarity is written as a number when it is a value, but by name when it is a key, with the
// number as a fallback where no name exists: hence "Rare" and "3". Loot entries carry a $type,
// since their declared type is an interface.
constexpr std::string_view playedGame =
	R"({"DeviceId":"","Best":1,"Worst":3,"IsPaid":false,"Money":{"Amount":250},)"
	R"("Parts":[{"CharacterId":"Korvex","Amount":30}],"Heroes":["Varu",null,""],)"
	R"("Progress":{"CurrentLevel":1,"Health":1.0,"StartedAt":"2024-02-29T13:05:09Z",)"
	R"("Loot":[{"$type":"ResourceContent","Resource":{"$type":"Cash","Amount":40}},null]},)"
	R"("Arena":{"Score":0,"CurrentLevel":1,"Health":1.0,"StartedAt":"0001-01-01T00:00:00","Loot":[]},)"
	R"("SuitCases":{"KilledEnemies":{"Rare":2,"3":1}},"Home":{"x":0.0,"y":0.0,"z":0.0},"Ratio":0.5})";

// Returns the message of a refusal, or "none" if the text was read. Exceptions of other kinds pass
// through to the caller.
std::string FailureOf(std::string_view text)
{
	try
	{
		ReadDocument<SmallState>(text);
	}
	catch (const SerializationException& error)
	{
		return error.what();
	}
	return "none";
}

} // namespace

TEST(Json, HoldsAWholeGameAndGivesItBack)
{
	EXPECT_EQ(WriteDocument(PlayedGame()), playedGame);

	Owned<SmallState> state = ReadDocument<SmallState>(playedGame);
	EXPECT_EQ(WriteDocument(*state), playedGame);
	// Cached isn't in the text and holds what the constructor gave it.
	EXPECT_EQ(state->Cached, 3);
	EXPECT_EQ(state->Progress->StartedAt.Kind(), DateTimeKind::Universal);
	EXPECT_TRUE(state->Heroes[1].IsMissing());
	EXPECT_FALSE(state->Heroes[2].IsMissing());
}

TEST(Json, WhatIsAbsentIsZeroAndWhatIsNullStaysAsTheConstructorMadeIt)
{
	// Absent and null differ: CurrentLevel is absent and becomes 0 although the constructor makes
	// it 1, while the null Health keeps its 1. Members that the record doesn't know are skipped,
	// whatever they contain.
	auto state = ReadDocument<SmallState>(R"({"Progress":{"Health":null},"Money":null,"Heroes":null,"Unknown":[{"a":[1]}]})");
	EXPECT_EQ(state->Progress->Health, 1);
	EXPECT_EQ(state->Progress->CurrentLevel, 0);
	EXPECT_TRUE(state->Progress->Loot.IsAbsent());
	EXPECT_EQ(state->Money->Amount.Value(), 0);
	EXPECT_EQ(state->Heroes.Count(), 1);
	EXPECT_TRUE(state->DeviceId.IsMissing());
	EXPECT_EQ(state->Best, Rarity::None);
	EXPECT_EQ(state->SuitCases, nullptr);
	EXPECT_EQ(state->Cached, 3);

	EXPECT_EQ(ReadDocument<SmallState>("null"), nullptr);
	// A list that was absent when read is left out again when written, so Loot is missing from
	// this text.
	EXPECT_EQ(WriteDocument(*ReadDocument<ArenaProgress>("{}")),
		R"({"Score":0,"CurrentLevel":0,"Health":0.0,"StartedAt":"0001-01-01T00:00:00"})");
}

TEST(Json, NumbersAreShortAndExact)
{
	auto written = [](auto number) { return WriteDocument(number); };
	EXPECT_EQ(written(0.1f), "0.1");
	EXPECT_EQ(written(1.0), "1.0");
	EXPECT_EQ(written(100000.f), "100000.0");
	EXPECT_EQ(written(-0.0f), "-0.0");
	// JSON has no numbers for these values, so they are written as texts.
	EXPECT_EQ(written(std::numeric_limits<double>::quiet_NaN()), "\"NaN\"");
	EXPECT_EQ(written(-std::numeric_limits<float>::infinity()), "\"-Infinity\"");
	EXPECT_EQ(written(std::numeric_limits<std::int64_t>::min()), "-9223372036854775808");

	// The edges of the float range: the smallest value above zero, the smallest normal one, the
	// largest, and 16777216, after which floats can't hold every whole number. Each must come back
	// bit for bit equal in value.
	std::vector<float> hardOnes{7.038531e-26f, 1e-45f, 1.17549435e-38f, 3.4028235e38f, 16777216.f, 0.3f, 1e20f,
		-std::numeric_limits<float>::infinity()};
	List<float> numbers(hardOnes), back;
	ReadDocument(WriteDocument(numbers), *DescriptionOf<List<float>>(), &back);
	EXPECT_EQ(back, numbers);
}

TEST(Json, TextsSurviveWhateverTheyHold)
{
	// Quotes, backslashes and control characters are escaped, while the slash, 0x7F and the
	// letters of two to four bytes stand as they are.
	Text text = "\"\\\n\t\b\x01/\x7F \xC3\xA4\xE2\x82\xAC\xF0\x9F\x98\x80";
	std::string written = WriteDocument(text);
	EXPECT_EQ(written, "\"\\\"\\\\\\n\\t\\b\\u0001/\x7F \xC3\xA4\xE2\x82\xAC\xF0\x9F\x98\x80\"");
	Text back;
	ReadDocument(written, *DescriptionOf<Text>(), &back);
	EXPECT_EQ(back, text);

	// Broken letters would make the document unreadable.
	EXPECT_EQ(WriteDocument(Text("a\xC3(\xED\xA0\x80\xFF")), "\"a\xEF\xBF\xBD(\xEF\xBF\xBD\xEF\xBF\xBD\xEF\xBF\xBD\xEF\xBF\xBD\"");
}

TEST(Json, TagsNameTheKind)
{
	// Puts one tagged entry into a list of loot and takes the object out again, so the cases below
	// need to give just the entry.
	auto loot = [](std::string tagged) {
		return ReadDocument<Progress>("{\"Loot\":[" + tagged + "]}")->Loot[0].Release();
	};
	// Whatever follows the comma in a tag has no say in finding the kind. It does turn up in the
	// message when the kind is unknown.
	EXPECT_EQ(std::dynamic_pointer_cast<SkinContent>(loot(R"({"$type":"SkinContent, Some.Library","Skin":"Red"})"))->Skin, "Red");
	EXPECT_EQ(std::dynamic_pointer_cast<SkinContent>(loot(R"({"$type":"SkinContent"})"))->Skin, Text());

	EXPECT_EQ(FailureOf(R"({"Progress":{"Loot":[{"$type":"Bomb, Some.Library","Skin":1}]}})"),
		"Can't resolve type for assemblyName:Some.Library, typeName:Bomb (line 1, Progress.Loot[0].$type)");
	EXPECT_THAT(FailureOf(R"({"Progress":{"Loot":[{"$type":"Cash"}]}})"), HasSubstr("Cash is no IContent."));
	EXPECT_THAT(FailureOf(R"({"Progress":{"Loot":[{"Skin":"Red","$type":"SkinContent"}]}})"), HasSubstr("can't be made"));
	EXPECT_THAT(FailureOf(R"({"Progress":{"Loot":[{}]}})"), HasSubstr("can't be made"));
}

TEST(Json, FailuresNameLineAndMember)
{
	EXPECT_EQ(FailureOf("{\"Parts\": [\n{\"CharacterId\": \"a,\\\"}\"}, // comment: {\n{\"CharacterId\": \"b\",\n \"Amount\": 3000000000}]}"),
		"The number 3000000000 is out of range. (line 4, Parts[1].Amount)");
	EXPECT_EQ(FailureOf(R"({"Best":1.5})"), "Expected a name or its number, found the number 1.5. (line 1, Best)");
	EXPECT_THAT(FailureOf(R"({"Heroes":{}})"), HasSubstr("Expected a list, found an object."));
	EXPECT_THAT(FailureOf(R"({"SuitCases":{"KilledEnemies":{"Epic":1}}})"), HasSubstr(", SuitCases.KilledEnemies.Epic)"));
	EXPECT_THAT(FailureOf(R"({"Progress":{"StartedAt":"yesterday"}})"), HasSubstr(", Progress.StartedAt)"));
	// An id made from a number fails with an exception of its own, which isn't turned into a
	// SerializationException.
	EXPECT_THROW(ReadDocument<SmallState>(R"({"Heroes":[5]})"), InvalidCastException);

	// A record's own refusal passes as it is.
	EXPECT_THROW(ReadDocument<SmallState>(R"({"Parts":[{"Amount":1}]})"), ArgumentNullException);
}

TEST(Json, BrokenTextsAreRefused)
{
	EXPECT_THAT(FailureOf("{\"DeviceId\":\"a\",\n\n\"Best\" 1}"), HasSubstr("(line 3)"));
	// Nesting this deep must be refused before it can exhaust the stack, both in a known member
	// and in an unknown one that is just being skipped.
	std::string deep;
	for (int i = 0; i < 100000; ++i)
		deep += "[";
	EXPECT_NE(FailureOf("{\"Heroes\":" + deep), "none");
	EXPECT_NE(FailureOf("{\"Unknown\":" + deep), "none");

	// A document that is cut off anywhere before its last letter is incomplete and has to be
	// refused.
	for (std::size_t size = 0; size < playedGame.size(); ++size)
		EXPECT_NE(FailureOf(playedGame.substr(0, size)), "none") << size;

	// One wrong letter anywhere may change a value or be refused, and does nothing else.
	std::string text(playedGame);
	for (char& letter : text)
		for (char wrong : {'"', '{', ']', '9', '\\', '\xFF', ','})
		{
			// The right letter is kept and put back after the attempt, even when reading throws,
			// so that each text has one wrong letter at most.
			char right = std::exchange(letter, wrong);
			try
			{
				ReadDocument<SmallState>(text);
			}
			catch (const Exception&)
			{
			}
			letter = right;
		}
}
