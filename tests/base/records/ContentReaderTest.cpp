/*
 * Reads hand-written documents into described records with a ContentReader, which gathers the
 * errors of several files instead of stopping at the first. Names that stand for other objects are
 * kept as links while reading; the caller takes them afterwards, finds the objects and sets the
 * members. Checks that run later can hand the refused member itself to AddError, and the reader
 * finds its file, line and path. The records declared first exist to put members and links into
 * many kinds of container.
 */
#include "base/records/ContentReader.h"

#include "tests/base/records/SmallGame.h"

using namespace rooftop;
using testing::ElementsAre;

namespace rooftop {

struct Icon
{
	Text File;
	float Scale = 1;
	DESCRIBED(Icon)
};

struct Part : Polymorphic, Referable
{
	float Weight = 1;
	Ref<Part> Next;
};

// A small record with a link inside. Crane keeps it in a list, a map and an optional, so that
// links are tested in all three places.
struct Hook
{
	Ref<Part> Target;
	int Strength = 1;
	DESCRIBED(Hook)
};

struct Crane : Part
{
	List<Hook> Hooks;
	Map<Side, Hook> Ropes;
	std::optional<Hook> Spare;
	std::shared_ptr<const Icon> Sign;
};

struct Template
{
	Map<std::string, Owned<Part>> Parts;
	List<std::shared_ptr<const Icon>> Icons;
	rooftop::Rarity Rarity = rooftop::Rarity::Common;
	Property<int> Level = 5;
	Owned<rooftop::Progress> Progress;
	int Cached = 3;
	DESCRIBED(Template)
};

// The names listed here are the ones that documents use. Crane is described as derived from Part,
// so its documents may also hold Weight and Next.
DESCRIBE(Icon, File, Scale)
DESCRIBE(Part, Weight, Next)
DESCRIBE(Hook, Target, Strength)
DESCRIBE_DERIVED(Crane, Part, Hooks, Ropes, Spare, Sign)
DESCRIBE(Template, Parts, Icons, Rarity, Level, Progress, (Cached, NotSaved))

} // namespace rooftop

TEST(ContentReader, KeepsDefaultsAndReadsWhatPeopleWrite)
{
	ContentReader reader;
	Template read;
	reader.Read("a.json", R"({
		// Rare ones sell better.
		"Rarity": "Rare", "Cached": 4,
		/* the rest of this record keeps its defaults */
		"Progress": { "Health": 2 }
	})", read);
	// The second document goes into the same record and leaves alone what the first one set:
	// Rarity is still Rare afterwards.
	reader.Read("b.json", R"({ "Icons": [{ "File": "a.png" }] })", read);

	EXPECT_THAT(reader.Errors(), ElementsAre());
	EXPECT_EQ(read.Rarity, Rarity::Rare);
	EXPECT_EQ(read.Level.Value(), 5);
	// NotSaved keeps a member out of written documents, yet content may still set it.
	EXPECT_EQ(read.Cached, 4);
	EXPECT_EQ(read.Progress->Health, 2);
	EXPECT_EQ(read.Progress->CurrentLevel, 1);
	EXPECT_EQ(read.Icons[0]->Scale, 1);
}

