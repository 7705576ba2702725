/*
 * Tests how a folder of content files becomes assets that refer to each other, and how its
 * mistakes are told. A test writes JSON files into a temporary folder, loads them all through
 * Errors, which returns the text of the failure or nothing, and then looks at the assets by type
 * and name. The small types at the top stand for what a game would author: polymorphic records, a
 * component with references inside its template, records in a circle, and one with a rule on each
 * member. Loading twice in one test reads the files written before as well.
 */
#include "engine/assets/Assets.h"

#include "base/Context.h"
#include "base/Errors.h"
#include "base/Log.h"
#include "base/records/ContentReader.h"
#include "base/records/Json.h"
#include "engine/assets/ContentCheck.h"
#include "engine/assets/ContentRule.h"
#include "engine/canvas/Rectangle.h"
#include "engine/localisation/Localization.h"
#include "engine/scene/Layers.h"
#include "engine/scene/Scenes.h"

#include <filesystem>
#include <fstream>

namespace fs = std::filesystem;
using namespace rooftop;

namespace {

// Polymorphic, so that "$type" can put a Bow where a Weapon is asked for.
struct Weapon : Polymorphic
{
	int Damage = 1;
};

struct Bow : Weapon
{
	float Range = 20;
};

class Fighter : public Component
{
public:
	std::shared_ptr<const Weapon> Arms;
	// Friend and Hand are written as paths that start at the root of the template in which they
	// are written, not at the object that has the component. So "." on a child means the root.
	// Arms is different: it names an asset of its own.
	Ref<Fighter> Friend;
	Ref<SceneObject> Hand;
	DESCRIBED(Fighter)
};

// A plain record, whose circle of assets must not keep them alive.
struct Army
{
	std::shared_ptr<const Fighter> Template;
	std::shared_ptr<const Army> Enemy;
	int Size = 0;
	std::string Song;
	LayerMask Targets;
	List<Weapon> Arms = Empty;
	Owned<Weapon> Banner;
};

// The rules for these members stand below, next to the descriptions.
struct Castle
{
	std::shared_ptr<const Weapon> Gate;
	std::string March;
	List<std::string> Songs = Empty;
	std::string Flag;
	// The default keeps the rule Between(1, 9), so a file may leave it out.
	int Towers = 1;
	Vector2 Gap;
};

// Content that loads may still be poor.
const ContentCheck check([](const Assets& assets, const AssetLibrary&, ContentReader& reader) {
	// Runs with the loading in the other tests too, so it has to be quiet where there is no Red.
	// What it adds is a warning: alone it is logged and loading succeeds, but next to real errors
	// it is listed among them.
	if (auto red = assets.Find<Army>("Red"); red && red->Size == 0)
		reader.AddError(*red, "An army needs somebody.");
});

struct AssetsTest : testing::Test
{
	Context Fresh;
	// The process number keeps test programs that run at the same time out of each other's files.
	fs::path Folder = fs::temp_directory_path() / ("rooftop-assets-" + std::to_string(getpid()));
	Assets& All = Assets::Current();

	~AssetsTest() override { fs::remove_all(Folder); }

	void Write(const std::string& file, const std::string& text)
	{
		// Creates the folders on the way, so a test can name any path. The stream is a temporary
		// that closes at the end of its statement, so the text is written before loading begins.
		fs::create_directories((Folder / file).parent_path());
		std::ofstream(Folder / file) << text;
	}

	// The errors without the folder's path.
	std::string Errors()
	{
		try
		{
			All.Load(Folder.string());
			return "";
		}
		catch (const SerializationException& error)
		{
			std::string text = error.what();
			std::string prefix = Folder.string() + "/";
			// A message can hold many paths, even two in one line, as for the second Longbow. Each
			// turn removes the first one left, until none is found.
			for (std::size_t at; (at = text.find(prefix)) != std::string::npos;)
				text.erase(at, prefix.size());
			return text;
		}
	}
};

} // namespace