TEST(ContentReader, TellsAllErrorsOfAllFilesAtOnce)
{
	ContentReader reader;
	Template first, second, third;
	// The damage is spread over the lines so that each error can be told by its place. The members
	// of an entry with an unknown kind are passed over, which is why Unseen brings no error of its
	// own.
	reader.Read("first.json", R"({
		"Rarity": "Epic",
		"Levle": 3,
		"Progress": { "CurrentLevel": 3000000000, "Health": true, "Loot": [
			{ "$type": "Bomb", "Unseen": 1 },
			{ "$type": "SkinContent", "Skin": "Red" },
			{ "Skin": "Red", "$type": "SkinContent" },
			{ "$type": "Cash" }, { "$type": "IContent" },
			null
		], "Health": 1 },
		"Level": 1.5
	})", first);
	// A syntax error ends the reading of this file with a single message, but the next file is
	// still read.
	reader.Read("second.json", "{\n\"Level\": 1,\n\"Rarity\" 2 }", second);
	reader.Read("third.json", R"({ "Parts": { "a": { "$type": "Crane", "Ropes": { "Up": {}, "Left": { "Strength": "5" } } } } })", third);

	EXPECT_THAT(reader.Errors(), ElementsAre(
		"first.json:2: Rarity: There is no Rarity named \"Epic\".",
		"first.json:3: Levle: Template has no member of this name. Is \"Level\" meant?",
		"first.json:4: Progress.CurrentLevel: The number 3000000000 is out of range.",
		"first.json:4: Progress.Health: Expected a number, found true.",
		"first.json:5: Progress.Loot[0].$type: Can't resolve type for assemblyName:, typeName:Bomb",
		"first.json:7: Progress.Loot[2]: IContent can't be made. \"$type\" must stand first and name a kind of it.",
		"first.json:8: Progress.Loot[3]: Cash is no IContent.",
		"first.json:8: Progress.Loot[4].$type: IContent is abstract: a function of its bases is missing, or a kind of it is meant.",
		"first.json:9: Progress.Loot[5]: Expected an object, found null.",
		"first.json:10: Progress.Health: The member stands here twice.",
		"first.json:11: Level: Expected a whole number, found the number 1.5.",
		"second.json:3: syntax error: expected ':'",
		"third.json:1: Parts.a.Ropes.Up: There is no Side named \"Up\".",
		"third.json:1: Parts.a.Ropes.Left.Strength: Expected a whole number, found a text."));
	// A refused entry keeps its place in the list, so the good one between two bad ones is still
	// found at index 1.
	EXPECT_EQ(static_cast<SkinContent&>(*first.Progress->Loot[1]).Skin, "Red");
	EXPECT_THROW(reader.ThrowErrors(), SerializationException);
}

TEST(ContentReader, HandsOverLinksWhereverTheyStand)
{
	ContentReader reader;
	Template read;
	reader.Read("crane.json", R"({
		"Icons": ["Logo", { "File": "in place" }, "Logo", "Nowhere"],
		"Parts": {
			"Crane": {
				"$type": "Crane", "Next": "Box", "Sign": "Logo", "Spare": { "Target": "Box" },
				"Hooks": [{ "Target": "Box" }, { "Target": "Crane" }, {}, { "Target": "Box" }, { "Target": "Bin" }],
				"Ropes": { "Right": { "Target": "Box" }, "Left": { "Target": "Box" }, "7": { "Target": "Box" } }
			},
			"Box": { "Weight": 20 }
		}
	})", read);

	auto logo = std::make_shared<Icon>();
	// Links point straight at members inside the records, so the records must stay where they are
	// between reading and this loop. The shape of the link's type tells whether a shared asset or
	// a reference has to be set. Whatever finds no object ends in the last branch and becomes an
	// error at the place of the link.
	for (const ContentLink& link : reader.TakeLinks())
	{
		if (link.Type->Shape == Shape::Asset && link.Name == "Logo")
			link.Type->Asset->Set(link.Member, logo);
		else if (Owned<Part>* part = link.Type->Shape == Shape::Reference ? read.Parts.Find(link.Name) : nullptr)
			static_cast<AnyRef*>(link.Member)->SetUntyped(part->Get(), **part);
		else
			reader.AddError(link, "There is no " + link.Name + ".");
	}
	EXPECT_THAT(reader.Errors(), ElementsAre("crane.json:2: Icons[3]: There is no Nowhere.",
		"crane.json:6: Parts.Crane.Hooks[4].Target: There is no Bin."));
	// Taking the links empties the reader, so a second call has nothing to give.
	EXPECT_TRUE(reader.TakeLinks().empty());

	const Crane& crane = static_cast<Crane&>(**read.Parts.Find("Crane"));
	Ref<Part> box = **read.Parts.Find("Box");
	EXPECT_EQ(crane.Next, box);
	EXPECT_EQ(crane.Sign, logo);
	EXPECT_EQ(crane.Spare->Target, box);
	EXPECT_EQ(read.Icons[0], logo);
	EXPECT_EQ(read.Icons[1]->File, "in place");
	EXPECT_EQ(read.Icons[2], logo);
	EXPECT_EQ(crane.Hooks[0].Target, box);
	// The crane's second hook leads back to the crane itself, which works because links are
	// resolved after all parts exist. Its weight is the default 1, where the box has 20.
	EXPECT_EQ(crane.Hooks[1].Target->Weight, 1);
	EXPECT_FALSE(crane.Hooks[2].Target.IsSet());
	EXPECT_EQ(crane.Hooks[3].Target, box);
	for (const auto& [_, rope] : crane.Ropes)
		EXPECT_EQ(rope.Target, box);
}