// Content can only set members that are described here, by these names. The rules further down are
// checked on loading: March defines the names of the kind "march", and Songs may use just those.
DESCRIBE(Weapon, Damage)
DESCRIBE_DERIVED(Bow, Weapon, Range)
DESCRIBE_DERIVED(Fighter, Component, Arms, Friend, Hand)
DESCRIBE(Army, Template, Enemy, Size, Song, Targets, Arms, Banner)
DESCRIBE(Castle, Gate, March, Songs, Flag, Towers, Gap)
RULE(Castle, Gate, Needed())
RULE(Castle, March, Defines("march"))
RULE(Castle, Songs, Names("march"))
RULE(Castle, Flag, Names("colour"))
RULE(Castle, Towers, Between(1, 9))
RULE(Castle, Gap, FromLeastToMost())

TEST_F(AssetsTest, FindsWhatWasAuthoredByTypeAndName)
{
	Write("Engine.json", R"({ "$type": "EngineSettings", "Layers": ["Default", "Ship", "Enemy"] })");
	Write("weapons/Longbow.json", R"(// The best.
		{ "$type": "Bow", /* far */ "Damage": 7 })");
	// The template's layer also goes to its children. Squire is inactive and has "." for a friend,
	// which leads back to the archer at the root.
	Write("units/Archer.json", R"({
		"$type": "ObjectTemplate", "Layer": "Enemy", "Rotation": { "y": 90 },
		"Components": [{ "$type": "Fighter", "Arms": "Longbow", "Friend": "Squire", "Hand": "Arm/Hand" }],
		"Children": [
			{ "Name": "Arm", "Children": [{ "Name": "Hand", "Tag": "Grip" }] },
			{ "Name": "Squire", "Active": false, "Components": [{ "$type": "Fighter", "Friend": ".", "Arms": { "$type": "Bow" } }] }
		] })");
	// Red and Blue name each other, so neither can be complete before the other exists. Red says
	// no Size, and its 0 brings the one warning expected below.
	Write("armies/Red.json", R"({ "$type": "Army", "Template": "Archer", "Enemy": "Blue" })");
	Write("armies/Blue/Blue.json", R"({ "$type": "Army", "Size": 300 })");
	// Has no "$type" because it adds to Blue: it lies in the folder of that name beside Blue.json.
	// The same thing without such a file is an error, as Nameless shows in a later test.
	Write("armies/Blue/Art.json", R"({ "Song": "La", "Enemy": "Red", "Targets": "Ship, Enemy" })");
	Write("build-number.txt", "17");
	Write("localisation/English.json", R"({ "hello": "Hello" })");
	std::vector<LogLine>& logged = Log::Current().KeepLines();
	ASSERT_EQ(Errors(), "");
	ASSERT_EQ(logged.size(), 1u);
	EXPECT_THAT(logged[0].Message, testing::EndsWith("Red.json:1: An army needs somebody."));

	auto blue = All.Get<Army>("Blue");
	EXPECT_EQ(blue->Size, 300);
	EXPECT_EQ(blue->Song, "La");
	EXPECT_EQ(All.NameOf(blue.get()), "Blue");
	EXPECT_EQ(All.NameOf(&blue->Song), "") << "only a part of it";
	EXPECT_EQ(blue->Enemy->Enemy, blue);
	EXPECT_EQ(blue->Targets, Layers::Current().Mask({"Enemy", "Ship"}));
	EXPECT_EQ(All.Find<Weapon>("Longbow")->Damage, 7);
	EXPECT_EQ(All.Find<Bow>("Archer"), nullptr);
	EXPECT_EQ(*All.FindText("build-number"), "17");
	EXPECT_EQ(Localization::Current().Translate(LocalizationId("hello")), "Hello");

	const Fighter& archer = *blue->Enemy->Template;
	EXPECT_EQ(All.Find<SceneObject>("Archer").get(), &archer.Object());
	EXPECT_EQ(archer.Arms, All.Find<Weapon>("Longbow"));
	// References inside the template lead into the copy afterwards, so the friend's friend is the
	// copy itself, while assets such as Arms stay shared with the template.
	Fighter& copy = Scenes::Current().Instantiate(archer);
	EXPECT_EQ(copy.Object().Name(), "Archer(Clone)");
	EXPECT_EQ(copy.Object().Forward(), Vector3::Right);
	EXPECT_EQ(copy.Arms, archer.Arms);
	EXPECT_EQ(copy.Friend->Friend.Get(), &copy);
	EXPECT_FALSE(copy.Friend->Object().IsActive());
	EXPECT_EQ(copy.Hand->Path(), "Archer(Clone)/Arm/Hand");
	EXPECT_EQ(copy.Hand->Tag(), ObjectTag("Grip"));
	EXPECT_EQ(copy.Hand->Layer(), Layers::Current().Find("Enemy")) << "children stand on their parent's layer";
}