TEST(ContentReader, FindsThePlaceOfWhateverACheckRefuses)
{
	ContentReader reader;
	Template read;
	reader.Read("a.json", "{\n\"Level\": 1 }", read);
	reader.Read("b.json", R"({ "Progress": {
		"Loot": [
			{ "$type": "ResourceContent", "Resource": { "$type": "Cash", "Amount": 40 } },
			{ "$type": "SkinContent" } ] } })", read);

	// The errors are added out of order and come back sorted by file and line. Level is refused
	// twice, but just the first message for it is kept.
	const IContent& skin = *read.Progress->Loot[1];
	reader.AddError(skin, "Too cheap.");
	// Skin doesn't stand in the document, so its error takes the line of the record that holds it.
	reader.AddError(static_cast<const SkinContent&>(skin).Skin, "Too old.");
	reader.AddError(read.Level, "Too low.");
	reader.AddError(read.Level, "One must be able to walk.");
	reader.AddError(read.Progress->Loot, "Too few.");
	EXPECT_EQ(reader.PlaceOf(skin), "b.json:4");
	EXPECT_THAT(reader.Errors(), ElementsAre("a.json:2: Level: Too low.", "b.json:2: Progress.Loot: Too few.",
		"b.json:4: Progress.Loot[1]: Too cheap.", "b.json:4: Progress.Loot[1].Skin: Too old."));
	// A record that this reader hasn't read has no place to name, so the call throws.
	EXPECT_THROW(reader.AddError(Template(), "Elsewhere."), InvalidOperationException);
}

// Whoever writes content leaves out a comma, and closes too much or too little.
TEST(ContentReader, NamesThePlaceOfEveryDamage)
{
	const std::string whole = R"({
		"Parts": { "arm": { "$type": "Crane", "Hooks": [{ "Strength": 2 }, {}], "Ropes": { "Left": {} } } }, // long
		"Icons": [{ "File": "a" }, { "File": "b\n" }],
		"Progress": { "Health": 2 }, "Level": 7
	})";
	// Reads a text with a fresh reader and returns the number of errors, after checking that each
	// one begins with the file's name.
	auto read = [](const std::string& text) {
		ContentReader reader;
		Template into;
		reader.Read("a.json", text, into);
		for (const std::string& error : reader.Errors())
			EXPECT_THAT(error, testing::StartsWith("a.json:")) << text;
		return reader.Errors().size();
	};
	ASSERT_EQ(read(whole), 0u);
	// These endings miss a value, a comma or a closing bracket, or go on after the document is
	// complete.
	for (const char* end : {R"({ "Icons": [], "x" })", R"({ "Icons": [] "x" })", R"({ "Icons": [{}], "x")", R"({} "x")", R"([] "x")"})
		EXPECT_GT(read(end), 0u) << end;
	std::size_t found = 0;
	// At each position the text is cut off, loses a letter, and gets each of twelve pieces
	// inserted and put in place of the letter. That makes 26 damaged texts per position.
	for (std::size_t i = 0; i < whole.size(); ++i)
	{
		found += read(whole.substr(0, i)) > 0;
		found += read(std::string(whole).erase(i, 1)) > 0;
		for (const char* letter : {"{", "}", "[", "]", "\"", ",", ":", "/", "\\", "x", "7", "]]}}"})
		{
			found += read(std::string(whole).insert(i, letter)) > 0;
			found += read(std::string(whole).replace(i, 1, letter)) > 0;
		}
	}
	// Some changes do no harm, such as those inside the comment, so a total is required instead of
	// an error for each text.
	EXPECT_GT(found, whole.size());
}