TEST_F(AssetsTest, WhatIsLikeAnotherSaysOnlyWhatDiffers)
{
	// Is read by name before Red, on which it rests. Its Banner gives no "$type" and so stays the
	// Bow of Red: Range 3 is kept and Damage becomes 8, while the Banner of Red keeps its Damage
	// of 1.
	Write("Blue.json", R"({ "$type": "Army", "$like": "Red", "Song": "La", "Banner": { "Damage": 8 } })");
	Write("Green.json", R"(// { of both }
		{ "$type": "Army", "$like": "Blue", "Enemy": "Blue", "Arms": [{ "Damage": 2 }] })");
	Write("Red.json", R"({ "$type": "Army", "Size": 300, "Enemy": "Green", "Song": "Lo", "Arms": [{}, { "Damage": 5 }],
		"Banner": { "$type": "Bow", "Range": 3 } })");
	ASSERT_EQ(Errors(), "");
	auto red = All.Get<Army>("Red"), blue = All.Get<Army>("Blue"), green = All.Get<Army>("Green");
	EXPECT_EQ(blue->Size, 300);
	EXPECT_EQ(blue->Song, "La");
	EXPECT_EQ(blue->Enemy, green);
	EXPECT_EQ(blue->Arms[1].Damage, 5);
	EXPECT_EQ(WriteDocument(*blue->Banner), R"({"Range":3.0,"Damage":8})");
	EXPECT_EQ(green->Size, 300);
	EXPECT_EQ(green->Song, "La");
	EXPECT_EQ(green->Enemy, blue);
	// A list that is given replaces the inherited one as a whole. Blue gives none and keeps both
	// of Red's weapons.
	EXPECT_EQ(green->Arms.Count(), 1);
	EXPECT_EQ(red->Song, "Lo");
	EXPECT_EQ(red->Banner->Damage, 1);
}

TEST_F(AssetsTest, ATemplateStandsInOthersWhichSayOnlyWhatDiffers)
{
	// Archer stands here twice. The one called Right changes its friend, keeps its other members
	// and gets a Hat as a third child beside Hand and Squire. "Left" is sought from the root of
	// Pair, although it is written inside Right.
	Write("Pair.json", R"({ "$type": "ObjectTemplate",
		"Components": [{ "$type": "Fighter", "Friend": "Right", "Hand": "Left/Hand" }],
		"Children": [{ "Name": "Left", "Like": "Archer" },
			{ "Name": "Right", "Like": "Archer", "Components": [{ "$type": "Fighter", "Friend": "Left" }],
				"Children": [{ "Name": "Hat" }] }] })");
	// The second child gives no name and takes that of its template, so the path "Squire" finds
	// it.
	Write("Archer.json", R"({ "$type": "ObjectTemplate",
		"Components": [{ "$type": "Fighter", "Arms": "Longbow", "Hand": "Hand", "Friend": "Squire" }],
		"Children": [{ "Name": "Hand" }, { "Like": "Squire" }] })");
	Write("Squire.json", R"({ "$type": "ObjectTemplate", "Components": [{ "$type": "Fighter", "Friend": "." }] })");
	Write("Longbow.json", R"({ "$type": "Bow" })");
	Write("Street.json", R"({ "$type": "SceneTemplate", "Objects": [{ "Like": "Pair", "Position": { "x": 3 } }] })");
	ASSERT_EQ(Errors(), "");

	const SceneObject& street = *All.GetScene("Street");
	const Fighter& pair = *street.FindChild("Pair")->Find<Fighter>();
	EXPECT_EQ(pair.Object().LocalPosition().x, 3);
	EXPECT_EQ(pair.Hand->Path(), "Street/Pair/Left/Hand");
	const Fighter& left = *street.FindChild("Pair/Left")->Find<Fighter>();
	EXPECT_EQ(left.Arms, All.Find<Weapon>("Longbow"));
	EXPECT_EQ(left.Hand, pair.Hand);
	// Squire's "." was written in its own file, so it still means Squire itself, however deep it
	// stands in others.
	EXPECT_EQ(left.Friend->Friend->Object().Path(), "Street/Pair/Left/Squire");
	EXPECT_EQ(pair.Friend->Object().ChildCount(), 3);
	EXPECT_EQ(pair.Friend->Arms, left.Arms) << "only its friend is another one";
	EXPECT_EQ(pair.Friend->Friend.Get(), &left);
}

TEST_F(AssetsTest, TellsAllErrorsOfAllFilesAtOnce)
{
	Write("a/Black.json", R"({ "$type": "Army", "$like": "White" })");
	Write("a/White.json", R"({ "$type": "Army", "$like": "Black", "Sise": 1 })");
	Write("a/Cannon.json", R"({ "$type": "Cannon" })");
	Write("a/Crossbow.json", R"({ "$type": "Boww" })");
	Write("Engine.json", R"({ "$type": "EngineSettings", "Scenes": ["City"] })");
	Write("a/Green.json", R"({ "$type": "Army", "Targets": "Default, Fog" })");
	Write("a/Longbow.json", R"({ "$type": "Bow", "Damge": 7 })");
	// The line breaks put Enemy on the third line, which the expected error has to name.
	Write("a/Red.json", "{ \"$type\": \"Army\",\n \"Template\": \"Archer\",\n \"Enemy\": \"Grey\" }");
	Write("b/Archer.json", R"({ "$type": "ObjectTemplate", "Layer": "Sky", "Components": [
		{ "$type": "Fighter", "Friend": "Arm", "Hand": "Hand" }],
		"Children": [{ "Name": "Arm" }] })");
	Write("b/Longbow.json", R"({ "$type": "Bow" })");
	Write("b/Egg.json", R"({ "$type": "ObjectTemplate", "Children": [{ "Like": "Hen" }] })");
	// Egg and Hen hold each other, which could never end. The circle is told once, at the place in
	// Hen that closes it.
	Write("b/Hen.json", R"({ "$type": "ObjectTemplate", "Children": [{ "Like": "Egg" }, { "Like": "Cock" }] })");
	Write("b/Nameless.json", R"({ "Size": 1 })");
	Write("c/Snake.json", R"({ "$type": "ObjectTemplate", "$like": "Archer" })");
	// The whole text is compared, so the order counts as well, and it isn't simply that of the
	// files. A near miss such as "Boww" gets a suggestion, while "Cannon", which resembles nothing
	// here, gets none.
	EXPECT_EQ(Errors(),
		"Error: a/Green.json:1: Targets: There is no layer named \"Fog\" in Engine.json.\n"
		"Error: a/Longbow.json:1: Damge: Bow has no member of this name. Is \"Damage\" meant?\n"
		"Error: c/Snake.json:1: $like: ObjectTemplate has no member of this name. Is \"Like\" meant?\n"
		"Error: a/Cannon.json:1: $type: Can't resolve type for assemblyName:, typeName:Cannon\n"
		"Error: a/Crossbow.json:1: $type: Can't resolve type for assemblyName:, typeName:Boww. Is \"Bow\" meant?\n"
		"Error: b/Nameless.json:1: Asset can't be made. \"$type\" must stand first and name a kind of it.\n"
		"Error: a/White.json:1: Sise: Army has no member of this name. Is \"Size\" meant?\n"
		"Error: Engine.json:1: Scenes[0]: There is no scene of this name.\n"
		"Warning: a/Red.json:1: An army needs somebody.\n"
		"Error: a/Red.json:3: Enemy: There is no Army named \"Grey\".\n"
		"Error: b/Archer.json:1: Layer: There is no layer named \"Sky\" in Engine.json.\n"
		"Error: b/Archer.json:2: Components[0].Friend: \"Arm\" has no Fighter.\n"
		"Error: b/Archer.json:2: Components[0].Hand: There is no object \"Hand\" in the template.\n"
		"Error: b/Hen.json:1: Children[0].Like: There is no template named \"Egg\" that it can be like.\n"
		"Error: b/Hen.json:1: Children[1].Like: There is no template named \"Cock\" that it can be like.\n"
		"Error: b/Longbow.json:1: There is another one of this name: a/Longbow.json.\n"
		"Error: a/Black.json:1: It can't be like \"White\", which is like it or like itself.");
	// Assets that failed can't be used afterwards, even one whose sole mistake was a layer.
	EXPECT_THROW(All.Get<Army>("Green"), ConfigurationException);
}

TEST_F(AssetsTest, ATemplateCanBeLikeAnotherAndSayOnlyWhatDiffers)
{
	Write("Longbow.json", R"({ "$type": "Bow", "Damage": 7 })");
	// Children are matched by name: the soldier's Arm is switched on and gets a Ring beside the
	// Hand it has, while Squire is new. The friend "." is written here and therefore means the
	// archer.
	Write("Archer.json", R"({ "$type": "ObjectTemplate", "Like": "Soldier", "Children": [
		{ "Name": "Arm", "Active": true, "Children": [{ "Name": "Ring" }] },
		{ "Name": "Squire", "Like": "Soldier", "Components": [{ "$type": "Fighter", "Friend": "." }] }] })");
	Write("Soldier.json", R"({ "$type": "ObjectTemplate",
		"Components": [{ "$type": "Fighter", "Arms": "Longbow", "Hand": "Arm/Hand" }],
		"Children": [{ "Name": "Arm", "Active": false, "Children": [{ "Name": "Hand" }] }] })");
	ASSERT_EQ(Errors(), "");

	const auto archer = All.Get<Fighter>("Archer");
	const SceneObject& top = archer->Object();
	EXPECT_EQ(top.Name(), "Archer");
	EXPECT_EQ(archer->Arms->Damage, 7);
	EXPECT_EQ(archer->Hand->Path(), "Archer/Arm/Hand") << "its own, not that of the soldier";
	EXPECT_TRUE(top.FindChild("Arm")->IsActive());
	EXPECT_TRUE(top.FindChild("Arm/Ring"));

	const auto* squire = top.FindChild("Squire")->Find<Fighter>();
	EXPECT_EQ(squire->Friend.Get(), archer.get());
	EXPECT_EQ(squire->Arms->Damage, 7);
	EXPECT_EQ(squire->Hand->Path(), "Archer/Squire/Arm/Hand");
	// The changes made in Archer must not reach the template it is like.
	EXPECT_FALSE(All.Get<Fighter>("Soldier")->Object().FindChild("Arm")->IsActive());

	// These join the files above for a second loading. The circle must be told without hiding the
	// wrong place inside it.
	Write("Snake.json", R"({ "$type": "ObjectTemplate", "Like": "Tail" })");
	Write("Tail.json", R"({ "$type": "ObjectTemplate", "Children": [{ "Like": "Snake", "Place": "left 5 middle 3" }] })");
	EXPECT_THAT(Errors(), testing::AllOf(testing::HasSubstr("There is no template named"),
		testing::HasSubstr("A place has no \"middle\".")));
}

TEST_F(AssetsTest, APlaceIsSaidByItsEdges)
{
	// Areas are counted from the lower left corner. With top 30 and height 100, y is 500 - 30 -
	// 100 = 370. Without edges a part stands in the middle: width 500 gives x 250, and height 80
	// gives y 210, which "y -200" moves to 10. Two edges leave the size to what is between them:
	// from 510 to 980 the width is 470.
	const struct
	{
		const char* Place;
		Rect Expected; // in an area of 1000 x 500
	} cases[] = {
		{"fill", {0, 0, 1000, 500}},
		{"left 40 top 30 width 120 height 100", {40, 370, 120, 100}},
		{"right 40 bottom 30 width 120 height 100", {840, 30, 120, 100}},
		{"width 500 height 80 y -200", {250, 10, 500, 80}},
		{"left 50%+10 right 20", {510, 0, 470, 500}},
		{"left 25% width 50% top 10 bottom 20", {250, 20, 500, 470}},
	};
	std::string children;
	// The pivot is put in a corner to show that a place fixes the area whatever the pivot is.
	for (const auto& each : cases)
		children += std::string(children.empty() ? "" : ",") + R"({ "Name": "Part", "Place": ")" + each.Place + R"(", "Components":
			[{ "$type": "Rectangle", "Pivot": { "x": 0, "y": 1 } }] })";
	Write("Panel.json", R"({ "$type": "ObjectTemplate", "Place": "width 1000 height 500", "Children": [)" + children + "] }");
	ASSERT_EQ(Errors(), "");

	const Rectangle& panel = Scenes::Current().Instantiate(*All.Get<Rectangle>("Panel"));
	// Moves along with the children, so they have to come in the order in which they were written.
	const auto* expected = cases;
	for (const SceneObject& child : panel.Object().Children())
	{
		const Rectangle& inner = *child.Find<Rectangle>();
		const Rect area = inner.Area();
		const Vector2 corner = inner.ToOther({area.x, area.y}, panel);
		// The panel counts from its middle, the table from its corner, hence half of 1000 and half
		// of 500.
		const Rect found = {corner.x + 500, corner.y + 250, area.width, area.height};
		EXPECT_THAT((std::array{found.x, found.y, found.width, found.height}), testing::Pointwise(testing::FloatEq(),
			std::array{expected->Expected.x, expected->Expected.y, expected->Expected.width, expected->Expected.height}))
			<< expected->Place;
		++expected;
	}
}

TEST_F(AssetsTest, WhatIsWrongWithAnOriginalIsNotToldOfItsCopies)
{
	// Repeats the tower's Songs in its own file and takes the rest over. So the unknown march is
	// told again for Keep, but not the missing Gate, the Gap or the Towers.
	Write("Keep.json", R"({ "$type": "Castle", "$like": "Tower", "Songs": ["Ode"] })");
	Write("Tower.json", R"({ "$type": "Castle", "March": "Hymn",
		"Songs": ["Ode"],
		"Towers": 0, "Gap": { "x": 2, "y": 1 } })");
	EXPECT_EQ(Errors(),
		"Error: Tower.json:1: Gate: This is missing.\n"
		"Warning: Tower.json:2: Songs[0]: There is no march \"Ode\".\n"
		"Error: Tower.json:3: Gap: This goes from the least to the most.\n"
		"Error: Tower.json:3: Towers: This must be at least 1.\n"
		"Warning: Keep.json:1: Songs[0]: There is no march \"Ode\".") << "that one is its own";
}
